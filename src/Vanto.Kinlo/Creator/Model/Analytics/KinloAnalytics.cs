namespace VantoKinlo.Creator.Analytics;

/// <summary>Reports a visit to the creator as one timed event at its end.</summary>
public sealed class KinloAnalytics : Component
{
    /// <summary>What the exit event is called unless the host names it.</summary>
    public const string DefaultCreatorExitEventName = "Creator Exit";

    private static readonly PerRun<KinloAnalytics?> s_Instance = new();

    /// <summary>The one that woke last.</summary>
    public static KinloAnalytics? Instance
    {
        get => s_Instance.Value.OrNull();
        set => s_Instance.Value = value;
    }

    /// <inheritdoc cref="KinloAnalyticsConfig.CreatorExitEventNameFunc"/>
    public static ref Func<string>? CreatorExitEventNameFunc => ref KinloAnalyticsConfig.CreatorExitEventNameFunc;

    /// <summary>What the exit event is called.</summary>
    public static string CreatorExitEventName => CreatorExitEventNameFunc?.Invoke() ?? DefaultCreatorExitEventName;

    /// <summary>Has the host start timing the visit.</summary>
    public static void TrackCreatorStart() => KinloAnalyticsConfig.TimeEventImpl?.Invoke(CreatorExitEventName);

    /// <summary>Reports the end of the visit.</summary>
    public static void TrackCreatorExit() => TrackEvent(CreatorExitEventName);

    /// <summary>Reports an event with its name and the selected slot.</summary>
    public static void TrackEvent(string eventName) => KinloAnalyticsConfig.TrackEventImpl?.Invoke(eventName, new()
    {
        ["Name"] = eventName,
        ["Kinlo Character Number"] = KinloProjectConfig.CreatorConfig.SelectedCharacterIndex,
    });

    /// <summary>Writes the properties of an event on one line.</summary>
    public static string DictionaryToString(Dictionary<string, object?> dictionary)
    {
        var entries = dictionary.Select(static entry =>
            $"\"{entry.Key}\" : {entry.Value switch { null => "null", string text => $"\"{text}\"", var other => other }}");
        return dictionary.Count == 0 ? "{}" : $"{{ {string.Join(", ", entries)} }}";
    }

    protected override void OnCreated() => Instance = this;
}
