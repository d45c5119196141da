namespace VantoCore.Analytics;

/// <summary>Adds properties to events on their way to the trackers.</summary>
public interface IAnalyticsEventInfoDecorator
{
    /// <summary>Lower values run first, equal ones in the order of registration.</summary>
    int DecorateEventInfoPriority { get; }

    /// <summary>Returns the properties to pass on for an event, which comes under its plain name.</summary>
    Dictionary<string, object?> DecorateEventInfo(string eventName, Dictionary<string, object?> eventInfo);
}
