using VantoCore.AssetBundles;

namespace VantoApp.ContentDownloader;

/// <summary>The downloader's own handle of a bundle, which it has brought into the cache and not loaded.</summary>
public sealed class DownloadAssetBundleReference : BundleHandle<DownloadAssetBundleReference>
{
    private DownloadAssetBundleReference() { }

    /// <summary>The handle of a bundle; a new one begins the delivery, also in place of one that has failed.</summary>
    public static DownloadAssetBundleReference FindOrCreateReference(string assetBundleName) =>
        FindReference(assetBundleName) is { error: null } known ? known : Register(assetBundleName, new());

    private protected override void OnFailed() => Log.Error($"[DownloadAssetBundleReference] {error}");
}
