using VantoApp.Content;
using VantoApp.Project;
using VantoCore.AssetBundles;
using VantoPlatform;
using State = VantoApp.ContentDownloader.ContentDownloadState;

namespace VantoApp.ContentDownloader;

/// <summary>Refreshes, downloads and removes contents in the background. Downloads go one at a time, and wait for a connection.</summary>
public abstract class AbstractContentDownloader : Component
{
    private const float SecondsBetweenConnectionTests = 0.5f;

    private readonly DownloadQueue<ContentDownloadItem> m_DownloadQueue = new();
    private readonly Dictionary<ContentInfo, ContentDownloadItem> m_DownloadItemsByContentInfo = [];
    private ContentDownloadError m_DownloadError;

    /// <summary>Raised when a download fails or cannot begin: error, message, bundle name, kind of delivery, item.</summary>
    public event Action<ContentDownloadError, string?, string?, string?, ContentDownloadItem?>? OnDownloaderDownloadError;

    /// <summary>Raised when a running download is cancelled.</summary>
    public event Action<ContentDownloadItem>? OnDownloaderDownloadCancel;

    /// <summary>Raised when a download begins.</summary>
    public event Action<ContentDownloadItem>? OnDownloaderDownloadStart;

    /// <summary>Raised when a download has ended, with whether it went well.</summary>
    public event Action<ContentDownloadItem, bool>? OnDownloaderDownloadFinish;

    /// <summary>Raised when one content's refresh has ended.</summary>
    public event Action? OnDownloaderRefreshComplete;

    /// <inheritdoc cref="ProjectServices.DownloadViaWiFiOnly"/>
    public static bool DownloadViaWiFiOnly => ProjectServices.DownloadViaWiFiOnly;

    private static ContentDownloadError NoConnection => DownloadViaWiFiOnly ? ContentDownloadError.NoWifi : ContentDownloadError.NoInternet;

    /// <summary>Whether there is a connection that may be used for downloads.</summary>
    public static bool IsInternetAvailable() => Connectivity.Reachability switch
    {
        Reachability.None => false,
        Reachability.CarrierData => !DownloadViaWiFiOnly,
        _ => true,
    };

    /// <summary>The one item of a content.</summary>
    public ContentDownloadItem GetContentDownloadItem(ContentInfo contentInfo) =>
        m_DownloadItemsByContentInfo[contentInfo] = m_DownloadItemsByContentInfo.GetValueOrDefault(contentInfo) ?? new(this, contentInfo);

    /// <summary>The items of some contents, in their order.</summary>
    public ContentDownloadItem[] GetContentDownloadItems(ContentInfo[] contentInfo) => [.. contentInfo.Select(GetContentDownloadItem)];

    /// <summary>Queues an item whose state is unknown; without a connection it fails at once.</summary>
    public void RequestDownload(ContentDownloadItem item)
    {
        if (item.State != State.Unknown) return;
        if (!IsInternetAvailable())
        {
            item.NotifyDownloadStateChange(State.Error, NoConnection);
            return;
        }

        m_DownloadQueue.AddLast(item);
        item.NotifyDownloadStateChange(State.Queued);
    }

    /// <summary>Takes an item back to the unknown state, from which it can be asked for again; a complete one only by force.</summary>
    public void CancelDownload(ContentDownloadItem item, bool forceReset = false)
    {
        if (item.State == State.Complete && !forceReset) return;
        var wasDownloading = item.State == State.Downloading;
        item.DownloadYieldInstruction = null;
        m_DownloadQueue.Remove(item);
        item.NotifyDownloadStateChange(State.Unknown);
        if (wasDownloading) Guarded.Run(OnDownloaderDownloadCancel, item);
    }

    /// <summary>Finds out, one item after the other, which are in the cache. One that is busy only announces how it stands.</summary>
    public void RequestRefresh(params ContentDownloadItem[] items) => StartRoutine(RefreshEach([.. items]));

    /// <summary>Gives an item's refresh up.</summary>
    public void CancelRefresh(ContentDownloadItem item)
    {
        item.RefreshYieldInstruction = null;
        if (item.State == State.Refreshing) item.State = State.Unknown;
    }

    /// <summary>Clears a complete, removable item from the cache, after some seconds.</summary>
    public void RequestRemoval(ContentDownloadItem item, float delay)
    {
        if (item is not { IsRemovable: true, State: State.Complete, ContentInfo: { } content }) return;
        CancelRefresh(item);
        item.State = State.Removal;
        item.NotifyRemovalStateChange();
        StartRoutine(RemoveContent(item, content, delay));
    }

    /// <summary>The one downloader of a class, made if need be; null only while the game quits.</summary>
    private protected static T? FindOrMake<T>(PerRun<T?> instance) where T : AbstractContentDownloader
    {
        if (instance.Value.IsAlive() || GameLoop.IsQuitting) return instance.Value.OrNull();
        var item = new SceneObject(typeof(T).Name);
        item.KeepAcrossScenes();
        return instance.Value = item.Add<T>();
    }

    /// <summary>Begins to find out whether two bundles are in the cache.</summary>
    protected abstract AbstractDownloaderYieldInstruction CreateRefreshYieldInstruction(
        string resourceAssetBundleName, string sceneAssetBundleName);

    /// <summary>Begins to download two bundles.</summary>
    protected abstract AbstractDownloaderYieldInstruction CreateDownloadYieldInstruction(
        string resourceAssetBundleName, string sceneAssetBundleName);

    /// <summary>Begins to clear a content's bundles from the cache.</summary>
    protected abstract AbstractDownloaderYieldInstruction CreateRemoveYieldInstruction(ContentInfo contentInfo);

    /// <summary>Not left to the first frame: a handle made before then would load its bundle.</summary>
    protected override void OnCreated() => DownloadAssetBundleReference.CreateAdaptor =
        static name => AssetBundleMap.Instance.CreateAdaptor(name, downloadOnly: true, PlatformUtil.AppendVersion);

    protected override void OnFirstFrame() => StartRoutine(DownloadLoop());

    protected override void OnDestroyed()
    {
        foreach (var item in m_DownloadItemsByContentInfo.Values) item.Dispose();
    }

    private static void Announce(ContentDownloadItem[] items, State state, ContentDownloadError error = ContentDownloadError.None)
    {
        foreach (var item in items) item.NotifyDownloadStateChange(state, error);
    }

    private IEnumerator DownloadLoop()
    {
        while (true)
        {
            while (m_DownloadQueue.IsEmpty()) yield return null;
            m_DownloadError = ContentDownloadError.None;
            yield return WaitForInternetConnection(SecondsBetweenConnectionTests);
            while (m_DownloadQueue.RemoveFirst() is { } item)
            {
                m_DownloadError = ContentDownloadError.None;
                yield return DownloadContent(item);
                yield return FollowUp(item);
            }

            yield return null;
        }
    }

    private IEnumerator FollowUp(ContentDownloadItem item)
    {
        // A listener may have cancelled the item when it heard of the error.
        if (m_DownloadError is ContentDownloadError.LostInternet or ContentDownloadError.LostWifi && item.State == State.Error)
        {
            m_DownloadQueue.AddFirst(item);
            item.NotifyDownloadStateChange(State.Queued);

            // A download that fails at once, over a connection that seems fine, must not hold the frame for ever.
            yield return null;
            yield return WaitForInternetConnection(SecondsBetweenConnectionTests);
        }
        else if (m_DownloadError == ContentDownloadError.RunOutOfDiskSpace)
        {
            var waiting = m_DownloadQueue.ToArray();
            m_DownloadQueue.Clear();
            Announce(waiting, State.Error, m_DownloadError);
        }
    }

    private IEnumerator WaitForInternetConnection(float delay)
    {
        while (!m_DownloadQueue.IsEmpty() && !new InternetReachabilityYieldInstruction(this).IsInternetReachable)
        {
            if (m_DownloadError == ContentDownloadError.None)
            {
                m_DownloadError = NoConnection;
                Announce(m_DownloadQueue.ToArray(), State.Error, m_DownloadError);
                Announce(m_DownloadQueue.ToArray(), State.Queued);
                ReportError("Internet is not reachable.", "", "", m_DownloadQueue.GetFirst());
            }

            yield return Wait.Seconds(delay);
        }
    }

    private IEnumerator DownloadContent(ContentDownloadItem item)
    {
        Guarded.Run(OnDownloaderDownloadStart, item);
        item.DownloadYieldInstruction = null;
        using var task = item.DownloadYieldInstruction = CreateDownloadYieldInstruction(item.ResourceBundleName, item.SceneBundleName);
        item.NotifyDownloadStateChange(State.Downloading);
        yield return task;

        var isSuccess = task is { IsDisposed: false, DownloadError: ContentDownloadError.None };
        if (isSuccess && task is { ResourceAssetBundle: { } resources, SceneAssetBundle: { } scenes })
            (item.ResourceAssetBundle, item.SceneAssetBundle) = (resources, scenes);

        if (!task.IsDisposed)
        {
            item.DownloadYieldInstruction = null;
            m_DownloadError = task.DownloadError;
            item.NotifyDownloadStateChange(isSuccess ? State.Complete : State.Error, m_DownloadError);
            if (!isSuccess) ReportError(task.DownloadErrorMessage, task.DownloadErrorAssetBundleName, task.DownloadErrorAdaptorType, item);
        }

        Guarded.RunEach(OnDownloaderDownloadFinish, listener => listener(item, isSuccess));
    }

    private void ReportError(string? message, string? bundleName, string? adaptorType, ContentDownloadItem? item) =>
        Guarded.RunEach(OnDownloaderDownloadError, listener => listener(m_DownloadError, message, bundleName, adaptorType, item));

    private IEnumerator RefreshEach(ContentDownloadItem[] items)
    {
        foreach (var item in items)
        {
            if (item.State is State.Unknown or State.Complete) yield return RefreshContent(item);
            else item.NotifyRefreshStateChange();
        }
    }

    private IEnumerator RefreshContent(ContentDownloadItem item)
    {
        var task = item.RefreshYieldInstruction = CreateRefreshYieldInstruction(item.ResourceBundleName, item.SceneBundleName);
        item.NotifyDownloadStateChange(State.Refreshing);
        yield return task;

        if (!task.IsDisposed)
        {
            item.State = task.DownloadState;
            item.IsRemovable = task.IsRemovable;
            item.Error = ContentDownloadError.None;
            if (item.State == State.Complete)
            {
                item.ResourceAssetBundle ??= DownloadAssetBundleReference.FindOrCreateReference(item.ResourceBundleName);
                item.SceneAssetBundle ??= DownloadAssetBundleReference.FindOrCreateReference(item.SceneBundleName);
            }
            else
            {
                item.ReleaseAssetBundles();
            }

            item.RefreshYieldInstruction = null;
            item.NotifyRefreshStateChange();
        }

        Guarded.Run(OnDownloaderRefreshComplete);
    }

    private IEnumerator RemoveContent(ContentDownloadItem item, ContentInfo content, float delay)
    {
        yield return Wait.Seconds(delay);
        var task = item.RemoveYieldInstruction = CreateRemoveYieldInstruction(content);
        yield return task;
        if (task.IsDisposed) yield break;

        item.ReleaseAssetBundles();
        item.RemoveYieldInstruction = null;
        item.State = State.Unknown;
        item.NotifyRemovalStateChange();
    }
}
