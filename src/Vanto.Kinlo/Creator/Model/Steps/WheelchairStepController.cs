/*
 * Lets the user pick a mount and its colour, and applies the result as a mount instead of an
 * outfit. Subscribe connects the list and the wheel through the base class and gives the
 * subcontroller a function that reads the preferred colour of this step. That colour is set when
 * the view is about to show and again on each colour pick, so the subcontroller can ask for it
 * whenever it needs one.
 */
using VantoKinlo.Creator.Outfits;
using VantoKinlo.Creator.Views;

namespace VantoKinlo.Creator;

/// <summary>The step for wheelchairs. It remembers the colour last picked, also while the character is on foot.</summary>
public sealed class WheelchairStepController : ColoredStepController<IWheelchairStepView, ColoredMountSubcontroller>, IWheelchairStep
{
    /// <inheritdoc/>
    public IWheelchairStepView? WheelchairView => TypedView;

    /// <summary>Whether the view has the wheelchairs for the present body.</summary>
    public bool AreOutfitsInitialized => Subcontroller is { AreOutfitsInitialized: true };

    /// <summary>Whether the view has the colours of the selected one.</summary>
    public bool AreColorsInitialized => Subcontroller is { AreColorsInitialized: true };

    /// <summary>
    /// Holds the default value of Rgba until the view is first about to show or a colour is picked.
    /// </summary>
    private Rgba PreferredColor { get; set; }

    private protected override void Subscribe(IWheelchairStepView view)
    {
        Connect(
            new OptionList(
                view.InitializeWheelchairOutfitOptions,
                view.SelectWheelchairOutfitOption,
                view.WheelchairOutfitOptionWasModified,
                view.ClearAllWheelchairOutfitOptions),
            request => view.RequestWheelchairOutfitOption = request,
            new(add => view.WheelchairOutfitOptionDidChange += add, remove => view.WheelchairOutfitOptionDidChange -= remove));
        Connect(
            new ColorWheel(view.InitializeWheelchairColorOptions, view.SelectWheelchairColorOption, view.ClearAllWheelchairColorOptions),
            new(add => view.WheelchairColorOptionDidChange += add, remove => view.WheelchairColorOptionDidChange -= remove));
        // A function rather than a value, so the subcontroller reads the colour as it is at the
        // time of asking.
        Subcontroller?.PreferredColorFunc = () => PreferredColor;
        WhenDisabled(() => Subcontroller?.PreferredColorFunc = null);
    }

    private protected override void OnViewWillShow(ICharacterCreatorStepView view)
    {
        if (Subcontroller is not { } mounts) return;
        // The order matters: the default colour must be in place while OnViewWillShow runs, as the
        // subcontroller may ask for it there. Afterwards it gives way to the colour of the outfit
        // that is then selected.
        PreferredColor = mounts.GetDefaultColor();
        mounts.OnViewWillShow(view);
        PreferredColor = mounts.GetSelectedOutfitColor();
    }

    private protected override void PickColor(ColoredMountSubcontroller list, int index)
    {
        // Set before the base class handles the pick, so that whatever the pick sets off already
        // reads the new colour.
        PreferredColor = list.GetSelectedOutfitColor(index);
        base.PickColor(list, index);
    }

    private protected override void Apply(ColoredMountSubcontroller list, IOutfit? outfit)
    {
        // Takes the first part alone: of parts A and B, A is mounted and B is ignored. A null
        // outfit or one without parts applies nothing, whereas the base version would pass null on
        // to ApplyOutfit.
        if (outfit?.OutfitParts is not [var mount, ..]) return;
        CharacterCreator?.ApplyMount(mount.PartIdentifier, mount.SlotIdentifier, mount.Properties);
    }
}
