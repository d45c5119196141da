using VantoCore.Analytics;

namespace VantoMixpanelBinding;

/// <summary>The app's one tracker, which hands everything to <see cref="MixpanelUtil"/>.</summary>
public sealed class MixpanelAnalyticsTracker : IAnalyticsTracker
{
    /// <summary>Starts analytics, if they are switched on.</summary>
    public MixpanelAnalyticsTracker() => MixpanelUtil.Initialize();

    public void TrackEvent(string eventName, Dictionary<string, object?> eventInfo) => MixpanelUtil.TrackEvent(eventName, eventInfo);

    public void TimeEvent(string eventName) => MixpanelUtil.TimeEvent(eventName);

    public void SetProperty(string propertyName, object? propertyValue) => MixpanelUtil.SetProperty(propertyName, propertyValue);
}
