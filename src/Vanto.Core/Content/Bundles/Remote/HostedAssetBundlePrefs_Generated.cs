namespace VantoCore.AssetBundles;

/// <summary>Where hosted bundles come from.</summary>
public sealed class HostedAssetBundlePrefs_Generated : Asset
{
    private static readonly PerRun<HostedAssetBundlePrefs_Generated?> s_Instance = new();

    [Authored] internal string? m_DefaultHost;
    [Authored] internal string? m_HostProviderUrl;

    /// <summary>The settings of this run, or else the packaged ones.</summary>
    /// <exception cref="InvalidOperationException">There are none.</exception>
    public static HostedAssetBundlePrefs_Generated Instance
    {
        get => s_Instance.Value ??= Packaged.Load<HostedAssetBundlePrefs_Generated>(nameof(HostedAssetBundlePrefs_Generated))
            ?? throw new InvalidOperationException("Could not load HostedAssetBundlePrefs_Generated.");
        internal set => s_Instance.Value = value;
    }

    /// <summary>The host for when the configuration service names none.</summary>
    public string DefaultHost => m_DefaultHost ?? "";

    /// <summary>The base address of that service.</summary>
    public string HostProviderUrl => m_HostProviderUrl ?? "";
}
