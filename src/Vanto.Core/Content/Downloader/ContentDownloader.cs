using VantoApp.Content;

namespace VantoApp.ContentDownloader;

/// <summary>The app's downloader, whose tasks work on the real cache and network.</summary>
public sealed class ContentDownloader : AbstractContentDownloader
{
    private static readonly PerRun<ContentDownloader?> s_Instance = new();

    /// <summary>The one downloader; null only while the game quits.</summary>
    public static AbstractContentDownloader? Instance => FindOrMake(s_Instance);

    protected override AbstractDownloaderYieldInstruction CreateRefreshYieldInstruction(
        string resourceAssetBundleName, string sceneAssetBundleName) =>
        new RefreshYieldInstruction(this, resourceAssetBundleName, sceneAssetBundleName);

    protected override AbstractDownloaderYieldInstruction CreateDownloadYieldInstruction(
        string resourceAssetBundleName, string sceneAssetBundleName) =>
        new DownloadYieldInstruction(this, resourceAssetBundleName, sceneAssetBundleName);

    protected override AbstractDownloaderYieldInstruction CreateRemoveYieldInstruction(ContentInfo contentInfo) =>
        new RemoveYieldInstruction(this, contentInfo);
}
