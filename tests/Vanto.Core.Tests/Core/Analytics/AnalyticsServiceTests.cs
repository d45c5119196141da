/*
 * Checks how AnalyticsService passes events, timings and properties to its registered trackers. An
 * event's information runs through the decorators in order of priority, then the name is rewritten
 * and every tracker is told. Tracker and Decorator leave visible traces, a line in m_Heard and a
 * key in the dictionary, from which order and names can be read.
 */
using VantoCore.Analytics;
using static VantoCore.Analytics.AnalyticsService;

namespace Tests.Core;

public sealed class AnalyticsServiceTests : GameTest
{
    private readonly List<string> m_Heard = [];

    /// <summary>
    /// Priority -1 puts c first, and equal priorities keep the order of registration.
    /// </summary>
    [Fact]
    public void Decorators_work_on_a_copy_by_priority_under_the_plain_name_and_trackers_get_the_rewritten_one()
    {
        DecorateEventNameFunc = name => $"[Standalone] {name}";
        DecoratePropertyNameFunc = name => $"${name}";
        RegisterTracker(new Tracker(m_Heard.Add));
        Decorator[] decorators = [new(0, "a"), new(0, "b"), new(-1, "c"), new(0, "a")];
        foreach (var decorator in decorators) RegisterEventInfoDecorator(decorator);
        // As records, decorators[3] and decorators[0] are equal. Removing the later one must still
        // leave the first in its place, or a would not come before b.
        UnregisterEventInfoDecorator(decorators[3]);
        var info = new Dictionary<string, object?> { ["own"] = 1 };

        TrackEvent("Exit", info);
        TimeEvent("Exit");
        SetProperty("age", 3);

        Assert.Equal(["[Standalone] Exit: [own, 1][c, Exit][a, Exit][b, Exit]", "time [Standalone] Exit", "$age = 3"], m_Heard);
        // The decorators add to the dictionary they are given, so the single entry left here
        // proves that they got a copy.
        Assert.Single(info);
    }

    /// <summary>
    /// The failing tracker is registered first, so that the other is reached only if its exception
    /// is caught. TrackEvent and SetProperty do so, but TimeEvent lets it through to the caller.
    /// </summary>
    [Fact]
    public void A_tracker_hears_each_event_once_even_behind_one_that_fails()
    {
        var tracker = new Tracker(m_Heard.Add);
        RegisterTracker(new Tracker(_ => throw new InvalidOperationException()));
        RegisterTracker(tracker);
        RegisterTracker(tracker);

        TrackEvent("Start");
        SetProperty("age", 3);

        Assert.Equal(["Start: ", "age = 3"], m_Heard);
        Assert.StartsWith("[VantoCore.Analytics] Could not track event: Start. Exception: ", Assert.Single(TakeErrors()));
        Assert.Equal(2, TakeWarnings().Count);
        Assert.Throws<InvalidOperationException>(() => TimeEvent("Start"));
    }

    private sealed class Tracker(Action<string> hear) : IAnalyticsTracker
    {
        public void TrackEvent(string eventName, Dictionary<string, object?> eventInfo) => hear($"{eventName}: {string.Concat(eventInfo)}");

        public void TimeEvent(string eventName) => hear($"time {eventName}");

        public void SetProperty(string propertyName, object? propertyValue) => hear($"{propertyName} = {propertyValue}");
    }

    private sealed record Decorator(int DecorateEventInfoPriority, string Key) : IAnalyticsEventInfoDecorator
    {
        public Dictionary<string, object?> DecorateEventInfo(string eventName, Dictionary<string, object?> eventInfo)
        {
            eventInfo[Key] = eventName;
            return eventInfo;
        }
    }
}
