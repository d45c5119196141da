using VantoApp.Project;

namespace VantoApp.ContentDownloader;

/// <summary>One job on one content, which runs as a routine of its host from its making. Its results outlast its disposal.</summary>
public abstract class AbstractDownloaderYieldInstruction : IWaitable, IDisposable
{
    private Routine? m_Routine;

    /// <summary>What a refresh has found.</summary>
    public ContentDownloadState DownloadState { get; protected set; }

    /// <summary>Why the job failed, if it did.</summary>
    public ContentDownloadError DownloadError { get; protected set; }

    /// <summary>The error text of the bundle that failed.</summary>
    public string? DownloadErrorMessage { get; protected set; }

    /// <summary>The name of that bundle.</summary>
    public string? DownloadErrorAssetBundleName { get; protected set; }

    /// <summary>The name of the way of delivery that failed.</summary>
    public string? DownloadErrorAdaptorType { get; protected set; }

    /// <summary>Whether the job has ended.</summary>
    public bool IsDone { get; private set; }

    /// <summary>Whether the task was disposed.</summary>
    public bool IsDisposed { get; private set; }

    /// <summary>Whether a refresh has found bundles that live in the cache.</summary>
    public bool IsRemovable { get; protected set; }

    /// <summary>The task's hold on the content's assets; setting it takes the new hold and gives the old one back.</summary>
    public DownloadAssetBundleReference? ResourceAssetBundle { get; set => DownloadAssetBundleReference.Hold(ref field, value); }

    /// <summary>The same for the content's scenes.</summary>
    public DownloadAssetBundleReference? SceneAssetBundle { get; set => DownloadAssetBundleReference.Hold(ref field, value); }

    /// <summary>How far the job has come.</summary>
    public ProgressReport ProgressReport { get; set; } = new();

    public bool KeepWaiting => !IsDone;

    /// <summary>Breaks the job off if it still runs, and lets go of its bundles.</summary>
    public virtual void Dispose()
    {
        if (!IsDone)
        {
            (DownloadState, DownloadError) = (ContentDownloadState.Unknown, ContentDownloadError.None);
            m_Routine?.Stop();
            Complete();
        }

        (ResourceAssetBundle, SceneAssetBundle) = (null, null);
        IsDisposed = true;
    }

    /// <summary>Ends the job with the results that it has.</summary>
    public virtual void Complete()
    {
        ProgressReport.Reset();
        IsDone = true;
    }

    /// <summary>Runs the job up to its first wait; without a host it is done at once, with an error in the log.</summary>
    protected void Start(Component? host, IEnumerator job)
    {
        if (host.IsAlive())
        {
            m_Routine = host.StartRoutine(Run(job));
            return;
        }

        IsDone = true;
        Log.Error($"ContentDownloader-{GetType().Name}: the host component reference passed is null.", ProjectServices.LogContext);
    }

    private IEnumerator Run(IEnumerator job)
    {
        yield return job;
        if (IsDone) yield break;

        // The job has thrown, which is in the log. The whole queue waits for this task.
        DownloadError = ContentDownloadError.UnknownError;
        Complete();
    }
}
