namespace VantoKinlo.Content;

/// <summary>Marks an authored text that names an asset: by the id that its author gave it, or else by its guid.</summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class AssetGuidAttribute : Attribute;
