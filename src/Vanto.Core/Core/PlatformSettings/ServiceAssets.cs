using VantoCore.AssetBundles;
using VantoMixpanelBinding;

namespace VantoPlatform;

/// <summary>Puts what the <see cref="ServiceSettings"/> say into the settings assets that the services read.</summary>
public static class ServiceAssets
{
    /// <summary>The start-up hook. A service about which the settings say nothing keeps what was packaged, which here is nothing.</summary>
    public static void Fill()
    {
        var settings = ServiceSettings.Current;
        if (settings.BundleHost != "" || settings.BundleHostProvider != "")
        {
            HostedAssetBundlePrefs_Generated.Instance =
                new() { m_DefaultHost = settings.BundleHost, m_HostProviderUrl = settings.BundleHostProvider };
        }

        if (settings.GeolocationKey != "") IpApiPrefs_Generated.Instance = new() { m_IpApiKey = settings.GeolocationKey };

        if (settings.CloudProject != "" && Setting<CloudContentDeliveryOptions>() is { } cloud)
            (cloud.m_ProjectId, cloud.m_BucketId) = (settings.CloudProject, settings.CloudBucket);

        if (settings.AnalyticsMode == "") return;
        if (!Enum.TryParse<AnalyticsMode>(settings.AnalyticsMode, ignoreCase: true, out var mode) || !Enum.IsDefined(mode))
            Log.Warning($"The analytics mode is none of {string.Join(", ", Enum.GetNames<AnalyticsMode>())}; nothing is tracked.");
        else if (Setting<MixpanelAnalyticsOptions>() is { } analytics) analytics.m_Mode = mode;
    }

    private static T? Setting<T>() where T : Component => PlatformSettingsMultiplexer.Instance?.GetTemplate()?.Object.GetOrAdd<T>();
}
