namespace VantoCore.AssetBundles;

/// <summary>One delivery of one bundle, which begins when it is made. Disposing it ends the wait, and never unloads the bundle.</summary>
public interface IAssetBundleAdaptor : IWaitable, IDisposable
{
    /// <summary>The loaded bundle, which belongs to whoever takes it; none for a mere download.</summary>
    ContentBundle? assetBundle { get; }

    /// <summary>The way of delivery.</summary>
    AssetBundleAdaptorType adaptorType { get; }

    /// <summary>The bundle's name.</summary>
    string? assetBundleName { get; }

    /// <summary>Why the delivery failed; null or empty while it has not.</summary>
    string? error { get; }

    /// <summary>Whether the outcome is known.</summary>
    bool isDone { get; }

    /// <summary>Whether the outcome is open.</summary>
    bool keepWaiting { get; }

    /// <summary>From 0 to 1; -1 after most failures.</summary>
    float progress { get; }

    /// <summary>Whether the delivery needs no new disk space.</summary>
    bool canSkipLowDiskSpaceCheck { get; }

    bool IWaitable.KeepWaiting => keepWaiting;
}
