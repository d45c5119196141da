namespace VantoApp.Project;

/// <summary>What content delivery shares with the shell above it.</summary>
public static class ProjectServices
{
    private const string WiFiOnlyKey = "VantoApp.Project.ProjectNavigator.DownloadViaWiFiOnly";

    private static readonly PerRun<object?> s_LogContext = new();

    /// <summary>The log context of the shell, which sets it at start-up.</summary>
    public static object? LogContext { get => s_LogContext.Value; set => s_LogContext.Value = value; }

    /// <summary>The stored choice that forbids downloads over carrier data; on until it is changed.</summary>
    public static bool DownloadViaWiFiOnly
    {
        get => Preferences.GetInt(WiFiOnlyKey, 1) == 1;
        set => Preferences.SetInt(WiFiOnlyKey, value ? 1 : 0);
    }
}
