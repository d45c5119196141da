namespace VantoCore.AssetBundles;

/// <summary>The one shared handle of a bundle, which unloads it when the last holder lets go. Routines can yield it.</summary>
/// <remarks>A look-up holds the reference until the next frame: whoever wants to keep it calls <see cref="Retain"/> before then.</remarks>
/// <typeparam name="T">The kind of handle; each kind has a registry and a hook of its own.</typeparam>
public abstract class BundleHandle<T> : IWaitable where T : BundleHandle<T>
{
    private const int Disposed = -1;

    private static readonly PerRun<Dictionary<string, T>> s_References = new(() => []);
    private static readonly PerRun<Func<string, IAssetBundleAdaptor?>?> s_CreateAdaptor = new();

    private Routine? m_LoadTask;
    private int m_ReferenceCount;

    private protected BundleHandle() { }

    /// <summary>All references by bundle name.</summary>
    public static IReadOnlyDictionary<string, T> References => s_References.Value;

    /// <summary>Makes the adaptor for a bundle name in place of the <see cref="AssetBundleMap"/>, if it is set.</summary>
    public static ref Func<string, IAssetBundleAdaptor?>? CreateAdaptor => ref s_CreateAdaptor.Value;

    /// <summary>The delivery, unless it has failed.</summary>
    public IAssetBundleAdaptor? adaptor { get; private set; }

    /// <summary>The bundle, while it is loaded.</summary>
    public ContentBundle? assetBundle { get; private set; }

    /// <summary>The bundle's name, until the reference is disposed.</summary>
    public string? assetBundleName { get; private set; }

    /// <summary>Why the load failed, if it did.</summary>
    public string? error { get; private set; }

    /// <summary>The way of delivery that failed, if one did.</summary>
    public AssetBundleAdaptorType errorAdaptorType { get; private set; }

    /// <summary>Whether the load has ended.</summary>
    public bool isDone => !keepWaiting;

    /// <summary>Whether the load still runs.</summary>
    public bool keepWaiting { get; private set; }

    /// <summary>From 0 to 1; -1 after a failure.</summary>
    public float progress { get; private set; }

    bool IWaitable.KeepWaiting => keepWaiting;

    /// <summary>The reference of a bundle, if there is one.</summary>
    public static T? FindReference(string assetBundleName)
    {
        if (string.IsNullOrEmpty(assetBundleName)) throw new ArgumentNullException(nameof(assetBundleName));
        var reference = References.GetValueOrDefault(assetBundleName);
        reference?.HoldForOneFrame();
        return reference;
    }

    /// <summary>Takes a hold. A disposed reference stays so.</summary>
    public void Retain()
    {
        if (m_ReferenceCount != Disposed) m_ReferenceCount++;
    }

    /// <summary>Gives a hold back. The last one unloads the bundle; what was taken from that stays whole.</summary>
    public void Release()
    {
        if (m_ReferenceCount > 0) m_ReferenceCount--;
        if (m_ReferenceCount != 0) return;
        m_ReferenceCount = Disposed;

        Log.Warning($"{typeof(T).Name}.Dispose(): {assetBundleName}");
        if (assetBundleName is not null && References.GetValueOrDefault(assetBundleName) == this)
            s_References.Value.Remove(assetBundleName);
        m_LoadTask?.Stop();

        // The adaptor may have the bundle a frame before the load task takes it.
        (assetBundle ?? adaptor?.assetBundle)?.Unload();
        adaptor?.Dispose();
        assetBundleName = null;
        m_LoadTask = null;
        assetBundle = null;
        adaptor = null;
        error = null;
        keepWaiting = false;
    }

    /// <summary>Moves the hold of a field from the reference that it has to another.</summary>
    internal static void Hold(ref T? held, T? next)
    {
        next?.Retain();
        held?.Release();
        held = next;
    }

    /// <summary>Makes a new reference the one of its bundle, and begins the load. While the game quits it stays inert.</summary>
    private protected static T Register(string name, T reference)
    {
        if (AssetBundleLoader.Instance is { } loader)
        {
            (reference.assetBundleName, reference.keepWaiting) = (name, true);
            reference.HoldForOneFrame();
            reference.m_LoadTask = loader.StartRoutine(reference.Load(name));
        }

        s_References.Value[name] = reference;
        reference.HoldForOneFrame();
        return reference;
    }

    private protected virtual void OnFailed() { }

    private static IAssetBundleAdaptor? AdaptorFor(string name)
    {
        try
        {
            return CreateAdaptor is { } create ? create(name) : AssetBundleMap.Instance.CreateAdaptor(name, downloadOnly: false, null);
        }
        catch (Exception exception)
        {
            Log.Exception(exception);
            return null;
        }
    }

    private void HoldForOneFrame()
    {
        Retain();
        AssetBundleLoader.Instance?.StartRoutine(Autorelease());
    }

    private IEnumerator Autorelease()
    {
        yield return null;
        Release();
    }

    private IEnumerator Load(string name)
    {
        Retain();
        var delivery = adaptor = AdaptorFor(name);
        while (delivery is { isDone: false })
        {
            progress = delivery.progress;
            yield return null;
        }

        if (delivery is null) (error, progress) = ($"Could not create adaptor for asset bundle: {name}", -1f);
        else if (string.IsNullOrEmpty(delivery.error)) (assetBundle, progress) = (delivery.assetBundle, 1f);
        else
        {
            error = delivery.error;
            errorAdaptorType = delivery.adaptorType;
            progress = -1f;
            adaptor = null;
            delivery.assetBundle?.Unload();
            delivery.Dispose();
        }

        keepWaiting = false;
        if (error is not null) OnFailed();
        Release();
    }
}
