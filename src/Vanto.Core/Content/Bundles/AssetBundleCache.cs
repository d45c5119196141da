namespace VantoCore.AssetBundles;

/// <summary>Tells whether a version of a bundle has been downloaded.</summary>
public static class AssetBundleCache
{
    /// <summary>Whether the cache holds this version; never for the zero hash.</summary>
    public static bool IsAssetBundleCached(string assetBundleName, ContentHash hash) =>
        hash.IsValid && BundleCache.Versions(assetBundleName).Contains(hash);

    /// <summary>Whether the cache holds the version that the bundle map names.</summary>
    public static bool IsAssetBundleCached(string assetBundleName) =>
        IsAssetBundleCached(assetBundleName, AssetBundleMap.Instance.GetAssetBundleHash(assetBundleName));

    /// <summary>Whether the cache holds the version that the metadata names.</summary>
    public static bool IsAssetBundleCached(AssetBundleMetadata metadata) => IsAssetBundleCached(metadata.Name, metadata.Hash);
}
