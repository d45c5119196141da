/*
 * Presents a multi-tab view under costume names, with calls going down and events coming up. Each
 * call passes its tab number on unchanged to the wrapped view. Events travel back only between
 * OnEnabled and OnDisabled, which attach and detach the same handlers. With no wrapped view, calls
 * do nothing and queries give null or false.
 */
namespace VantoKinlo.Creator.Views;

/// <summary>The view of the costume step: one coloured view behind each tab.</summary>
public sealed class CostumeStepView : StepViewAdapter, ICostumeStepView
{
    [Authored] internal MultiTabColoredItemStepView? m_MultiTabColoredItemStepView;

    public event Action<ICharacterCreatorStepView, int>? CostumeTabWillHide;

    public event Action<ICharacterCreatorStepView, int>? CostumeTabDidHide;

    public event Action<ICharacterCreatorStepView, int>? CostumeTabWillShow;

    public event Action<ICharacterCreatorStepView, int>? CostumeTabDidShow;

    public event Action<ICharacterCreatorStepView, int>? LoadedCostumeViewWasEnabled;

    /// <summary>
    /// Carries the tab number first and the option index second, with no sender, unlike the tab
    /// events above.
    /// </summary>
    public event Action<int, int>? CostumeColorOptionDidChange;

    public event Action<int, int>? CostumeOutfitOptionDidChange;

    /// <summary>
    /// The pattern also covers a missing view, which counts as false.
    /// </summary>
    public override bool AllowRandomCharacterPreviewReactions => Wrapped is { AllowRandomCharacterPreviewReactions: true };

    private protected override MultiTabColoredItemStepView? Wrapped => this.CachedInChildren(ref m_MultiTabColoredItemStepView);

    /// <summary>
    /// Hands out a delegate for one tab instead of doing the work, so the caller has to invoke it
    /// and must allow for null.
    /// </summary>
    public Action<Rgba[], int>? GetInitializeCostumeColorOptions(int viewIndex) => Wrapped?.GetInitializeColorOptions(viewIndex);

    public Action<CreatorOptionDetail[], int>? GetInitializeCostumeOutfitOptions(int viewIndex) =>
        Wrapped?.GetInitializeItemOptions(viewIndex);

    public TabOptionRequest? GetRequestCostumeOutfitOption(int viewIndex) => Wrapped?.GetRequestItemOption(viewIndex);

    /// <summary>
    /// With no wrapped view the request is dropped, not kept for later, so set it once the view can
    /// be found.
    /// </summary>
    public void SetRequestCostumeOutfitOption(int viewIndex, TabOptionRequest func) => Wrapped?.SetRequestItemOption(viewIndex, func);

    public void ClearRequestCostumeOption(int viewIndex) => Wrapped?.ClearRequestItemOption(viewIndex);

    public Action<int, bool>? GetSelectCostumeColorOption(int viewIndex) => Wrapped?.GetSelectColorOption(viewIndex);

    public Action<int, bool>? GetSelectCostumeOutfitOption(int viewIndex) => Wrapped?.GetSelectItemOption(viewIndex);

    public Action<int>? GetCostumeOutfitOptionWasModified(int viewIndex) => Wrapped?.GetItemOptionWasModified(viewIndex);

    public Action? GetClearAllCostumeColorOptions(int viewIndex) => Wrapped?.GetClearAllColorOptions(viewIndex);

    public Action? GetClearAllCostumeOutfitOptions(int viewIndex) => Wrapped?.GetClearAllItemOptions(viewIndex);

    /// <summary>
    /// The wrapped property gives a nullable bool here, and a missing view counts as not viewed.
    /// </summary>
    public bool HasBeenViewed(int viewIndex) => Wrapped?.HasBeenViewed(viewIndex) ?? false;

    protected override void OnEnabled()
    {
        // The base attaches the show and hide events of the whole step; the handlers below add
        // those of the single tabs.
        base.OnEnabled();
        if (Wrapped is not { } tabs) return;
        tabs.ItemOptionDidChange += OnItemPicked;
        tabs.ColorOptionDidChange += OnColorPicked;
        tabs.TabWillShow += OnTabWillShow;
        tabs.TabDidShow += OnTabDidShow;
        tabs.TabWillHide += OnTabWillHide;
        tabs.TabDidHide += OnTabDidHide;
        tabs.LoadedViewWasEnabled += OnTabReopened;
    }

    protected override void OnDisabled()
    {
        base.OnDisabled();
        if (Wrapped is not { } tabs) return;
        // Removal works because a delegate made from the same method on the same object compares
        // equal. Any handler added in OnEnabled needs its counterpart here, or disabling and
        // enabling again would attach it twice and raise each event twice.
        tabs.ItemOptionDidChange -= OnItemPicked;
        tabs.ColorOptionDidChange -= OnColorPicked;
        tabs.TabWillShow -= OnTabWillShow;
        tabs.TabDidShow -= OnTabDidShow;
        tabs.TabWillHide -= OnTabWillHide;
        tabs.TabDidHide -= OnTabDidHide;
        tabs.LoadedViewWasEnabled -= OnTabReopened;
    }

    /// <summary>
    /// Both numbers pass through in order: option 4 picked in tab 2 arrives as (2, 4).
    /// </summary>
    private void OnItemPicked(int viewIndex, int index) => CostumeOutfitOptionDidChange?.Invoke(viewIndex, index);

    private void OnColorPicked(int viewIndex, int index) => CostumeColorOptionDidChange?.Invoke(viewIndex, index);

    /// <summary>
    /// The inner tab is replaced by this adapter as the sender, so listeners see the costume step
    /// and tell tabs apart by viewIndex alone. The three handlers for the other tab phases do
    /// likewise.
    /// </summary>
    private void OnTabWillShow(ICharacterCreatorStepView tab, int viewIndex) => CostumeTabWillShow?.Invoke(this, viewIndex);

    private void OnTabDidShow(ICharacterCreatorStepView tab, int viewIndex) => CostumeTabDidShow?.Invoke(this, viewIndex);

    private void OnTabWillHide(ICharacterCreatorStepView tab, int viewIndex) => CostumeTabWillHide?.Invoke(this, viewIndex);

    private void OnTabDidHide(ICharacterCreatorStepView tab, int viewIndex) => CostumeTabDidHide?.Invoke(this, viewIndex);

    /// <summary>
    /// Renames the wrapped view's LoadedViewWasEnabled and swaps the sender in the same way.
    /// </summary>
    private void OnTabReopened(ICharacterCreatorStepView tab, int viewIndex) => LoadedCostumeViewWasEnabled?.Invoke(this, viewIndex);
}
