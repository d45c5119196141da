namespace VantoCore.Analytics;

/// <summary>The one door for analytics. As long as no tracker is registered, nothing leaves it.</summary>
public static class AnalyticsService
{
    private const string Tag = "[VantoCore.Analytics]";

    private static readonly PerRun<List<IAnalyticsTracker>> s_Trackers = new(() => []);
    private static readonly PerRun<List<IAnalyticsEventInfoDecorator>> s_Decorators = new(() => []);
    private static readonly PerRun<Func<string, string>?> s_DecorateEventName = new(), s_DecoratePropertyName = new();

    /// <summary>The trackers, in the order of their registration.</summary>
    public static IReadOnlyList<IAnalyticsTracker> Trackers => s_Trackers.Value;

    /// <summary>The decorators, in the order of their registration.</summary>
    public static IReadOnlyList<IAnalyticsEventInfoDecorator> EventInfoDecorators => s_Decorators.Value;

    /// <summary>Rewrites the names of events for the trackers.</summary>
    public static ref Func<string, string>? DecorateEventNameFunc => ref s_DecorateEventName.Value;

    /// <summary>Rewrites the names of lasting properties for the trackers.</summary>
    public static ref Func<string, string>? DecoratePropertyNameFunc => ref s_DecoratePropertyName.Value;

    /// <summary>Adds a tracker, once.</summary>
    public static void RegisterTracker(IAnalyticsTracker tracker) => Register(s_Trackers.Value, tracker, "tracker");

    /// <summary>Removes a tracker, if it is registered.</summary>
    public static void UnregisterTracker(IAnalyticsTracker tracker) => s_Trackers.Value.RemoveAll(other => other == tracker);

    /// <summary>Adds a decorator, once.</summary>
    public static void RegisterEventInfoDecorator(IAnalyticsEventInfoDecorator decorator) =>
        Register(s_Decorators.Value, decorator, "event info decorator");

    /// <summary>Removes a decorator, if it is registered.</summary>
    public static void UnregisterEventInfoDecorator(IAnalyticsEventInfoDecorator decorator) =>
        s_Decorators.Value.RemoveAll(other => other == decorator);

    /// <summary>Reports an event to every tracker; one that fails does not keep it from the others.</summary>
    public static void TrackEvent(string eventName, Dictionary<string, object?>? eventInfo = null)
    {
        var name = DecorateEventNameFunc?.Invoke(eventName) ?? eventName;
        var info = GetDecoratedEventInfo(eventName, eventInfo);
        foreach (var tracker in Trackers.ToArray())
        {
            try
            {
                tracker.TrackEvent(name, info);
            }
            catch (Exception exception)
            {
                Log.Error($"{Tag} Could not track event: {name}. Exception: {exception}");
            }
        }
    }

    /// <summary>Has every tracker start timing an event.</summary>
    public static void TimeEvent(string eventName)
    {
        var name = DecorateEventNameFunc?.Invoke(eventName) ?? eventName;
        foreach (var tracker in Trackers.ToArray()) tracker.TimeEvent(name);
    }

    /// <summary>Sets a lasting property in every tracker; one that fails does not keep it from the others.</summary>
    public static void SetProperty(string propertyName, object? propertyValue)
    {
        var name = DecoratePropertyNameFunc?.Invoke(propertyName) ?? propertyName;
        foreach (var tracker in Trackers.ToArray())
        {
            try
            {
                tracker.SetProperty(name, propertyValue);
            }
            catch (Exception)
            {
                Log.Warning($"{Tag} Could not set property: {name} = {propertyValue}");
            }
        }
    }

    /// <summary>A copy of an event's properties that has been through all decorators.</summary>
    public static Dictionary<string, object?> GetDecoratedEventInfo(string eventName, Dictionary<string, object?>? eventInfo) =>
        EventInfoDecorators
            .OrderBy(decorator => decorator.DecorateEventInfoPriority)
            .Aggregate(new Dictionary<string, object?>(eventInfo ?? []), (info, decorator) => decorator.DecorateEventInfo(eventName, info));

    private static void Register<T>(List<T> members, T member, string kind) where T : class
    {
        if (!members.Exists(other => other == member)) members.Add(member);
        else Log.Warning($"{Tag} Could not register analytics {kind}, it has already been registered.");
    }
}
