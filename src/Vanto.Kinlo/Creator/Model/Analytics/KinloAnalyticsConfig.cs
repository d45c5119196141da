namespace VantoKinlo.Creator.Analytics;

/// <summary>The hooks through which a host hears of visits to the creator. Without them, nothing is sent.</summary>
public static class KinloAnalyticsConfig
{
    private static readonly PerRun<Action<string, Dictionary<string, object?>>?> s_TrackEventImpl = new();
    private static readonly PerRun<Action<string>?> s_TimeEventImpl = new();
    private static readonly PerRun<Func<string>?> s_CreatorExitEventNameFunc = new();

    /// <summary>Sends an event with its properties.</summary>
    public static ref Action<string, Dictionary<string, object?>>? TrackEventImpl => ref s_TrackEventImpl.Value;

    /// <summary>Starts timing an event.</summary>
    public static ref Action<string>? TimeEventImpl => ref s_TimeEventImpl.Value;

    /// <summary>Gives the exit event another name.</summary>
    public static ref Func<string>? CreatorExitEventNameFunc => ref s_CreatorExitEventNameFunc.Value;
}
