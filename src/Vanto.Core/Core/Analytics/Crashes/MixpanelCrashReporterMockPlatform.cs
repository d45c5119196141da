namespace VantoMixpanelBinding;

/// <summary>The reporter of platforms that tell of no failures.</summary>
public sealed class MixpanelCrashReporterMockPlatform : AbstractMixpanelCrashReporter
{
    public override void InitializePlatformTracker() =>
        Log.Warning("Mixpanel crash reporter is not supported on the current build target.");
}
