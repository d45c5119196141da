using VantoCore.AssetBundles;

namespace VantoApp.ContentDownloader;

/// <summary>Finds out whether a content's two bundles are there, and whether they could be removed.</summary>
public sealed class RefreshYieldInstruction : AbstractDownloaderYieldInstruction
{
    /// <summary>Begins the job.</summary>
    public RefreshYieldInstruction(Component? host, string resourceAssetBundleName, string sceneAssetBundleName) =>
        Start(host, Refresh(host, [resourceAssetBundleName, sceneAssetBundleName]));

    private IEnumerator Refresh(Component? host, string[] names)
    {
        var operation = new RefreshAssetBundlesOperation(host, names);
        yield return operation;
        IsRemovable = operation.HasRemovableAssetBundles;
        var hasWorked = operation.AssetBundleOperationState == RefreshAssetBundlesOperation.OperationState.Complete;
        if (hasWorked && !operation.HasAssetBundlesToDownload) DownloadState = ContentDownloadState.Complete;
        Complete();
    }
}
