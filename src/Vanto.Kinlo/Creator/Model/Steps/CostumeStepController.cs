using VantoKinlo.Creator.Views;
using VantoKinlo.Rigs;

namespace VantoKinlo.Creator;

/// <summary>The step for costumes, in tabs of which one is open at a time.</summary>
public sealed class CostumeStepController : TabbedStepController<ICostumeStepView, ColoredPartSubcontroller>, ICostumeStep
{
    private ColoredPartSubcontroller? m_OpenTab;

    /// <inheritdoc/>
    public ICostumeStepView? CostumeView => TypedView;

    private protected override void Subscribe(ICostumeStepView view)
    {
        view.CostumeTabWillShow += OnTabWillShow;
        view.CostumeTabWillHide += OnTabWillHide;
        view.LoadedCostumeViewWasEnabled += OnLoadedCostumeViewWasEnabled;
        view.CostumeOutfitOptionDidChange += OnOutfitOptionDidChange;
        view.CostumeColorOptionDidChange += OnColorOptionDidChange;
        WhenDisabled(() =>
        {
            view.CostumeTabWillShow -= OnTabWillShow;
            view.CostumeTabWillHide -= OnTabWillHide;
            view.LoadedCostumeViewWasEnabled -= OnLoadedCostumeViewWasEnabled;
            view.CostumeOutfitOptionDidChange -= OnOutfitOptionDidChange;
            view.CostumeColorOptionDidChange -= OnColorOptionDidChange;
        });
        Connect(view.SetRequestCostumeOutfitOption, view.ClearRequestCostumeOption, (tab, costumes) =>
        {
            var list = new OptionList(
                (details, selected) => view.GetInitializeCostumeOutfitOptions(tab)?.Invoke(details, selected),
                (index, animated) => view.GetSelectCostumeOutfitOption(tab)?.Invoke(index, animated),
                index => view.GetCostumeOutfitOptionWasModified(tab)?.Invoke(index),
                () => view.GetClearAllCostumeOutfitOptions(tab)?.Invoke());
            Relay(costumes, list, () => view.HasBeenViewed(tab));
            Relay(costumes, new ColorWheel(
                (colors, selected) => view.GetInitializeCostumeColorOptions(tab)?.Invoke(colors, selected),
                (index, animated) => view.GetSelectCostumeColorOption(tab)?.Invoke(index, animated),
                () => view.GetClearAllCostumeColorOptions(tab)?.Invoke()));
        });
    }

    // The tabs come and go by events of their own.
    private protected override void OnViewWillShow(ICharacterCreatorStepView view) { }

    private protected override void OnViewWillHide(ICharacterCreatorStepView view) { }

    private protected override void OnCharacterPreviewGenerated(KinloCharacter character) =>
        m_OpenTab.OrNull()?.OnCharacterPreviewGenerated(character);

    private void OnTabWillShow(ICharacterCreatorStepView view, int tab) => (m_OpenTab = SubcontrollerAt(tab))?.OnViewWillShow(view);

    private void OnTabWillHide(ICharacterCreatorStepView view, int tab) => SubcontrollerAt(tab)?.OnViewWillHide(view);

    private void OnLoadedCostumeViewWasEnabled(ICharacterCreatorStepView view, int tab) =>
        (m_OpenTab = SubcontrollerAt(tab))?.OnLoadedViewWillEnable();

    private void OnColorOptionDidChange(int tab, int index)
    {
        var costumes = SubcontrollerAt(tab);
        if (IsOkToSetColor(costumes)) Apply(costumes, costumes.GetOutfitWithColorIndex(index));
    }
}
