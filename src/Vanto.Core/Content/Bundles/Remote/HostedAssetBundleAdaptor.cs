namespace VantoCore.AssetBundles;

/// <summary>Downloads a bundle from the maker's own host: the one that the configuration service names, or else the default one.</summary>
public sealed class HostedAssetBundleAdaptor : DownloadingAdaptor
{
    private static readonly PerRun<HostedAssetBundleHostProvider?> s_HostProvider = new();

    /// <summary>Begins the delivery; with <paramref name="downloadOnly"/> it ends in the cache.</summary>
    public HostedAssetBundleAdaptor(AssetBundleMetadata assetBundleMetadata, bool downloadOnly)
        : base(AssetBundleAdaptorType.HostedAssetBundle, "[HAB]") => Start(assetBundleMetadata, Load(assetBundleMetadata, downloadOnly));

    /// <summary>The one question for the host that all loads share, asked anew once its answer has expired.</summary>
    /// <exception cref="InvalidOperationException">There are no settings for hosted bundles.</exception>
    public static HostedAssetBundleHostProvider GetHostProvider(Component runner)
    {
        if (s_HostProvider.Value is { HasExpiredData: false } shared) return shared;
        var url = HostedAssetBundleHostProvider.GetRequestUrl(HostedAssetBundlePrefs_Generated.Instance.HostProviderUrl);
        return s_HostProvider.Value = new(runner, url);
    }

    private IEnumerator Load(AssetBundleMetadata metadata, bool downloadOnly)
    {
        HostedAssetBundleHostProvider provider;
        try
        {
            provider = GetHostProvider(AssetBundleLoader.Instance!);
        }
        catch (InvalidOperationException exception)
        {
            FailWithTag(exception.Message);
            yield break;
        }

        yield return provider;
        var host = provider is { State: HostProviderState.Complete, HostName.Length: > 0 }
            ? provider.HostName
            : HostedAssetBundlePrefs_Generated.Instance.DefaultHost;
        var url = CombineUrl(host, metadata.Path, metadata.Name);
        Log.Info($"[HostedAssetBundleAdaptor] {WebExcerpt.ForLog(url)}");
        yield return Download(url, metadata, downloadOnly, "Failed to clear cash");
    }
}
