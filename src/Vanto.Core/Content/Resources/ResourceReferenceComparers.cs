namespace VantoCore.Resources;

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
