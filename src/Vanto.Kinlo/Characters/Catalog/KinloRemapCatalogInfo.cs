/*
 * Sends the search for a part's id to another template by handing KinloAssetCatalog a different
 * guid, from a table that the first question builds and that each save or load of the asset drops.
 */
using VantoKinlo.Identifiers;

namespace VantoKinlo.Content;

/// <summary>Gives some parts other templates; of two entries for a part, the first counts.</summary>
public sealed class KinloRemapCatalogInfo : Asset, IKinloResourceCatalog, IAuthoredHooks
{
    [Authored] internal int m_SearchPriority;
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
            if (entry.m_Identifier.As<IIdentifiable>()?.Identifier is not { Length: > 0 } id) continue;
            // An entry without a guid does not claim its id: of (a, none), (a, g1) and (a, g2),
            // the table keeps g1, and the warning comes for g2 alone.
            if (entry.m_NewPartGuid is { Length: > 0 } guid && !lookup.TryAdd(id, guid))
                Log.Warning($"{Name} already contains identifier {id}; skipping.", this);
        }
        return lookup;
    }

    /// <summary>A part, and the guid to load in its stead.</summary>
    public struct AssetEntry
    {
        [Authored] internal Asset? m_Identifier;
        [Authored] internal string? m_NewPartGuid;
    }
}
