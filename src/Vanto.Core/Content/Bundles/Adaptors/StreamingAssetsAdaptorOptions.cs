namespace VantoCore.AssetBundles;

/// <summary>Where the packaged bundles lie.</summary>
/// <param name="StreamingAssetsPath">Their folder.</param>
public readonly record struct StreamingAssetsAdaptorOptions(string StreamingAssetsPath)
{
    /// <summary>The file of a bundle.</summary>
    public string GetAssetBundlePath(string assetBundleName) => System.IO.Path.Join(StreamingAssetsPath, assetBundleName);
}
