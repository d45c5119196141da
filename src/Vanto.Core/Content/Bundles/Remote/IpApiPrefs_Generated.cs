namespace VantoCore.AssetBundles;

/// <summary>Holds the key of the geolocation service.</summary>
public sealed class IpApiPrefs_Generated : Asset
{
    private static readonly PerRun<IpApiPrefs_Generated?> s_Instance = new();

    [Authored] internal string? m_IpApiKey;

    /// <summary>The settings of this run, or else the packaged ones; null, with a warning, if there are none.</summary>
    public static IpApiPrefs_Generated? Instance
    {
        get
        {
            if ((s_Instance.Value ??= Packaged.Load<IpApiPrefs_Generated>(nameof(IpApiPrefs_Generated))) is { } prefs) return prefs;
            Log.Warning("[IpApi] Could not load IpApiPrefs_Generated, so we will not have an api key for our requests. "
                + "Give one as geolocationKey in services.json.");
            return null;
        }

        internal set => s_Instance.Value = value;
    }

    /// <summary>The key, a secret.</summary>
    public string IpApiKey => m_IpApiKey ?? "";
}
