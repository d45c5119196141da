namespace VantoCore.AssetBundles;

/// <summary>Finds out which of some bundles have yet to be downloaded, one a frame. Routines can yield it.</summary>
public sealed class RefreshAssetBundlesOperation : IWaitable
{
    private readonly List<string> m_AssetBundlesToDownload = [];

    /// <summary>Begins the examination as a routine of the runner.</summary>
    public RefreshAssetBundlesOperation(Component? runner, IEnumerable<string>? assetBundleNames)
    {
        if (!runner.IsAlive()) Fail("runner passed is null.");
        else if (assetBundleNames is null) Fail("assetBundleNames list passed is null.");
        else if (runner.StartRoutine(Refresh([.. assetBundleNames])) is null) Fail("runner passed is not active.");
    }

    /// <summary>How far the operation has come.</summary>
    public enum OperationState { Unknown, Running, Error, Complete }

    /// <summary>How far the operation has come.</summary>
    public OperationState AssetBundleOperationState { get; private set; }

    /// <summary>The bundles that cannot be loaded before they are downloaded.</summary>
    public List<string> AssetBundlesToDownload => m_AssetBundlesToDownload;

    /// <summary>Whether there are any such.</summary>
    public bool HasAssetBundlesToDownload => m_AssetBundlesToDownload.Count > 0;

    /// <summary>Whether any of the bundles lives in the cache once it is downloaded, and so could be removed again.</summary>
    public bool HasRemovableAssetBundles { get; private set; }

    /// <summary>Whether the examination still runs.</summary>
    public bool keepWaiting => AssetBundleOperationState == OperationState.Running;

    bool IWaitable.KeepWaiting => keepWaiting;

    private void Fail(string reason)
    {
        AssetBundleOperationState = OperationState.Error;
        Log.Error($"[RefreshAssetBundlesOperation] Error-> {reason}");
    }

    private IEnumerator Refresh(string[] names)
    {
        AssetBundleOperationState = OperationState.Running;
        foreach (var name in names)
        {
            if (!IsPresent(name)) m_AssetBundlesToDownload.Add(name);
            yield return null;
        }

        AssetBundleOperationState = OperationState.Complete;
    }

    private bool IsPresent(string name)
    {
        var types = AssetBundleMap.Instance.GetSupportedAdaptorTypes(name);
        if (types.Contains(AssetBundleAdaptorType.StreamingAssets)) return true;
        if (!types.Overlaps([AssetBundleAdaptorType.HostedAssetBundle, AssetBundleAdaptorType.CloudContentDelivery])) return false;
        HasRemovableAssetBundles = true;
        return AssetBundleCache.IsAssetBundleCached(name);
    }
}
