using VantoCore.Resources;

namespace VantoLocalization;

/// <summary>The load of a localized asset, which a routine can wait for. It never throws: a failure is in its error.</summary>
/// <typeparam name="T">The type of the asset.</typeparam>
public class LocalizedResourceReferenceLoaderRequest<T> : IWaitable where T : Node
{
    private readonly ResourceReferenceLoaderRequest m_Request;

    /// <summary>Begins the load; one that is not <paramref name="async"/> is done when this returns.</summary>
    public LocalizedResourceReferenceLoaderRequest(IResourceReference? resourceReference, bool async) =>
        m_Request = new(resourceReference, typeof(T), async);

    /// <summary>The asset, once it is there.</summary>
    public T? asset => m_Request.asset as T;

    /// <summary>Why there is no asset, if the load has failed.</summary>
    public string? error => m_Request.error is [_, ..] text ? text : null;

    /// <summary>Whether the load has ended.</summary>
    public bool isDone => !keepWaiting;

    /// <summary>Whether the load still runs.</summary>
    public virtual bool keepWaiting => m_Request.keepWaiting;

    bool IWaitable.KeepWaiting => keepWaiting;
}
