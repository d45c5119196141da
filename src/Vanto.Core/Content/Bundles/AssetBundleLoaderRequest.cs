namespace VantoCore.AssetBundles;

/// <summary>One hold on a bundle, from its making to its disposal. Routines can yield it.</summary>
public sealed class AssetBundleLoaderRequest : IWaitable, IDisposable
{
    private AssetBundleReference? m_AssetBundleReference;

    /// <summary>Takes the hold, and loads the bundle if need be.</summary>
    public AssetBundleLoaderRequest(string assetBundleName)
    {
        m_AssetBundleReference = AssetBundleReference.FindOrCreateReference(assetBundleName);
        m_AssetBundleReference.Retain();
    }

    /// <summary>The bundle, once it is loaded.</summary>
    public ContentBundle? assetBundle => m_AssetBundleReference?.assetBundle;

    /// <summary>Why the load failed, if it did.</summary>
    public string? error => m_AssetBundleReference?.error;

    /// <summary>Whether the load has ended.</summary>
    public bool isDone => !keepWaiting;

    /// <summary>Whether the load still runs.</summary>
    public bool keepWaiting => m_AssetBundleReference?.keepWaiting ?? false;

    /// <summary>From 0 to 1; -1 after a failure.</summary>
    public float progress => m_AssetBundleReference?.progress ?? 0f;

    bool IWaitable.KeepWaiting => keepWaiting;

    public void Dispose()
    {
        m_AssetBundleReference?.Release();
        m_AssetBundleReference = null;
    }
}
