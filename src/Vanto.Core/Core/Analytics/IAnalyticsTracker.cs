namespace VantoCore.Analytics;

/// <summary>Hands events to one analytics back end.</summary>
public interface IAnalyticsTracker
{
    /// <summary>Reports an event with its properties.</summary>
    void TrackEvent(string eventName, Dictionary<string, object?> eventInfo);

    /// <summary>Starts timing the event of a name.</summary>
    void TimeEvent(string eventName);

    /// <summary>Sets a lasting property.</summary>
    void SetProperty(string propertyName, object? propertyValue);
}
