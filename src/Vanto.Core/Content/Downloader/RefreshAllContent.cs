using VantoApp.Project;
using VantoCore.AssetBundles;

namespace VantoApp.ContentDownloader;

/// <summary>Has the downloader find out which contents are there, once the start is out of the way.</summary>
public static class RefreshAllContent
{
    private const float DelaySeconds = 5f;

    /// <summary>The start-up hook. The downloader is made only when it is needed, so that the first picture does not wait for it.</summary>
    public static void OnRefreshAllContent() => AssetBundleLoader.Instance?.StartRoutine(RefreshLater());

    private static IEnumerator RefreshLater()
    {
        yield return Wait.Seconds(DelaySeconds);
        if (ProjectInfo.Instance is { } project && ContentDownloader.Instance is { } downloader)
            downloader.RequestRefresh(downloader.GetContentDownloadItems(project.ContentInfo));
    }
}
