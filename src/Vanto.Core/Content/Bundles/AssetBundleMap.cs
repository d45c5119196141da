using static VantoCore.AssetBundles.AssetBundleAdaptorType;

namespace VantoCore.AssetBundles;

/// <summary>The catalogue of all bundles, and the choice of how each is delivered.</summary>
public sealed class AssetBundleMap
{
    /// <summary>The packaged text that the map is read from.</summary>
    public const string FileName = "AssetBundleMap.json";

    /// <summary>The size of a bundle that the map does not hold.</summary>
    public const long UnknownFileSize = -1;

    private const string UseAutoKey = "VantoCore.AssetBundles.AssetBundleMap.UseAutoRemoteAdaptorType";
    private const string AutoKey = "VantoCore.AssetBundles.AssetBundleMap.AutoRemoteAdaptorType";
    private const string CustomKey = "VantoCore.AssetBundles.AssetBundleMap.CustomRemoteAdaptorType";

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

    /// <summary>Whether the remote kind is chosen automatically rather than by hand. It is stored, like the two kinds.</summary>
    public bool UseAutoRemoteAdaptorType
    {
        get => Preferences.GetInt(UseAutoKey, 1) != 0;
        set => Preferences.SetInt(UseAutoKey, value ? 1 : 0);
    }

    /// <summary>The remote kind that region and earlier failures have led to.</summary>
    public AssetBundleAdaptorType AutoRemoteAdaptorType
    {
        get => StoredKind(AutoKey);
        set => Preferences.SetInt(AutoKey, (int)value);
    }

    /// <summary>The remote kind that a developer chose; one that the build does not support is refused.</summary>
    public AssetBundleAdaptorType CustomRemoteAdaptorType
    {
        get => StoredKind(CustomKey);
        set
        {
            if (SupportedRemoteAdaptorTypes.Contains(value)) Preferences.SetInt(CustomKey, (int)value);
            else Log.Error($"[AssetBundleMap] Cannot set custom remote adaptor as {value}, as it is not supported in current build.");
        }
    }

    /// <summary>The remote kind that is in force.</summary>
    public AssetBundleAdaptorType CurrentRemoteAdaptorType => UseAutoRemoteAdaptorType ? AutoRemoteAdaptorType : CustomRemoteAdaptorType;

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

    /// <summary>Begins one delivery of a bundle in the way that suits it best; null if there is none.</summary>
    /// <param name="assetBundleName">The bundle.</param>
    /// <param name="downloadOnly">Whether the bundle is only brought into the cache, and not loaded.</param>
    /// <param name="getAssetTagFunc">Gives the on-demand tag of a bundle name.</param>
    public IAssetBundleAdaptor? CreateAdaptor(string assetBundleName, bool downloadOnly, Func<string, string>? getAssetTagFunc)
    {
        var types = GetSupportedAdaptorTypes(assetBundleName);
        if (GetAssetBundleMetadata(assetBundleName) is not { } metadata)
        {
            Log.Error($"[AssetBundleMap] Could not find metadata for asset bundle {assetBundleName}");
            return null;
        }

        if (types.Count == 1) return Use(types.Min, $"Found single adaptor type {types.Min}");
        if (types.Contains(StreamingAssets)) return Use(StreamingAssets, "Use streaming asset adaptor as it is supported");

        var current = CurrentRemoteAdaptorType;
        if (UseAutoRemoteAdaptorType && HasBothDownloads(types))
        {
            return current == CloudContentDelivery
                ? Use(current, "Force Cloud Content Delivery")
                : new LowDiskSpaceAssetBundleAdaptor(
                    new HostedAssetBundleOrCloudContentDeliveryAdaptor(metadata, downloadOnly, OnChooserComplete));
        }

        return current != Unknown && types.Contains(current)
            ? Use(current, "Use current remote adaptor type.")
            : Use(types.FirstOrDefault(), "Use any adaptor supported by our asset.");

        IAssetBundleAdaptor? Use(AssetBundleAdaptorType type, string reason)
        {
            Log.Info($"[AssetBundleMap] CreateAdaptor-> AssetBundle {assetBundleName} - {reason}");
            return CreateAdaptor(type, assetBundleName, downloadOnly, getAssetTagFunc);
        }
    }

    /// <summary>Begins one delivery of a bundle in a given way; null if that way has no adaptor.</summary>
    public IAssetBundleAdaptor? CreateAdaptor(
        AssetBundleAdaptorType adaptorType, string assetBundleName, bool downloadOnly, Func<string, string>? getAssetTagFunc)
    {
        Log.Info($"[VantoCore.AssetBundles] Creating an adaptor type [{adaptorType}] for asset bundle: {assetBundleName}");
        switch (adaptorType)
        {
            case StreamingAssets:
                return new StreamingAssetsAdaptor(assetBundleName, new(ContentStore.BundleFolder), downloadOnly);

            case OnDemandResources:
                return new LowDiskSpaceAssetBundleAdaptor(new OnDemandResourcesAdaptor(assetBundleName, downloadOnly, getAssetTagFunc));

            case HostedAssetBundle when GetAssetBundleMetadata(assetBundleName) is { } metadata:
                return new LowDiskSpaceAssetBundleAdaptor(new HostedAssetBundleAdaptor(metadata, downloadOnly));

            case CloudContentDelivery when GetAssetBundleMetadata(assetBundleName) is { } metadata:
                return new LowDiskSpaceAssetBundleAdaptor(new CloudContentDeliveryAdaptor(metadata, downloadOnly));

            case PlayAssetDelivery:
                Log.Error("[AssetBundleMap] Could not create PlayAssetDelivery adaptor, "
                    + "platform not supported or VANTO_ANDROID_USE_PLAY_ASSET_DELIVERY needs to be set");
                return null;

            default:
                return null;
        }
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

    private static bool HasBothDownloads(IReadOnlySet<AssetBundleAdaptorType> types) =>
        types.Contains(CloudContentDelivery) && types.Contains(HostedAssetBundle);

    private static AssetBundleAdaptorType StoredKind(string key) =>
        (AssetBundleAdaptorType)Preferences.GetInt(key) is var kind && Enum.IsDefined(kind) ? kind : Unknown;

    private void FollowRegion()
    {
        var service = DownloadRegionService.Instance;
        if (service.DownloadRegionOperation is { keepWaiting: false } known) OnDownloadRegionOperationComplete(known);
        service.OnDownloadRegionOperationCompleteAction += OnDownloadRegionOperationComplete;
    }

    /// <summary>Only a restricted region overrules a kind that is already stored.</summary>
    private void OnDownloadRegionOperationComplete(DownloadRegionOperation operation)
    {
        if (operation.Result == DownloadRegionOperation.DownloadRegion.Restricted) AutoRemoteAdaptorType = CloudContentDelivery;
        else if (AutoRemoteAdaptorType == Unknown) AutoRemoteAdaptorType = HostedAssetBundle;
    }

    private void OnChooserComplete(IAssetBundleAdaptor chooser)
    {
        if (chooser is not { error.Length: > 0, adaptorType: HostedAssetBundle }) return;
        Log.Info($"[AssetBundleMap] HAB error: {chooser.error}, will switch to CCD.");
        AutoRemoteAdaptorType = CloudContentDelivery;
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
