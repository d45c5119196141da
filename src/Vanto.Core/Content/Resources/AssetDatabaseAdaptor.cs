namespace VantoCore.Resources;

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
