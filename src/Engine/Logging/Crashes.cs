namespace Engine;

/// <summary>Tells of exceptions that nobody caught, for a crash reporter's last words.</summary>
public static class Crashes
{
    private static readonly PerRun<Action<Exception>?> s_Uncaught = new();

    static Crashes() => AppDomain.CurrentDomain.UnhandledException += static (_, notice) =>
    {
        if (notice.ExceptionObject is Exception exception) Guarded.Run(s_Uncaught.Value, exception);
    };

    /// <summary>Raised on the thread that failed, whichever that is; the process ends when the listeners have run.</summary>
    public static event Action<Exception>? Uncaught
    {
        add => s_Uncaught.Value += value;
        remove => s_Uncaught.Value -= value;
    }
}
