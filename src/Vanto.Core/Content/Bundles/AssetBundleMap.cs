using static VantoCore.AssetBundles.AssetBundleAdaptorType;

namespace VantoCore.AssetBundles;

/// <summary>The catalogue of all bundles here, and in the other half of the class the choice of how each is delivered.</summary>
public sealed partial class AssetBundleMap
{
    /// <summary>The packaged text that the map is read from.</summary>
    public const string FileName = "AssetBundleMap.json";

    /// <summary>The size of a bundle that the map does not hold.</summary>
    public const long UnknownFileSize = -1;

    private static readonly PerRun<AssetBundleMap> s_Instance = new(LoadFromResourcesOrDefault);

    private AssetBundleMap(Json json)
    {
        SupportedRemoteAdaptorTypes = AssetBundleAdaptorTypeExtensions.FromNames(json.remoteAdaptorTypes);
        AssetBundleNamesToMetadata = json.assetBundles.ToDictionary(bundle => bundle.name, bundle => new AssetBundleMetadata(bundle));
        if (HasBothDownloads(SupportedRemoteAdaptorTypes)) FollowRegion();
        else AutoRemoteAdaptorType = SupportedRemoteAdaptorTypes.FirstOrDefault();
    }

    /// <summary>The one map, read on first use; an empty one if it is missing or unreadable.</summary>
    public static AssetBundleMap Instance => s_Instance.Value;

    /// <summary>Every bundle by its exact name.</summary>
    public IReadOnlyDictionary<string, AssetBundleMetadata> AssetBundleNamesToMetadata { get; }

    /// <summary>The remote delivery kinds that this build supports, lowest first.</summary>
    public IReadOnlySet<AssetBundleAdaptorType> SupportedRemoteAdaptorTypes { get; }

    /// <summary>What is known about a bundle; null if the map does not hold it.</summary>
    public AssetBundleMetadata? GetAssetBundleMetadata(string assetBundleName) =>
        AssetBundleNamesToMetadata.GetValueOrDefault(assetBundleName);

    /// <summary>A bundle's version; the zero hash if the map does not hold it.</summary>
    public ContentHash GetAssetBundleHash(string assetBundleName) => GetAssetBundleMetadata(assetBundleName)?.Hash ?? default;

    /// <summary>A new set of a bundle's delivery kinds; empty, with a warning, if the map does not hold it.</summary>
    public SortedSet<AssetBundleAdaptorType> GetSupportedAdaptorTypes(string assetBundleName)
    {
        if (GetAssetBundleMetadata(assetBundleName) is { } metadata) return [.. metadata.AdaptorTypes];
        Log.Warning($"[AssetBundleMap] No information found for asset bundle {assetBundleName}.");
        return [];
    }

    /// <summary>A bundle's size in bytes; <see cref="UnknownFileSize"/>, with a warning, if the map does not hold it.</summary>
    public long GetFileSize(string assetBundleName)
    {
        if (GetAssetBundleMetadata(assetBundleName) is { } metadata) return metadata.Size;
        Log.Warning($"[AssetBundleMap] Asset bundle {assetBundleName} was not found, no size can be returned.");
        return UnknownFileSize;
    }

    /// <summary>Whether a bundle can come from elsewhere than the installed game.</summary>
    public bool IsRemote(string assetBundleName)
    {
        var types = GetSupportedAdaptorTypes(assetBundleName);
        return types.Overlaps([CloudContentDelivery, HostedAssetBundle])
            || (types.Overlaps([OnDemandResources, PlayAssetDelivery])
                && GetAssetBundleMetadata(assetBundleName) is { InstallTimeDelivery: false });
    }

    /// <summary>The record of the map's file.</summary>
    public Json ToJson() => new()
    {
        remoteAdaptorTypes = SupportedRemoteAdaptorTypes.ToNames(),
        assetBundles = [.. AssetBundleNamesToMetadata.Values.Select(metadata => metadata.ToJson())],
    };

    /// <summary>That record as text.</summary>
    public string ToJsonString(bool prettyPrint = false) => PlainJson.Write(ToJson(), prettyPrint);

    private static AssetBundleMap LoadFromResourcesOrDefault()
    {
        var path = System.IO.Path.ChangeExtension(FileName, null);
        try
        {
            if (Packaged.Load<TextData>(path) is { } file) return new(PlainJson.Read<Json>(file.Text));
        }
        catch (Exception)
        {
            Log.Error($"[AssetBundleMap] Could not parse file {path} from resources.");
        }

        Log.Warning("[AssetBundleMap] Could not load map. Using default empty map.");
        return new(new Json());
    }

    /// <summary>The map's file.</summary>
    public sealed class Json
    {
        /// <summary>The names of the remote delivery kinds that the build supports.</summary>
        public string[] remoteAdaptorTypes = [];

        /// <summary>One record for each bundle.</summary>
        public AssetBundleMetadata.Json[] assetBundles = [];
    }
}
