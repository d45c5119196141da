namespace VantoCore.Resources;

/// <summary>Anything that names an asset by its guid.</summary>
public interface IResourceReference
{
    /// <summary>The asset's guid.</summary>
    string? Guid { get; }

    /// <summary>The bundle that holds the asset: empty for none, null for an unknown guid.</summary>
    string? AssetBundleName { get; }

    /// <summary>The asset's path with its extension; null for an unknown guid.</summary>
    string? AssetPath { get; }

    /// <summary>The path among the packaged resources: empty if the asset is none of them, null for an unknown guid.</summary>
    string? ResourcePath { get; }
}
