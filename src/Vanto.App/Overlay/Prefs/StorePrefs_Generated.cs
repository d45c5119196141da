namespace VantoStore;

/// <summary>The overlay's settings that a build decides, rather than an author.</summary>
public sealed class StorePrefs_Generated : Asset
{
    internal const string ResourcePath = "VantoStore/StorePrefs_Generated";

    private static readonly PerRun<StorePrefs_Generated?> s_Instance = new();

    [Authored] internal StoreEnvironment m_Environment;

    /// <summary>The settings of this build.</summary>
    /// <exception cref="InvalidOperationException">The content has none.</exception>
    public static StorePrefs_Generated Instance => s_Instance.Value = s_Instance.Value.OrNull()
        ?? Packaged.Load<StorePrefs_Generated>(ResourcePath)
        ?? throw new InvalidOperationException("Could not load StorePrefs_Generated.asset");

    /// <summary>The servers that the build was made for; setting it changes nothing.</summary>
    public StoreEnvironment Environment { get => m_Environment; set { } }
}
