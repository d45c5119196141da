using VantoApp.Content;

namespace VantoApp.ContentDownloader;

/// <summary>One content as a downloader sees it. What is asked of it after the downloader has gone does nothing.</summary>
public sealed class ContentDownloadItem(AbstractContentDownloader contentDownloader, ContentInfo? contentInfo) : IDisposable
{
    private bool m_HasRefreshed;

    /// <summary>Hears of a change of an item.</summary>
    public delegate void ContentDownloadItemCallback(ContentDownloadItem item);

    /// <summary>Raised when a refresh has a result, and when that is asked for again.</summary>
    public event ContentDownloadItemCallback? OnRefreshStateChange;

    /// <summary>Raised when state or error change, except by the end of a refresh and by removal.</summary>
    public event ContentDownloadItemCallback? OnDownloadStateChange;

    /// <summary>Raised when a removal begins and when it ends.</summary>
    public event ContentDownloadItemCallback? OnRemovalStateChange;

    /// <summary>The caller's own label for the download.</summary>
    public string? DownloadContext { get; private set; }

    /// <summary>The downloader that owns the item.</summary>
    public AbstractContentDownloader ContentDownloader => contentDownloader;

    /// <summary>The content.</summary>
    public ContentInfo? ContentInfo => contentInfo;

    /// <summary>Where it stands.</summary>
    public ContentDownloadState State { get; internal set; }

    /// <summary>What went wrong, while the state says that something did.</summary>
    public ContentDownloadError Error { get; internal set; }

    /// <summary>Whether the last refresh found bundles that live in the cache.</summary>
    public bool IsRemovable { get; internal set; }

    /// <summary>The refresh under way.</summary>
    public AbstractDownloaderYieldInstruction? RefreshYieldInstruction { get; internal set => Replace(ref field, value); }

    /// <summary>The download under way.</summary>
    public AbstractDownloaderYieldInstruction? DownloadYieldInstruction { get; internal set => Replace(ref field, value); }

    /// <summary>The removal under way.</summary>
    public AbstractDownloaderYieldInstruction? RemoveYieldInstruction { get; internal set => Replace(ref field, value); }

    /// <summary>The item's hold on the content's assets.</summary>
    public DownloadAssetBundleReference? ResourceAssetBundle { get; internal set => DownloadAssetBundleReference.Hold(ref field, value); }

    /// <summary>Its hold on the content's scenes.</summary>
    public DownloadAssetBundleReference? SceneAssetBundle { get; internal set => DownloadAssetBundleReference.Hold(ref field, value); }

    /// <summary>From 0 to 1.</summary>
    public float DownloadProgress => DownloadYieldInstruction switch
    {
        null => State == ContentDownloadState.Complete ? 1f : 0f,

        // Its report is reset a frame before the item is complete.
        { IsDone: true, DownloadError: ContentDownloadError.None } => 1f,
        var task => task.ProgressReport.TotalProgress,
    };

    internal string ResourceBundleName => contentInfo?.ResourceAssetBundleName ?? "";

    internal string SceneBundleName => contentInfo?.SceneAssetBundleName ?? "";

    /// <summary>Asks for the download, under a label.</summary>
    public void RequestDownload(string? downloadContext)
    {
        DownloadContext = downloadContext;
        contentDownloader.OrNull()?.RequestDownload(this);
    }

    /// <inheritdoc cref="AbstractContentDownloader.CancelDownload"/>
    public void CancelDownload(bool forceReset = false) => contentDownloader.OrNull()?.CancelDownload(this, forceReset);

    /// <summary>Asks for a refresh; after the first, its result is only announced again.</summary>
    public void RequestRefresh()
    {
        if (m_HasRefreshed) NotifyRefreshStateChange();
        else contentDownloader.OrNull()?.RequestRefresh(this);
    }

    /// <inheritdoc cref="AbstractContentDownloader.CancelRefresh"/>
    public void CancelRefresh() => contentDownloader.OrNull()?.CancelRefresh(this);

    /// <inheritdoc cref="AbstractContentDownloader.RequestRemoval"/>
    public void RemoveDownload(float delay) => contentDownloader.OrNull()?.RequestRemoval(this, delay);

    /// <summary>Takes and announces a state and an error, unless it has both.</summary>
    public void NotifyDownloadStateChange(ContentDownloadState state, ContentDownloadError error = ContentDownloadError.None)
    {
        if ((state, error) == (State, Error)) return;
        (State, Error) = (state, error);
        Announce("changed", OnDownloadStateChange);
    }

    /// <summary>Announces the result of a refresh.</summary>
    public void NotifyRefreshStateChange()
    {
        m_HasRefreshed = true;
        Announce("Refreshed", OnRefreshStateChange);
    }

    /// <summary>Announces how a removal stands.</summary>
    public void NotifyRemovalStateChange() => Announce("changed during removal", OnRemovalStateChange);

    /// <summary>Lets go of both bundles.</summary>
    public void ReleaseAssetBundles() => (ResourceAssetBundle, SceneAssetBundle) = (null, null);

    /// <summary>Ends refresh and download, and lets go of both bundles.</summary>
    public void Dispose()
    {
        (RefreshYieldInstruction, DownloadYieldInstruction) = (null, null);
        ReleaseAssetBundles();
    }

    private static void Replace(ref AbstractDownloaderYieldInstruction? task, AbstractDownloaderYieldInstruction? next)
    {
        task?.Dispose();
        task = next;
    }

    private void Announce(string what, ContentDownloadItemCallback? listeners)
    {
        Log.Info($"ContentDownloader->State {what} for {contentInfo?.SubmoduleName ?? "Unknown"} : State = {State}, Error = {Error}");
        Guarded.RunEach(listeners, listener => listener(this));
    }
}
