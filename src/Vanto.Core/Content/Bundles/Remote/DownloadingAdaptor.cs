namespace VantoCore.AssetBundles;

/// <summary>What the deliveries from the web share: the checks of the metadata, and the way through the cache to a loaded bundle.</summary>
public abstract class DownloadingAdaptor : DeliveryAdaptor
{
    private readonly string m_ErrorTag;
    private BundleDownload? m_WebRequest;

    private protected DownloadingAdaptor(AssetBundleAdaptorType type, string errorTag) : base(type) => m_ErrorTag = errorTag;

    /// <summary>Joins the parts that are not empty by single slashes.</summary>
    public static string CombineUrl(params string?[] urlParts) => urlParts.Aggregate("", (url, part) =>
        string.IsNullOrEmpty(part) ? url : url == "" ? part : $"{url.TrimEnd('/')}/{part.TrimStart('/')}");

    public override void Dispose()
    {
        // The download may have opened the bundle since the task last looked, and nobody else could unload it.
        m_WebRequest?.Bundle?.Unload();
        m_WebRequest?.Dispose();
        m_WebRequest = null;
        base.Dispose();
    }

    /// <summary>Runs a task if the metadata names a version of a bundle.</summary>
    private protected void Start(AssetBundleMetadata metadata, IEnumerator task) => StartUnchecked(metadata.Name, Checked(metadata, task));

    private protected IEnumerator Download(string url, AssetBundleMetadata metadata, bool downloadOnly, string failedToClear)
    {
        var logTag = $"[{GetType().Name}]";
        var request = m_WebRequest = new(url, metadata.Name, metadata.Hash, metadata.Crc);
        while (!request.IsDone)
        {
            progress = request.Progress;
            yield return null;
        }

        m_WebRequest = null;
        if (request.Bundle is not { } bundle)
        {
            // A file that was whole enough for the cache, and still does not open.
            var hasArrived = request.Call?.Error is null && AssetBundleCache.IsAssetBundleCached(metadata);
            if (hasArrived) Log.Info($"{logTag} Asset Bundle cannot be loaded.");
            FailWithTag(hasArrived ? "Asset Bundle cannot be loaded" : request.Error);
            yield break;
        }

        if (downloadOnly)
        {
            Log.Info($"{logTag} Bundle loading skipped : {metadata.Name}");
            bundle.Unload();
        }

        if (!BundleCache.ClearOtherVersions(metadata.Name, metadata.Hash))
            Log.Warning($"{logTag} {failedToClear} for asset bundle name = {metadata.Name}, hash = {metadata.Hash}");
        Succeed(downloadOnly ? null : bundle);
    }

    private protected void FailWithTag(string? reason) => Fail($"{m_ErrorTag} {reason}");

    private IEnumerator Checked(AssetBundleMetadata metadata, IEnumerator task)
    {
        if (string.IsNullOrEmpty(metadata.Name) || !metadata.Hash.IsValid)
        {
            FailWithTag(string.IsNullOrEmpty(metadata.Name) ? "Missing asset bundle name" : "Missing asset bundle hash");
            progress = 0f;
            yield break;
        }

        canSkipLowDiskSpaceCheck = AssetBundleCache.IsAssetBundleCached(metadata);
        yield return task;

        // The task has thrown, in one of the host's hooks for instance, and that is in the log.
        if (keepWaiting) FailWithTag("The download broke off");
    }
}
