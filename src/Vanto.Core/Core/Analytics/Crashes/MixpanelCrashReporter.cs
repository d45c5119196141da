namespace VantoMixpanelBinding;

/// <summary>Turns the app's failures into analytics events, from the moment that analytics start.</summary>
public static class MixpanelCrashReporter
{
    private static readonly PerRun<AbstractMixpanelCrashReporter?> s_CrashReporter = new();

    /// <summary>The reporter in use.</summary>
    public static AbstractMixpanelCrashReporter? CrashReporter => s_CrashReporter.Value;

    /// <summary>Whether reporting has begun.</summary>
    public static bool IsInitialized => CrashReporter is not null;

    /// <summary>Begins it, once.</summary>
    public static void Initialize()
    {
        if (IsInitialized) return;
        s_CrashReporter.Value = new MixpanelCrashReporterAndroidPlatform();
        s_CrashReporter.Value.StartTracker();
    }
}
