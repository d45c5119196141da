using VantoApp.Project;

namespace VantoApp;

/// <summary>Files the shell's messages under a group of their own in the developer console.</summary>
public static class DebugContext
{
    /// <summary>The context to log with.</summary>
    public static object? VantoApp => ProjectServices.LogContext ??= VantoDebug.DevUI.Instance?.AddConsoleMessageGroup("VantoApp", 0);

    /// <summary>The start-up hook, after which content delivery logs under the group too.</summary>
    public static void Init() => _ = VantoApp;
}
