/*
 * Waits for two bundle handles in turn, in a routine that the constructor starts through the base
 * class. The task keeps its hold on each handle until disposal. The first error ends the loop and
 * is translated into the task's error results.
 */
using VantoApp.Project;
using VantoCore.AssetBundles;

namespace VantoApp.ContentDownloader;

/// <summary>Brings a content's assets into the cache, and then its scenes.</summary>
public sealed class DownloadYieldInstruction : AbstractDownloaderYieldInstruction
{
    /// <summary>Begins the job.</summary>
    public DownloadYieldInstruction(Component? host, string resourceAssetBundleName, string sceneAssetBundleName) =>
        Start(host, Download([resourceAssetBundleName, sceneAssetBundleName]));

    /// <summary>What an adaptor's error text means, seeing how the connection stands now.</summary>
    public static ContentDownloadError GetContentDownloadErrorFromString(string? errorString)
    {
        if (errorString == LowDiskSpaceAssetBundleAdaptor.LowDiskSpaceError) return ContentDownloadError.RunOutOfDiskSpace;
        // Any error text counts as a lost connection if the connection is down by now; with it up,
        // only the NoInternet text does.
        if (errorString != AssetBundleAdaptorError.NoInternet && AbstractContentDownloader.IsInternetAvailable())
            return ContentDownloadError.UnknownError;
        return AbstractContentDownloader.DownloadViaWiFiOnly ? ContentDownloadError.LostWifi : ContentDownloadError.LostInternet;
    }

    private IEnumerator Download(string[] names)
    {
        // With two steps, a second bundle that is half delivered gives 1/2 + 0.5/2 = 0.75.
        ProgressReport.Count = names.Length;
        foreach (var (index, name) in names.Index())
        {
            Log.Info($"ContentDownloader-> Finding or creating reference to asset bundle: {name}", ProjectServices.LogContext);
            var handle = DownloadAssetBundleReference.FindOrCreateReference(name);
            // Stored before the wait, so that Dispose can give the hold back if it breaks the job
            // off midway.
            if (index == 0) ResourceAssetBundle = handle;
            else SceneAssetBundle = handle;
            (ProgressReport.Index, ProgressReport.Item) = (index, new LoadAssetBundleProgressReportItem(handle));
            yield return handle;

            Log.Info($"ContentDownloader-> Completed finding or creating reference to asset bundle: {name}", ProjectServices.LogContext);
            if (handle.error is not { } error) continue;
            Log.Error(error, ProjectServices.LogContext);
            DownloadError = GetContentDownloadErrorFromString(error);
            DownloadErrorAssetBundleName = handle.assetBundleName;
            DownloadErrorAdaptorType = handle.errorAdaptorType.ToString();
            DownloadErrorMessage = error;
            // If the assets fail, the scenes are not requested.
            break;
        }

        // Reached after a failure too; otherwise Run would overwrite DownloadError with
        // UnknownError.
        Complete();
    }
}
