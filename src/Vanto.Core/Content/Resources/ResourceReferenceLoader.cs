namespace VantoCore.Resources;

/// <summary>Loads assets by guid, from a bundle or from the packaged resources, and hosts the routines that do it.</summary>
public sealed class ResourceReferenceLoader : AppSingleton<ResourceReferenceLoader>
{
    /// <summary>Loads inside the call. An asset in a bundle needs that bundle to be loaded already.</summary>
    public static ResourceReferenceLoaderRequest Load(IResourceReference? resourceReference, Type resourceType) =>
        new(resourceReference, resourceType, async: false);

    /// <inheritdoc cref="Load(IResourceReference?, Type)"/>
    public static ResourceReferenceLoaderRequest Load<T>(IResourceReference? resourceReference) => Load(resourceReference, typeof(T));

    /// <summary>Loads over the next frames, with the asset's bundle if need be.</summary>
    public static ResourceReferenceLoaderRequest LoadAsync(IResourceReference? resourceReference, Type resourceType) =>
        new(resourceReference, resourceType, async: true);

    /// <inheritdoc cref="LoadAsync(IResourceReference?, Type)"/>
    public static ResourceReferenceLoaderRequest LoadAsync<T>(IResourceReference? resourceReference) =>
        LoadAsync(resourceReference, typeof(T));
}
