namespace VantoCore.Resources;

/// <summary>Turns a stored guid into something that can be loaded.</summary>
public static class ResourceReferenceGuidUtil
{
    /// <summary>A new reference to the asset of a guid.</summary>
    public static IResourceReference GetResourceReference(string? guid) => new ResourceReference { Guid = guid };
}
