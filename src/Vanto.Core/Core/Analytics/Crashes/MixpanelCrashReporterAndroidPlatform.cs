namespace VantoMixpanelBinding;

/// <summary>The reporter of this build: it hears of exceptions that nobody caught, and of those that were logged.</summary>
public sealed class MixpanelCrashReporterAndroidPlatform : AbstractMixpanelCrashReporter
{
    private static readonly PerRun<MixpanelCrashReporterAndroidPlatform?> s_Listening = new();

    private readonly int m_MainThread = Environment.CurrentManagedThreadId;

    /// <summary>The log outlives runs, so it gets one listener for all of them.</summary>
    static MixpanelCrashReporterAndroidPlatform() => Log.Logged += static (text, stackTrace, type) =>
    {
        if (type == LogType.Exception) s_Listening.Value?.OnExceptionLogged(text, stackTrace);
    };

    public override void InitializePlatformTracker()
    {
        Crashes.Uncaught += OnUncaught;
        s_Listening.Value = this;
    }

    /// <summary>Runs on the thread that failed.</summary>
    internal void OnUncaught(Exception exception)
    {
        try
        {
            TrackCrashEvent(exception.GetType().Name, exception.Message, exception.StackTrace);
        }
        catch (Exception)
        {
            SaveCrashLogForNextLaunch(exception.GetType().Name, exception.Message, exception.StackTrace);
        }
    }

    private void OnExceptionLogged(string text, string stackTrace)
    {
        if (Environment.CurrentManagedThreadId == m_MainThread) TrackUnhandledExceptionEvent(text, nameof(LogType.Exception), stackTrace);
        else GameLoop.Post(() => OnExceptionLogged(text, stackTrace));
    }
}
