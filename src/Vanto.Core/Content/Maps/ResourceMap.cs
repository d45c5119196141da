namespace VantoCore.Resources;

/// <summary>Tells for the guid of each addressable asset where that is to be found.</summary>
public sealed class ResourceMap : GuidMap<ResourceMapValue>
{
    /// <summary>The packaged map.</summary>
    public static ResourceMap Instance =>
        Packaged.Load<ResourceMap>("ResourceMap") ?? throw new InvalidOperationException("Could not load resource map.");

    /// <summary>Which adaptor answers: always the player's, and it cannot be changed.</summary>
    public static ResourceMapMode Mode
    {
        get => ResourceMapMode.Player;
        set => throw new InvalidOperationException();
    }

    /// <summary>Whether the map knows an asset.</summary>
    public static bool Contains(string? assetGuid) => ResourceMapPlayerAdaptor.Contains(assetGuid);

    /// <summary>The bundle that holds an asset: empty for none, null for an unknown guid.</summary>
    public static string? GetAssetBundleName(string? assetGuid) => ResourceMapPlayerAdaptor.GetAssetBundleName(assetGuid);

    /// <summary>The path of an asset, with its extension; null for an unknown guid.</summary>
    public static string? GetAssetPath(string? assetGuid) => ResourceMapPlayerAdaptor.GetAssetPath(assetGuid);

    /// <summary>The path of an asset among the packaged resources: empty if it is none, null for an unknown guid.</summary>
    public static string? GetResourcePath(string? assetGuid) => ResourceMapPlayerAdaptor.GetResourcePath(assetGuid);

    /// <summary>A new reference to the asset at a path; its guid is null if there is none.</summary>
    public static ResourceReference GetResourceReference(string? assetPath) => ResourceMapPlayerAdaptor.GetResourceReference(assetPath);

    private protected override (string? AssetPath, string? Guid) KeysOf(ResourceMapValue value) => (value.AssetPath, value.Guid);
}
