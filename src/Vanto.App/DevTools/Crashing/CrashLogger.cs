namespace VantoDebug;

/// <summary>Brings the crash tests into the game.</summary>
public static class CrashLogger
{
    /// <summary>The start-up hook.</summary>
    public static void Initialize() => CrashTest.Create();
}
