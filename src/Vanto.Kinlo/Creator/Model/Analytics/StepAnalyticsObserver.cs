/*
 * Measures how long a step's view is showing and lets subclasses record choices meanwhile. DidShow
 * starts the clock and calls Subscribe; WillHide, or disabling the component, adds the elapsed
 * time and calls Unsubscribe. While enabled it is also registered as a decorator, and when the
 * creator's exit event passes through, Report writes the subclass's findings into it.
 */
using VantoCore.Analytics;
using VantoKinlo.Creator.Views;

namespace VantoKinlo.Creator.Analytics;

/// <summary>Watches a step for as long as its view is in place, and adds what it saw to the creator's exit event.</summary>
public abstract class StepAnalyticsObserver : Component, IAnalyticsEventInfoDecorator
{
    private protected const string NoChoice = "none";

    [Authored] internal int m_DecorateEventInfoPriority;
    [Authored] internal string? m_StepName;

    /// <inheritdoc/>
    public int DecorateEventInfoPriority
    {
        get => m_DecorateEventInfoPriority;
        set => m_DecorateEventInfoPriority = value;
    }

    private protected abstract ICharacterCreatorStepView? View { get; }

    /// <summary>
    /// Grows only when a showing ends: views from 10 to 25 and from 40 to 45 seconds give 15 + 5 =
    /// 20.
    /// </summary>
    private protected float TotalTimeInView { get; private set; }

    private bool IsViewActive { get; set; }

    private float StartTimeInView { get; set; }

    /// <summary>The property that holds the seconds spent in a step.</summary>
    public static string GetDurationPropertyName(string? stepName) => GetPropertyName(stepName, "Duration");

    /// <summary>The property that holds what was last chosen in a step.</summary>
    public static string GetChoicePropertyName(string? stepName) => GetPropertyName(stepName, "Choice");

    /// <inheritdoc/>
    public Dictionary<string, object?> DecorateEventInfo(string eventName, Dictionary<string, object?> eventInfo)
    {
        // Other events pass through unchanged.
        if (eventName == KinloAnalytics.CreatorExitEventName) Report(eventInfo);
        return eventInfo;
    }

    /// <summary>
    /// An object called "Skin Color Step" gives "SkinColor", and so the property "Kinlo Step
    /// SkinColor Duration".
    /// </summary>
    protected override void OnAuthored() => m_StepName = Object.Name.Replace(" ", "").Replace("Step", "");

    protected override void OnEnabled()
    {
        AnalyticsService.RegisterEventInfoDecorator(this);
        View?.DidShow += OnViewDidShow;
        View?.WillHide += OnViewWillHide;
    }

    protected override void OnDisabled()
    {
        AnalyticsService.UnregisterEventInfoDecorator(this);
        View?.DidShow -= OnViewDidShow;
        View?.WillHide -= OnViewWillHide;
        // Disabling during a showing must close it, or its time would be lost and the subclass
        // would stay subscribed. If the view is already hidden, this does nothing.
        OnViewWillHide(null);
    }

    private protected static string GetPropertyName(string? stepName, string subject) => $"Kinlo Step {stepName} {subject}";

    /// <summary>Starts listening for choices.</summary>
    private protected abstract void Subscribe();

    private protected abstract void Unsubscribe();

    private protected abstract void Report(Dictionary<string, object?> eventInfo);

    private void OnViewDidShow(ICharacterCreatorStepView view)
    {
        // A repeated DidShow would otherwise restart the clock and subscribe twice.
        if (IsViewActive) return;
        (IsViewActive, StartTimeInView) = (true, FrameClock.Time);
        Subscribe();
    }

    private void OnViewWillHide(ICharacterCreatorStepView? view)
    {
        if (!IsViewActive) return;
        IsViewActive = false;
        TotalTimeInView += FrameClock.Time - StartTimeInView;
        Unsubscribe();
    }
}
