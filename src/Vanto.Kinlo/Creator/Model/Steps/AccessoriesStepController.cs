using VantoKinlo.Creator.Outfits;
using VantoKinlo.Creator.Views;
using VantoKinlo.Rigs;

namespace VantoKinlo.Creator;

/// <summary>The step for accessories, in lists that show together and open at the same place, picked by chance.</summary>
public sealed class AccessoriesStepController : TabbedStepController<IAccessoriesStepView, OutfitStepSubcontroller>, IAccessoriesStep
{
    /// <summary>An accessory was picked in the list of a subcontroller.</summary>
    public event Action<OutfitStepSubcontroller, IOutfit?>? AccessoryOptionDidChange;

    /// <inheritdoc/>
    public IAccessoriesStepView? AccessoriesView => TypedView;

    private int RandomOutfitIndex { get; set; }

    private protected override void Subscribe(IAccessoriesStepView view)
    {
        RandomOutfitIndex = -1;
        view.AccessoryOptionDidChange += OnOutfitOptionDidChange;
        WhenDisabled(() => view.AccessoryOptionDidChange -= OnOutfitOptionDidChange);
        Connect(view.SetRequestAccessoryOption, view.ClearRequestAccessoryOption, (i, accessories) =>
        {
            var list = new OptionList(
                (details, best) =>
                    view.GetInitializeAccessoryOptions(i)?.Invoke(details, RandomOutfitIndex >= 0 ? RandomOutfitIndex : best),
                (index, animated) => view.GetSelectAccessoryOption(i)?.Invoke(index, animated),
                index => view.GetAccessoryOptionWasModified(i)?.Invoke(index),
                () => view.GetClearAllAccessoryOptions(i)?.Invoke());
            Relay(accessories, list, () => view.HasBeenViewed(i));
        });
    }

    private protected override void OnViewWillShow(ICharacterCreatorStepView view)
    {
        SelectRandomOutfitIndex();
        base.OnViewWillShow(view);
    }

    private protected override void OnCharacterPreviewGenerated(KinloCharacter character)
    {
        foreach (var list in Subcontrollers.Where(static list => !list.AreOutfitsInitialized))
        {
            list.OnCharacterPreviewGenerated(character);
            list.SetControlsToCurrentCharacterDefinition(animated: false);
        }
    }

    private protected override void Apply(OutfitStepSubcontroller list, IOutfit? outfit)
    {
        base.Apply(list, outfit);
        AccessoryOptionDidChange?.Invoke(list, outfit);
    }

    private void SelectRandomOutfitIndex() =>
        RandomOutfitIndex = Dice.Range(0, Subcontrollers.Select(static list => list.CurrentOutfitCount()).DefaultIfEmpty().Min());
}
