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
