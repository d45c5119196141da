using VantoDebug;

namespace VantoMoments;

/// <summary>Files the moments' messages under a group of their own in the developer console.</summary>
public static class DebugContext
{
    private static readonly PerRun<object> s_Moments = new(() => DevUI.Instance.AddConsoleMessageGroup("Moments", 0));

    /// <summary>The context to log with.</summary>
    public static object Moments => s_Moments.Value;

    /// <summary>The start-up hook, so that the group is there from the start.</summary>
    public static void Init() => _ = Moments;

    internal static void LogFailure(string message, Exception failure)
    {
        Log.Error(message, Moments);
        Log.Exception(failure, Moments);
    }
}
