/*
 * Opens one tab of a step at a time and passes the tabs' events on with their index. The selector
 * reports a choice to OnTabSelected, which switches the old tab off and then either shows the new
 * one in full or merely switches it on. LoadedViews makes that decision: OnTabDidShow fills it,
 * and hiding the step empties it. CurrentTabIndex starts at -1 each time the step is enabled.
 */
using VantoKinlo.Creator.Views.Controls;

namespace VantoKinlo.Creator.Views;

/// <summary>Shows one coloured view at a time, chosen by a tab. Within one visit, a tab that is opened again is as it was left.</summary>
public sealed class MultiTabColoredItemStepView : MultiItemStepView, IMultiTabColoredItemStepView
{
    [Authored] internal ColoredItemStepView[] m_ColoredItemStepViews = [];
    [Authored] internal TabSelector? m_TabSelector;

    public event Action<ICharacterCreatorStepView, int>? TabWillHide;

    public event Action<ICharacterCreatorStepView, int>? TabDidHide;

    public event Action<ICharacterCreatorStepView, int>? TabWillShow;

    public event Action<ICharacterCreatorStepView, int>? TabDidShow;

    /// <summary>
    /// Raised in place of a full Show when a tab in LoadedViews is opened again.
    /// </summary>
    public event Action<ICharacterCreatorStepView, int>? LoadedViewWasEnabled;

    public event Action<int, int>? ColorOptionDidChange;

    public ColoredItemStepView[] ColoredItemStepViews => AuthoredOrBelow(ref m_ColoredItemStepViews);

    /// <summary>The open tab, or -1.</summary>
    public int CurrentTabIndex { get; private set; } = -1;

    /// <summary>The view of the open tab.</summary>
    public ColoredItemStepView? CurrentView => ColoredItemStepViews.ElementAtOrDefault(CurrentTabIndex);

    /// <summary>The tabs that have been opened in this visit.</summary>
    public HashSet<ICharacterCreatorStepView> LoadedViews { get; } = [];

    /// <summary>
    /// The base class indexes this same array, so item and colour callbacks share one set of tab
    /// indices.
    /// </summary>
    private protected override ItemStepView[] Views => ColoredItemStepViews;

    public Action<Rgba[], int> GetInitializeColorOptions(int viewIndex) => ColoredItemStepViews[viewIndex].InitializeColorOptions;

    public Action<int, bool> GetSelectColorOption(int viewIndex) => ColoredItemStepViews[viewIndex].SelectColorOption;

    public Action GetClearAllColorOptions(int viewIndex) => ColoredItemStepViews[viewIndex].ClearAllColorOptions;

    public override void Show(bool animated)
    {
        // Comes before the selector's Initialize, because a TabSelected event is heard only once
        // OnEnabled has subscribed to it.
        Object.SetActive(true);
        RaiseWillShow();
        m_TabSelector?.Initialize();
        SlideTo(Waypoint.Show, animated);
    }

    public override void Hide(bool animated)
    {
        base.Hide(animated);
        // From here on a tab that is opened goes through Show again.
        LoadedViews.Clear();
    }

    protected override void OnEnabled()
    {
        base.OnEnabled();
        // Lets the first choice after enabling pass the check in OnTabSelected, even if it is the
        // tab that was open before.
        CurrentTabIndex = -1;
        m_TabSelector?.TabSelected += OnTabSelected;
        foreach (var tab in ColoredItemStepViews)
        {
            tab.WillShow += OnTabWillShow;
            tab.DidShow += OnTabDidShow;
            tab.WillHide += OnTabWillHide;
            tab.DidHide += OnTabDidHide;
            tab.ColorOptionDidChange += OnColorPicked;
        }
    }

    protected override void OnDisabled()
    {
        base.OnDisabled();
        m_TabSelector?.TabSelected -= OnTabSelected;
        foreach (var tab in ColoredItemStepViews)
        {
            tab.WillShow -= OnTabWillShow;
            tab.DidShow -= OnTabDidShow;
            tab.WillHide -= OnTabWillHide;
            tab.DidHide -= OnTabDidHide;
            tab.ColorOptionDidChange -= OnColorPicked;
        }
    }

    private protected override void OnHidden()
    {
        // A tab tapped on the way out would count as loaded in the next visit, although it is hidden here with the others.
        LoadedViews.Clear();
        HideAllViews();
        base.OnHidden();
    }

    private void OnTabSelected(int index)
    {
        if (index == CurrentTabIndex) return;
        // Switched off directly and not through Hide, and left in LoadedViews, so that it can come
        // back as it was.
        CurrentView?.Object.SetActive(false);
        CurrentTabIndex = index;
        if (CurrentView is not { } tab) return;

        // Choosing tabs 0, 1 and 0 again shows 0 and 1 in full; the third choice only switches 0
        // on and raises LoadedViewWasEnabled with index 0, provided that its first Show had got as
        // far as DidShow.
        if (!LoadedViews.Contains(tab))
        {
            tab.Show(animated: false);
            return;
        }

        tab.Object.SetActive(true);
        LoadedViewWasEnabled?.Invoke(tab, index);
    }

    private void OnTabWillShow(ICharacterCreatorStepView tab) => TabWillShow?.Invoke(tab, IndexOf(tab));

    private void OnTabDidShow(ICharacterCreatorStepView tab)
    {
        // Added only when the tab is fully shown, so one that was left earlier gets a full Show
        // next time. Listeners to TabDidShow already find it in the set.
        LoadedViews.Add(tab);
        TabDidShow?.Invoke(tab, IndexOf(tab));
    }

    private void OnTabWillHide(ICharacterCreatorStepView tab) => TabWillHide?.Invoke(tab, IndexOf(tab));

    private void OnTabDidHide(ICharacterCreatorStepView tab) => TabDidHide?.Invoke(tab, IndexOf(tab));

    private void OnColorPicked(ICharacterCreatorStepView tab, int index) => ColorOptionDidChange?.Invoke(IndexOf(tab), index);
}
