namespace VantoCore.Resources;

/// <summary>Where one asset is to be found.</summary>
public struct ResourceMapValue
{
    /// <summary>The asset's path, with its extension.</summary>
    [Authored] public string? AssetPath;

    /// <summary>The asset's guid.</summary>
    [Authored] public string? Guid;

    /// <summary>The bundle that holds the asset; empty for none.</summary>
    [Authored] public string? AssetBundleName;

    /// <summary>The path among the packaged resources; empty if the asset is none of them.</summary>
    [Authored] public string? ResourcePath;
}
