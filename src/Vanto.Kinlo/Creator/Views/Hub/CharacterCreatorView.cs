/*
 * Switches between the hub and the step views. Show records the wanted view as NextView and hides
 * the current one; that view's hide events then call ShowNextView, which makes the waiting view
 * current and shows it. The show events place the preview and the back button and pass on to a
 * view that still waits. A tap on a hub icon and the back button both end in Show. InitializeViews
 * must have hooked the events before this chain can run, and ShutdownViews unhooks them when the
 * component is disabled.
 */
using VantoKinlo.Creator.Views.Controls;
using VantoKinlo.UI;

namespace VantoKinlo.Creator.Views;

/// <summary>Hands the screen over between the hub and the step views, and places the preview and the back button for each.</summary>
public sealed class CharacterCreatorView : Component, ICharacterCreatorView
{
    [Authored] internal BouncyScalingButton? m_BackButton;
    [Authored] internal Component? m_HubStepView;
    [Authored] internal CharacterPreview? m_CharacterPreview;
    /// <summary>
    /// The hub needs an entry here as well: events are heard just from listed views, and without
    /// the hub's hide event the view that waits for it would not be shown.
    /// </summary>
    [Authored] internal List<ViewOptionData> m_ViewOptions = [];

    /// <summary>
    /// Stays true through disabling, unlike IsInititialized, because the icons in the hub and the
    /// subscription to its selection event outlive ShutdownViews; a second round would double both.
    /// </summary>
    private bool m_HasIcons;
    private bool m_IsBackButtonVisible;

    public event Action? RootViewWillShow;

    public event Action? RootViewDidShow;

    public event Action? RootViewWillHide;

    public event Action? RootViewDidHide;

    /// <summary>Where the preview stands while a view is shown.</summary>
    public enum PreviewSetting { Side, Hub, None }

    public ICharacterCreatorStepView? CurrentView { get; private set; }

    /// <summary>The view that waits for the current one to make room.</summary>
    public ICharacterCreatorStepView? NextView { get; private set; }

    /// <summary>Whether that view will slide in.</summary>
    public bool NextViewIsAnimated { get; private set; }

    /// <summary>The hub.</summary>
    public IHubStepView? HubStepView => m_HubStepView.As<IHubStepView>();

    /// <summary>Whether the views have been set up.</summary>
    public bool IsInititialized { get; private set; }

    private BouncyScalingButton? BackButton => m_BackButton.OrNull();

    public void ShowCharacterHub() => Show(HubStepView, animated: true);

    public void SetStepViewDetail(ICharacterCreatorStepView? stepView, StepViewDetail detail)
    {
        // A detail may arrive before OnEnabled has run. The hub looks up an icon by its view, so
        // the icons must be in place first.
        InitializeViews();
        HubStepView?.SetStepViewDetail(stepView, detail);
    }

    protected override void OnEnabled()
    {
        InitializeViews();
        InitializeBackButton();
    }

    protected override void OnDisabled() => ShutdownViews();

    private void InitializeBackButton() => BackButton?.SetButtonAction(BackButtonAction);

    private void ShutdownViews()
    {
        foreach (var option in m_ViewOptions)
        {
            if (option.StepView is not ICharacterCreatorStepView view) continue;
            view.WillHide -= OnViewWillHide;
            view.DidHide -= OnViewDidHide;
            view.WillShow -= OnViewWillShow;
            view.DidShow -= OnViewDidShow;
        }

        IsInititialized = false;
    }

    private void InitializeViews()
    {
        if (IsInititialized) return;
        IsInititialized = true;

        // All views are hidden below, so none is current: else the one that was could never be shown again.
        CurrentView = NextView = null;
        m_IsBackButtonVisible = false;
        BackButton?.Hide(immediate: true);
        foreach (var option in m_ViewOptions)
        {
            if (option.StepView.As<ICharacterCreatorStepView>() is not { } view) continue;
            // Hidden before the handlers are attached, so that what this hide raises at once does
            // not start a change of views.
            view.Hide(animated: false);
            view.WillHide += OnViewWillHide;
            view.DidHide += OnViewDidHide;
            view.WillShow += OnViewWillShow;
            view.DidShow += OnViewDidShow;
            if (!m_HasIcons && option.HubTemplate.IsAlive()) HubStepView?.AddViewOption(view, option.HubTemplate.Clone(Transform));
        }

        if (!m_HasIcons) HubStepView?.DidSelectViewOption += OnUserSelectedView;
        m_HasIcons = true;
    }

    private void OnUserSelectedView(ICharacterCreatorStepView view) => Show(view, animated: true);

    private ViewOptionData GetViewOptionData(ICharacterCreatorStepView view) => m_ViewOptions.Find(option => option.StepView == view);

    private void BackButtonAction()
    {
        BackButton?.Bounce();
        ShowCharacterHub();
    }

    // A view of several rows says once for each that it has shown, and the button's sound would double.
    private void SetBackButtonVisible(bool value)
    {
        if (value == m_IsBackButtonVisible) return;
        m_IsBackButtonVisible = value;
        if (value) BackButton?.Show(1f, immediate: false);
        else BackButton?.Hide(immediate: false);
    }

    private void Show(ICharacterCreatorStepView? view, bool animated)
    {
        if (view == CurrentView) return;
        (NextView, NextViewIsAnimated) = (view, animated);
        // With a current view, the rest happens in its hide events. A null view, as when there is
        // no hub, hides the current one and puts nothing in its place.
        if (CurrentView is { } leaving) leaving.Hide(animated);
        else ShowNextView();
    }

    private void ShowNextView()
    {
        if (NextView is not { } next) return;
        (CurrentView, NextView) = (next, null);
        next.Show(NextViewIsAnimated);
    }

    private void OnViewWillHide(ICharacterCreatorStepView view)
    {
        SetBackButtonVisible(false);
        if (view == HubStepView) RootViewWillHide?.Invoke();
        // To or from the hub both views move at the same time, so the next one starts now. Between
        // two steps it waits: with A leaving and B next, neither is the hub, and B starts in
        // OnViewDidHide.
        if (view == HubStepView || NextView == HubStepView) ShowNextView();
    }

    private void OnViewDidHide(ICharacterCreatorStepView view)
    {
        // If the next view already started in OnViewWillHide, CurrentView is that one, and the
        // late end of the old view must not clear it.
        if (view == CurrentView) CurrentView = null;
        if (view == HubStepView) RootViewDidHide?.Invoke();
        ShowNextView();
    }

    private void OnViewWillShow(ICharacterCreatorStepView view)
    {
        if (view == HubStepView) RootViewWillShow?.Invoke();
        if (m_CharacterPreview.OrNull() is not { } preview) return;
        switch (GetViewOptionData(view))
        {
            // Must come first: an unlisted view yields a default entry, whose CharacterPreview is
            // Side, the enum's zero value, and would pull the preview to the left. Here the
            // preview stays as it is.
            case { StepView: null }:
                break;
            case { CharacterPreview: PreviewSetting.Side }:
                preview.Show();
                preview.MoveToLeftSide(animated: true);
                break;
            case { CharacterPreview: PreviewSetting.Hub }:
                preview.Show();
                preview.MoveToRightSide(animated: true);
                break;
            default:
                preview.Hide();
                break;
        }
    }

    private void OnViewDidShow(ICharacterCreatorStepView view)
    {
        if (CurrentView != view) CurrentView?.Hide(animated: false);
        CurrentView = view;
        SetBackButtonVisible(view != HubStepView);
        if (view == HubStepView) RootViewDidShow?.Invoke();

        // A view asked for during the slide may still wait. NextView is cleared first because Show
        // returns early if that view is now the current one, and would leave it pending.
        if (NextView is not { } waiting) return;
        NextView = null;
        Show(waiting, NextViewIsAnimated);
    }

    /// <summary>A view, its icon on the hub if it has one, and where the preview stands beside it.</summary>
    public record struct ViewOptionData(
        [field: Authored] Component? StepView,
        [field: Authored] SceneObject? HubTemplate,
        [field: Authored] PreviewSetting CharacterPreview);
}
