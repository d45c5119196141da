namespace VantoCore.AssetBundles;

/// <summary>The host of every task that loads, downloads or releases a bundle.</summary>
public sealed class AssetBundleLoader : AppSingleton<AssetBundleLoader>
{
    /// <summary>Takes a hold on a bundle, and loads it if need be. Dispose the request to let go.</summary>
    public static AssetBundleLoaderRequest LoadAsync(string assetBundleName) => new(assetBundleName);
}
