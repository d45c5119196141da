namespace VantoCore.AssetBundles;

/// <summary>Takes the place of the downloading kinds, which this build does not have: it fails at once, so that nobody waits.</summary>
internal sealed class UnavailableDownloadAdaptor : DeliveryAdaptor
{
    public UnavailableDownloadAdaptor(AssetBundleAdaptorType type, string assetBundleName, Action<IAssetBundleAdaptor>? onComplete = null)
        : base(type) => Start(assetBundleName, Load(onComplete));

    private IEnumerator Load(Action<IAssetBundleAdaptor>? onComplete)
    {
        Fail($"{adaptorType} is not available in this build: {assetBundleName}");
        onComplete?.Invoke(this);
        yield break;
    }
}
