namespace VantoCore.AssetBundles;

/// <summary>Loads a bundle that came with the game.</summary>
public sealed class StreamingAssetsAdaptor : DeliveryAdaptor
{
    private Loading<ContentBundle>? m_AssetBundleCreateRequest;

    /// <summary>Begins the load; asked only to download, it has nothing to do.</summary>
    public StreamingAssetsAdaptor(string assetBundleName, StreamingAssetsAdaptorOptions options, bool downloadOnly)
        : base(AssetBundleAdaptorType.StreamingAssets)
    {
        if (string.IsNullOrEmpty(options.StreamingAssetsPath)) throw new ArgumentNullException("options.StreamingAssetsPath");
        Start(assetBundleName, Load(options.GetAssetBundlePath(assetBundleName), downloadOnly));
    }

    public override void Dispose()
    {
        // Nobody could ever unload a bundle that arrives after this.
        m_AssetBundleCreateRequest?.Abandon(static bundle => bundle.Unload());
        m_AssetBundleCreateRequest = null;
        base.Dispose();
    }

    private IEnumerator Load(string file, bool downloadOnly)
    {
        if (downloadOnly)
        {
            Log.Info($"[StreamingAssetsAdaptor] Bundle loading skipped : {assetBundleName}");
            Succeed(null);
            yield break;
        }

        Log.Info($"[StreamingAssetsAdaptor] Load asset bundle : {assetBundleName}");
        var request = m_AssetBundleCreateRequest = ContentBundle.OpenAsync(file);
        while (!request.IsDone)
        {
            progress = request.Progress;
            yield return null;
        }

        m_AssetBundleCreateRequest = null;
        if (request.Error is { } cause) Log.Warning(cause);
        if (request.Result is { } bundle) Succeed(bundle);
        else Fail($"Could not load asset bundle from file: {file}");
    }
}
