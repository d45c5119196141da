namespace VantoCore.AssetBundles;

/// <summary>The ways in which a bundle can be delivered. The names stand in the bundle map and in error reports.</summary>
public enum AssetBundleAdaptorType
{
    /// <summary>None was chosen.</summary>
    Unknown,

    /// <summary>The file came with the game.</summary>
    StreamingAssets,

    /// <summary>A system service that fetches on demand, which desktops do not have.</summary>
    OnDemandResources,

    /// <summary>A download from the maker's own host.</summary>
    HostedAssetBundle,

    /// <summary>A download from a cloud delivery service.</summary>
    CloudContentDelivery,

    /// <summary>A store's delivery service, for which there is no adaptor.</summary>
    PlayAssetDelivery,
}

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
