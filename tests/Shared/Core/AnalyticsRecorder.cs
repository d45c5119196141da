using VantoCore.Analytics;

namespace Tests;

/// <summary>Notes the analytics events of the present run, each as "name key=value key=value".</summary>
internal sealed class AnalyticsRecorder : List<string>, IAnalyticsTracker
{
    public AnalyticsRecorder() => AnalyticsService.RegisterTracker(this);

    public void TrackEvent(string eventName, Dictionary<string, object?> eventInfo) =>
        Add(string.Join(' ', [eventName, .. eventInfo.Select(entry => $"{entry.Key}={entry.Value}")]));

    public void TimeEvent(string eventName) { }

    public void SetProperty(string propertyName, object? propertyValue) { }
}
