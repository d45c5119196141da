namespace VantoCore.AssetBundles;

/// <summary>The handle by which everybody who loads from a bundle shares it.</summary>
public sealed class AssetBundleReference : BundleHandle<AssetBundleReference>
{
    private AssetBundleReference() { }

    /// <summary>The reference of a bundle; a new one begins to load it.</summary>
    public static AssetBundleReference FindOrCreateReference(string assetBundleName) =>
        FindReference(assetBundleName) ?? Register(assetBundleName, new());
}
