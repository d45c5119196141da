namespace VantoCore.Resources;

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
