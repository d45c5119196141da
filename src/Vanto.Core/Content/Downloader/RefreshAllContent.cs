using VantoApp.Project;

namespace VantoApp.ContentDownloader;

/// <summary>Has the downloader find out which contents are there, once the start is out of the way.</summary>
public static class RefreshAllContent
{
    private const float DelaySeconds = 5f;

    /// <summary>The start-up hook, which makes the downloader.</summary>
    public static void OnRefreshAllContent()
    {
        if (ContentDownloader.Instance is { } downloader) downloader.StartRoutine(RefreshLater(downloader));
    }

    private static IEnumerator RefreshLater(AbstractContentDownloader downloader)
    {
        yield return Wait.Seconds(DelaySeconds);
        if (ProjectInfo.Instance is { } project) downloader.RequestRefresh(downloader.GetContentDownloadItems(project.ContentInfo));
    }
}
