using VantoCore.Resources;
using VantoKinlo.Utils.Routines;

namespace VantoKinlo.Content;

/// <summary>Finds content by id, asking each catalog in turn. An id may name an alias, which is followed once.</summary>
public static class KinloAssetCatalog
{
    /// <summary>Where the catalog that is always asked lies among the packaged resources.</summary>
    public const string DefaultResourceCatalogResourcePath = "VantoKinlo/KinloResourceCatalog";

    private static readonly PerRun<IKinloAssetCatalog[]> s_Catalogs = new(() => []);
    private static readonly PerRun<bool> s_IsCacheEnabled = new();
    private static readonly PerRun<Cache> s_Cache = new(() => new());

    /// <summary>Whether <see cref="Load"/> keeps what it has loaded, and answers inside the call when it is asked again.</summary>
    public static ref bool IsResourceCacheEnabled => ref s_IsCacheEnabled.Value;

    /// <summary>What was last loaded for each id.</summary>
    public static IReadOnlyDictionary<string, object> ResourceCache => s_Cache.Value.Assets;

    /// <summary>The catalogs by priority. The array is replaced at each change, so a running search keeps its own.</summary>
    private static IKinloAssetCatalog[] Catalogs => s_Catalogs.Value is [_, ..] catalogs ? catalogs : s_Catalogs.Value =
    [
        Packaged.Load<Asset>(DefaultResourceCatalogResourcePath) as IKinloAssetCatalog
            ?? throw new InvalidOperationException("Failed to load default kinlo asset catalog"),
    ];

    /// <summary>Searches over the next frames, and hands over what it found, or null.</summary>
    public static void Load<T>(string? assetId, Action<T?>? onLoadCompleted) where T : class
    {
        if (assetId is not null && RoutineRunner.Instance.StartRoutine(LoadAsync(assetId, Catalogs, onLoadCompleted)) is not null) return;
        var asset = LoadSync<T>(assetId);
        onLoadCompleted?.Invoke(asset);
    }

    /// <summary>Searches inside the call, without the cache.</summary>
    public static T? LoadSync<T>(string? assetId) where T : class
    {
        if (assetId is null) return null;
        foreach (var catalog in Catalogs.Where(catalog => catalog.IsAlive()))
        {
            var asset = catalog is IKinloResourceCatalog resources ? LoadNow<T>(resources, assetId) : AtHand<T>(catalog, assetId);
            if (asset is not null) return asset;
        }
        return null;
    }

    /// <summary>Has a catalog asked too, unless it already is.</summary>
    public static void AddCatalog(IKinloAssetCatalog? catalog)
    {
        if (!catalog.IsAlive() || Catalogs.Contains(catalog)) return;
        s_Catalogs.Value = [.. Catalogs.Append(catalog).OrderByDescending(each => each.SearchPriority)];
        if (catalog is IKinloResourceCatalog) ClearResourceCache();
    }

    /// <summary>Ceases to ask a catalog.</summary>
    public static void RemoveCatalog(IKinloAssetCatalog? catalog)
    {
        if (catalog is null || !s_Catalogs.Value.Contains(catalog)) return;
        s_Catalogs.Value = [.. s_Catalogs.Value.Where(each => each != catalog)];
        if (catalog is IKinloResourceCatalog) ClearResourceCache();
    }

    /// <summary>Forgets what was loaded, and what the searches that are under way will bring.</summary>
    public static void ClearResourceCache() => s_Cache.Value = new();

    /// <summary>Begins to bring an asset into the cache, if that is on, so that many can be on their way at once.</summary>
    internal static void Preload<T>(string? assetId) where T : class
    {
        if (!IsResourceCacheEnabled || string.IsNullOrEmpty(assetId) || ResourceCache.ContainsKey(assetId)) return;
        if (s_Cache.Value.Preloaded.Add(assetId)) Load<T>(assetId, null);
    }

    private static IEnumerator LoadAsync<T>(string assetId, IKinloAssetCatalog[] catalogs, Action<T?>? onLoadCompleted) where T : class
    {
        var cache = s_Cache.Value.Assets;
        T? asset = null;
        foreach (var catalog in catalogs)
        {
            if (asset is not null) break;
            if (!catalog.IsAlive()) continue;
            if (catalog is not IKinloResourceCatalog resources)
            {
                asset = AtHand<T>(catalog, assetId);
                continue;
            }
            if (IsResourceCacheEnabled) asset = cache.GetValueOrDefault(assetId).OrNull() as T;
            if (asset is not null || !resources.TryGetAssetGuid(assetId, out var guid)) continue;

            var request = ResourceReferenceLoader.LoadAsync<Node>(Reference(guid));
            yield return request;
            if (!string.IsNullOrEmpty(request.error)) Log.Error($"Error when loading {assetId}: {request.error}");
            if (request.asset is null) continue;
            if (AliasedGuid<T>(request.asset) is { } aliased)
                yield return request = ResourceReferenceLoader.LoadAsync<T>(Reference(aliased));

            asset = request.asset as T;
            if (asset is not null && IsResourceCacheEnabled) cache[assetId] = asset;
            if (asset is not null) continue;
            Log.Warning($"{assetId} was found, but is not the type requested {typeof(T).Name}, "
                + "or is not a valid IKinloResourceAlias with a ResourceGuid");
        }
        onLoadCompleted?.Invoke(asset);
    }

    private static T? LoadNow<T>(IKinloResourceCatalog catalog, string assetId) where T : class
    {
        if (!catalog.TryGetAssetGuid(assetId, out var guid)) return null;
        var found = ResourceReferenceLoader.Load<Node>(Reference(guid)).asset;
        return (AliasedGuid<T>(found) is { } aliased ? ResourceReferenceLoader.Load<T>(Reference(aliased)).asset : found) as T;
    }

    private static T? AtHand<T>(IKinloAssetCatalog catalog, string assetId) where T : class => catalog is IKinloObjectCatalog objects
        ? objects.TryGetAsset<T>(assetId, out var asset) ? asset : null
        : throw new NotSupportedException("Catalog does not implement IKinloObjectCatalog or IKinloObjectCatalog");

    private static string? AliasedGuid<T>(Node? found) =>
        found is not T && found is IKinloResourceAlias { ResourceGuid: { Length: > 0 } guid } ? guid : null;

    private static ResourceReference Reference(string? guid) => new() { Guid = guid };

    private sealed class Cache
    {
        public Dictionary<string, object> Assets { get; } = [];

        public HashSet<string> Preloaded { get; } = [];
    }
}
