namespace VantoCore.AssetBundles;

/// <summary>Error texts that callers compare against.</summary>
public static class AssetBundleAdaptorError
{
    /// <summary>There is no internet connection.</summary>
    public const string NoInternet = "VantoCore.AssetBundles.AssetBundleAdaptorError.NoInternet";
}
