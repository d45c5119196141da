namespace VantoCore.Resources;

/// <summary>The outcome of a load, and the routine that leads to it.</summary>
public abstract class ResourceReferenceAdaptor : IResourceReferenceAdaptor
{
    private protected ResourceReferenceAdaptor() { }

    public Node? asset { get; private protected set; }

    public string? error { get; private protected set; }

    public bool isDone => !keepWaiting;

    public bool keepWaiting { get; private protected set; }

    bool IWaitable.KeepWaiting => keepWaiting;

    /// <summary>Checks one of a reference's texts, which an adaptor cannot do without.</summary>
    private protected static string Required(IResourceReference resourceReference, string property, Func<IResourceReference, string?> read)
    {
        ArgumentNullException.ThrowIfNull(resourceReference);
        return read(resourceReference) is { Length: > 0 } text
            ? text
            : throw new ArgumentException($"resourceReference.{property} cannot be null.");
    }

    /// <summary>Runs the load up to its first wait. While the game quits nothing starts, and the adaptor is done with nothing.</summary>
    private protected void Start(IEnumerator load) => ResourceReferenceLoader.Instance?.StartRoutine(Awaiting(load));

    private IEnumerator Awaiting(IEnumerator load)
    {
        keepWaiting = true;
        yield return load;
        keepWaiting = false;
    }
}

/// <summary>Fetches an asset from the packaged resources.</summary>
public sealed class ResourcesAdaptor : ResourceReferenceAdaptor
{
    /// <summary>Begins the load.</summary>
    public ResourcesAdaptor(IResourceReference resourceReference, Type resourceType, bool async) =>
        Start(Load(Required(resourceReference, "ResourcePath", reference => reference.ResourcePath), resourceType, async));

    private IEnumerator Load(string path, Type type, bool async)
    {
        var loading = async ? Packaged.LoadAsync(path, type) : null;
        if (loading is not null) yield return loading;

        asset = loading is null ? Packaged.Load(path, type) : loading.Result;
        if (asset is null) error = $"Could not load asset from resources: resource path = {path}, resource type = {type.FullName}";
    }
}

/// <summary>Stands for an editor's project files, which the game does not have: it always fails.</summary>
public sealed class AssetDatabaseAdaptor : ResourceReferenceAdaptor
{
    /// <summary>Fails at once.</summary>
    public AssetDatabaseAdaptor(IResourceReference resourceReference)
    {
        Required(resourceReference, "Guid", reference => reference.Guid);
        error = $"Could not load asset from asset database: asset path = {resourceReference.AssetPath}";
    }
}

/// <summary>A load that failed before it began.</summary>
public sealed class ErrorAdaptor : ResourceReferenceAdaptor
{
    /// <summary>Carries the reason.</summary>
    public ErrorAdaptor(string error) => this.error = error;
}
