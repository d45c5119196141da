namespace VantoCore.AssetBundles;

/// <summary>Downloads a bundle from the product's bucket in the cloud.</summary>
public sealed class CloudContentDeliveryAdaptor : DownloadingAdaptor
{
    /// <summary>Begins the delivery; with <paramref name="downloadOnly"/> it ends in the cache.</summary>
    public CloudContentDeliveryAdaptor(AssetBundleMetadata assetBundleMetadata, bool downloadOnly)
        : base(AssetBundleAdaptorType.CloudContentDelivery, "[CCD]") => Start(assetBundleMetadata, Load(assetBundleMetadata, downloadOnly));

    /// <summary>Without ids the address has no host, so that only the cache can serve it.</summary>
    private IEnumerator Load(AssetBundleMetadata metadata, bool downloadOnly)
    {
        var options = CloudContentDeliveryOptionsUtil.GetCurrentOptions();
        var bucket = CloudContentDeliveryHostProvider.GetRequestUrl(options?.ProjectId, options?.BucketId);
        var url = CombineUrl(bucket, metadata.Path, metadata.Name);
        Log.Info($"[CloudContentDelivery] {url}");
        yield return Download(url, metadata, downloadOnly, "Failed to clear cache");
    }
}
