/*
 * Loads by path on a routine that the base class starts from within the constructor, and ends with
 * either the asset or an error text.
 */
namespace VantoCore.Resources;

/// <summary>Fetches an asset from the packaged resources.</summary>
public sealed class ResourcesAdaptor : ResourceReferenceAdaptor
{
    /// <summary>Begins the load.</summary>
    public ResourcesAdaptor(IResourceReference resourceReference, Type resourceType, bool async) =>
        Start(Load(Required(resourceReference, "ResourcePath", reference => reference.ResourcePath), resourceType, async));

    private IEnumerator Load(string path, Type type, bool async)
    {
        var loading = async ? Packaged.LoadAsync(path, type) : null;
        // A synchronous load never yields here, so it runs through to its result in one go.
        if (loading is not null) yield return loading;

        asset = loading is null ? Packaged.Load(path, type) : loading.Result;
        if (asset is null) error = $"Could not load asset from resources: resource path = {path}, resource type = {type.FullName}";
    }
}
