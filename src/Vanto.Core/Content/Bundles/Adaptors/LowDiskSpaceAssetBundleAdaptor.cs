namespace VantoCore.AssetBundles;

/// <summary>Ends another delivery with <see cref="LowDiskSpaceError"/> as soon as that needs disk space and little is left.</summary>
public sealed class LowDiskSpaceAssetBundleAdaptor : IAssetBundleAdaptor
{
    /// <summary>The error text of a delivery that was given up for lack of space.</summary>
    public const string LowDiskSpaceError = $"{Tag}.LowDiskSpaceError";

    private const string Tag = "VantoCore.AssetBundles.LowDiskSpaceAssetBundleAdaptor";

    private static readonly PerRun<Func<bool>?> s_IsDiskSpaceLow = new();

    private IAssetBundleAdaptor? m_Adaptor;

    /// <summary>Wraps a delivery.</summary>
    public LowDiskSpaceAssetBundleAdaptor(IAssetBundleAdaptor? adaptor)
    {
        m_Adaptor = adaptor;
        if (adaptor is null) Log.Warning($"{Tag}-> adaptor instance passed to constructor is null.");
    }

    /// <summary>The test of the disk. Without one, nothing is ever given up.</summary>
    public static ref Func<bool>? IsDiskSpaceLow => ref s_IsDiskSpaceLow.Value;

    /// <summary>Whether the delivery was given up.</summary>
    public bool isCancelled { get; private set; }

    public ContentBundle? assetBundle => m_Adaptor?.assetBundle;

    public AssetBundleAdaptorType adaptorType => m_Adaptor?.adaptorType ?? AssetBundleAdaptorType.Unknown;

    public string? assetBundleName => m_Adaptor?.assetBundleName;

    public string? error => m_Adaptor is null ? "" : isCancelled ? LowDiskSpaceError : m_Adaptor.error;

    public bool isDone => !keepWaiting;

    /// <summary>Whether the outcome is open. Each reading tests the disk again.</summary>
    public bool keepWaiting
    {
        get
        {
            if (m_Adaptor is { canSkipLowDiskSpaceCheck: false } && IsDiskSpaceLow?.Invoke() is true && !isCancelled) Cancel();
            return !isCancelled && m_Adaptor is { keepWaiting: true };
        }
    }

    public float progress => m_Adaptor?.progress ?? 0f;

    public bool canSkipLowDiskSpaceCheck => m_Adaptor?.canSkipLowDiskSpaceCheck ?? false;

    /// <summary>The start-up hook for after the first scene has loaded.</summary>
    public static void OnRuntimeSetCallback() => Log.Info($"{Tag}-> OnRuntimeSetCallback");

    /// <summary>Gives the delivery up; the inner one runs on until this is disposed.</summary>
    public void Cancel()
    {
        Log.Info($"{Tag}-> Cancel");
        isCancelled = true;
    }

    public void Dispose()
    {
        Log.Info($"{Tag}-> Dispose");
        m_Adaptor?.Dispose();
        m_Adaptor = null;
    }
}
