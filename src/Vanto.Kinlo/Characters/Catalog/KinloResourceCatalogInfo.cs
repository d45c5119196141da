/*
 * Turns ids into the guids that KinloAssetCatalog loads, through a table built at the first
 * question and dropped at each save or load of the asset.
 */
namespace VantoKinlo.Content;

/// <summary>Tells the guid for each id; of two entries for an id, the later counts.</summary>
public sealed class KinloResourceCatalogInfo : Asset, IKinloResourceCatalog, IAuthoredHooks
{
    [Authored] internal int m_SearchPriority;
    [Authored] internal string? m_ReleasesGuid;
    [Authored] internal List<AssetEntry> m_Entries = [];
    private Dictionary<string, string?>? m_Lookup;

    public int SearchPriority => m_SearchPriority;

    public bool TryGetAssetGuid(string assetId, out string? assetGuid) => (m_Lookup ??= CreateLookup()).TryGetValue(assetId, out assetGuid);

    void IAuthoredHooks.BeforeSave() => m_Lookup = null;

    void IAuthoredHooks.AfterLoad() => m_Lookup = null;

    private Dictionary<string, string?> CreateLookup()
    {
        var lookup = new Dictionary<string, string?>();
        foreach (var entry in m_Entries)
        {
            // Assigning overwrites silently, so (a, g1) and then (a, g2) give g2. The guid is not
            // checked: an id without one still counts as known, and hands out null.
            if (entry.m_Identifier is { Length: > 0 } id) lookup[id] = entry.m_Guid;
        }
        return lookup;
    }

    /// <summary>An id and its guid.</summary>
    public struct AssetEntry
    {
        [Authored] internal string? m_Identifier;
        [Authored] internal string? m_Guid;
    }
}
