namespace VantoCore.AssetBundles;

/// <summary>Sorts the delivery kinds, and turns sets of them into names and back.</summary>
public static class AssetBundleAdaptorTypeExtensions
{
    /// <summary>Whether the kind needs no download.</summary>
    public static bool IsLocal(this AssetBundleAdaptorType type) => type == AssetBundleAdaptorType.StreamingAssets;

    /// <summary>Whether the kind is one that the game itself downloads by.</summary>
    public static bool IsRemote(this AssetBundleAdaptorType type) => type
        is AssetBundleAdaptorType.OnDemandResources or AssetBundleAdaptorType.HostedAssetBundle
            or AssetBundleAdaptorType.CloudContentDelivery;

    internal static SortedSet<AssetBundleAdaptorType> FromNames(string[]? names) =>
        [.. Enum.GetValues<AssetBundleAdaptorType>().Where(type => names?.Contains(type.ToString()) ?? false)];

    internal static string[] ToNames(this IEnumerable<AssetBundleAdaptorType> types) =>
        [.. types.Where(type => type != AssetBundleAdaptorType.Unknown).Select(type => type.ToString())];
}
