/*
 * Answers searches from KinloAssetCatalog with live objects, keyed by the id of the asset each one
 * replaces. The first question builds the table, which is then kept, so later edits to the entries
 * go unseen. With the register flag set, the component joins the shared catalogs while it is
 * enabled.
 */
using VantoKinlo.Identifiers;

namespace VantoKinlo.Content;

/// <summary>Puts things of its scene in the place of content; of two entries for an id, the first counts.</summary>
public sealed class KinloObjectCatalog : Component, IKinloObjectCatalog
{
    [Authored] internal bool m_RegisterOnEnable;
    [Authored] internal int m_Priority;
    [Authored] internal ObjectRemapping[] m_ObjectRemappings = [];
    private Dictionary<string, Node>? m_Lookup;

    public int SearchPriority => m_Priority;

    public bool TryGetAsset<T>(string assetId, out T? asset) where T : class
    {
        var isKnown = (m_Lookup ??= CreateLookup()).TryGetValue(assetId, out var found);
        // A known id whose object is no T still returns true with a null asset; KinloAssetCatalog
        // then asks the next catalog.
        asset = found.As<T>();
        return isKnown;
    }

    protected override void OnEnabled()
    {
        if (m_RegisterOnEnable) KinloAssetCatalog.AddCatalog(this);
    }

    protected override void OnDisabled()
    {
        if (m_RegisterOnEnable) KinloAssetCatalog.RemoveCatalog(this);
    }

    private Dictionary<string, Node> CreateLookup()
    {
        var lookup = new Dictionary<string, Node>();
        foreach (var entry in m_ObjectRemappings)
        {
            if (entry.m_OriginalIdentifier.As<IIdentifiable>()?.Identifier is not { Length: > 0 } id) continue;
            // An entry with a dead object does not claim its id, so a later entry can.
            if (entry.m_NewObject.IsAlive() && !lookup.TryAdd(id, entry.m_NewObject))
                Log.Warning($"Duplicated Part remapping {id}; skipping", this);
        }
        return lookup;
    }

    /// <summary>An asset, and what is given in its stead.</summary>
    public struct ObjectRemapping
    {
        [Authored] internal Asset? m_OriginalIdentifier;
        [Authored] internal Node? m_NewObject;
    }
}
