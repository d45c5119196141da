namespace VantoCore.Resources;

/// <summary>Turns a stored guid into something that can be loaded.</summary>
public static class ResourceReferenceGuidUtil
{
    /// <summary>A new reference to the asset of a guid.</summary>
    public static IResourceReference GetResourceReference(string? guid) => new ResourceReference { Guid = guid };
}

/// <summary>Counts references with the same guid as equal.</summary>
public sealed class ResourceReferenceComparer : IEqualityComparer<ResourceReference>
{
    public bool Equals(ResourceReference? x, ResourceReference? y) => x?.Guid == y?.Guid;

    public int GetHashCode(ResourceReference reference) => reference.Guid?.GetHashCode() ?? 0;
}

/// <summary>Counts references of any class with the same guid as equal.</summary>
public sealed class ResourceReferenceInterfaceComparer : IEqualityComparer<IResourceReference>
{
    public bool Equals(IResourceReference? x, IResourceReference? y) => x?.Guid == y?.Guid;

    public int GetHashCode(IResourceReference reference) => reference.Guid?.GetHashCode() ?? 0;
}

/// <summary>Tells authors that a text field holds the guid of an asset.</summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class ResourceReferenceGuidAttribute(Type type, bool useCustomDrawer) : Attribute
{
    /// <summary>The type of asset that the guid must name.</summary>
    public Type Type => type;

    /// <summary>Whether an authoring tool shows the field in a way of its own.</summary>
    public bool UseCustomDrawer => useCustomDrawer;
}

/// <summary>Tells authors what a resource reference must name.</summary>
[AttributeUsage(AttributeTargets.All)]
public sealed class ResourceReferenceTypeAttribute(Type type) : Attribute
{
    /// <summary>The type of asset that the reference must name.</summary>
    public Type Type => type;
}
