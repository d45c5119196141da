using VantoCore.AssetBundles;

namespace VantoCore.Resources;

/// <summary>The load of one referenced asset, which ends with the asset or an error text and never throws. Routines can yield it.</summary>
public sealed class ResourceReferenceLoaderRequest : IWaitable
{
    private readonly IResourceReferenceAdaptor m_Adaptor;

    /// <summary>Begins the load; a synchronous one has ended when this returns.</summary>
    public ResourceReferenceLoaderRequest(IResourceReference? resourceReference, Type resourceType, bool async)
    {
        try
        {
            ArgumentNullException.ThrowIfNull(resourceType);
            m_Adaptor = Choose(resourceReference, resourceType, async);
        }
        catch (Exception exception)
        {
            m_Adaptor = new ErrorAdaptor($"Could not create adaptor: {exception}");
        }
    }

    /// <summary>The asset, once it is loaded.</summary>
    public Node? asset => m_Adaptor.asset;

    /// <summary>Why the load failed, if it did.</summary>
    public string? error => m_Adaptor.error;

    /// <summary>Whether the load has ended.</summary>
    public bool isDone => !keepWaiting;

    /// <summary>Whether the load still runs.</summary>
    public bool keepWaiting => m_Adaptor.keepWaiting;

    bool IWaitable.KeepWaiting => keepWaiting;

    private static IResourceReferenceAdaptor Choose(IResourceReference? reference, Type type, bool async) => reference.OrNull() switch
    {
        null => new ErrorAdaptor("Invalid resource reference: "),
        { Guid: null or "" } => new ErrorAdaptor("Invalid resource reference: guid = "),
        { AssetBundleName.Length: > 0 } bundled when !AssetBundleOptions.UseAssetDatabaseInEditor =>
            new AssetBundleAdaptor(bundled, type, async),
        { AssetBundleName: null or "", ResourcePath.Length: > 0 } packaged => new ResourcesAdaptor(packaged, type, async),
        var other when AssetBundleOptions.UseAssetDatabaseInEditor => new AssetDatabaseAdaptor(other),
        _ => new ErrorAdaptor("The referenced asset is not in an asset bundle or resources folder."),
    };
}
