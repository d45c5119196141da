namespace VantoCore.AssetBundles;

/// <summary>Stands for a system service that fetches bundles on demand. There is none here, so it has failed once it is made.</summary>
public sealed class OnDemandResourcesAdaptor : DeliveryAdaptor
{
    /// <summary>Fails, whatever is asked for.</summary>
    public OnDemandResourcesAdaptor(string assetBundleName, bool downloadOnly, Func<string, string>? getAssetTagFunc)
        : base(AssetBundleAdaptorType.OnDemandResources) => Start(assetBundleName, Load());

    public override void Dispose()
    {
        Log.Info("OnDemandResourcesAdaptor.Dispose()");
        base.Dispose();
    }

    private IEnumerator Load()
    {
        Fail($"OnDemandResources is not available on the current platform: {AppFacts.Platform}");
        yield break;
    }
}
