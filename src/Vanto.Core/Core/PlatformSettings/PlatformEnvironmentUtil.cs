namespace VantoPlatform;

/// <summary>The environment of this build, and those that the app knows.</summary>
public static class PlatformEnvironmentUtil
{
    private static readonly PerRun<Func<List<Environment>>?> s_DefineSupportedEnvironments = new();

    /// <summary>The environment of this build. It is chosen when the game is built: writing it does nothing.</summary>
    public static Environment TargetPlatformEnvironment { get => Environment.Production; set { } }

    /// <summary>Lists the environments that the app supports, if it is set.</summary>
    public static ref Func<List<Environment>>? DefineSupportedEnvironments => ref s_DefineSupportedEnvironments.Value;

    /// <summary>Whether that function is set.</summary>
    public static bool HasDefinedSupportedEnvironments => DefineSupportedEnvironments is not null;

    /// <summary>The supported environments: production alone, unless the app says otherwise.</summary>
    public static List<Environment> AllPlatformEnvironments => DefineSupportedEnvironments?.Invoke() ?? [Environment.Production];
}
