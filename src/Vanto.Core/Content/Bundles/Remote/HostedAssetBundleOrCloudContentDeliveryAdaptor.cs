namespace VantoCore.AssetBundles;

/// <summary>Waits for the download region, and then takes the maker's host where that is known to be allowed, else the cloud.</summary>
public sealed class HostedAssetBundleOrCloudContentDeliveryAdaptor : DownloadingAdaptor
{
    private DownloadingAdaptor? m_Chosen;

    /// <summary>Begins the delivery.</summary>
    /// <param name="assetBundleMetadata">The bundle.</param>
    /// <param name="downloadOnly">Whether it is only brought into the cache.</param>
    /// <param name="onComplete">Gets the chooser when the road that it chose has ended, well or badly.</param>
    public HostedAssetBundleOrCloudContentDeliveryAdaptor(
        AssetBundleMetadata assetBundleMetadata, bool downloadOnly, Action<IAssetBundleAdaptor>? onComplete)
        : base(AssetBundleAdaptorType.Unknown, "[HABorCCD]") =>
        Start(assetBundleMetadata, Choose(assetBundleMetadata, downloadOnly, onComplete));

    public override void Dispose()
    {
        // A bundle that has not been passed on could be unloaded by nobody else.
        m_Chosen?.assetBundle?.Unload();
        m_Chosen?.Dispose();
        m_Chosen = null;
        base.Dispose();
    }

    private IEnumerator Choose(AssetBundleMetadata metadata, bool downloadOnly, Action<IAssetBundleAdaptor>? onComplete)
    {
        var region = DownloadRegionService.Instance.DownloadRegionOperation;
        yield return region;

        var chosen = m_Chosen = region.Result == DownloadRegionOperation.DownloadRegion.NotRestricted
            ? new HostedAssetBundleAdaptor(metadata, downloadOnly)
            : new CloudContentDeliveryAdaptor(metadata, downloadOnly);
        adaptorType = chosen.adaptorType;
        while (!chosen.isDone)
        {
            progress = chosen.progress;
            yield return null;
        }

        m_Chosen = null;
        if (chosen.error is { } reason) Fail(reason);
        else Succeed(chosen.assetBundle);
        onComplete?.Invoke(this);
    }
}
