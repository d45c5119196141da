namespace VantoCore.AssetBundles;

/// <summary>What all deliveries share: their state, and a task on the <see cref="AssetBundleLoader"/> that leads to an outcome.</summary>
public abstract class DeliveryAdaptor : IAssetBundleAdaptor
{
    private Routine? m_Task;

    private protected DeliveryAdaptor(AssetBundleAdaptorType type) => adaptorType = type;

    public ContentBundle? assetBundle { get; private set; }

    public AssetBundleAdaptorType adaptorType { get; private protected set; }

    public string? assetBundleName { get; private set; }

    public string? error { get; private set; }

    public bool isDone => !keepWaiting;

    public bool keepWaiting { get; private set; }

    public float progress { get; private protected set; }

    public bool canSkipLowDiskSpaceCheck { get; private protected set; } = true;

    public virtual void Dispose()
    {
        m_Task?.Stop();
        m_Task = null;
        assetBundle = null;
        assetBundleName = null;
        error = null;
        keepWaiting = false;
    }

    /// <summary>Runs the task up to its first wait. While the game quits nothing starts, and the adaptor is done with nothing.</summary>
    private protected void Start(string assetBundleName, IEnumerator task)
    {
        if (string.IsNullOrEmpty(assetBundleName)) throw new ArgumentNullException(nameof(assetBundleName));
        StartUnchecked(assetBundleName, task);
    }

    /// <summary>The same for a task that looks at the name itself.</summary>
    private protected void StartUnchecked(string assetBundleName, IEnumerator task)
    {
        if (AssetBundleLoader.Instance is not { } loader) return;
        (this.assetBundleName, keepWaiting) = (assetBundleName, true);
        m_Task = loader.StartRoutine(task);
    }

    private protected void Succeed(ContentBundle? bundle)
    {
        assetBundle = bundle;
        keepWaiting = false;
        progress = 1f;
    }

    private protected void Fail(string reason)
    {
        error = reason;
        keepWaiting = false;
        progress = -1f;
    }
}
