namespace VantoCore.AssetBundles;

/// <summary>Where an editor would take bundled assets from. The game always takes them from bundles, whatever is set.</summary>
public static class AssetBundleOptions
{
    /// <summary>Always true.</summary>
    public static bool UseAssetBundlesInEditor { get => true; set { } }

    /// <summary>Always false.</summary>
    public static bool UseAssetDatabaseInEditor { get => false; set { } }
}
