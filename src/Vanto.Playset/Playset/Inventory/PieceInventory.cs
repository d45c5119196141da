namespace VantoPlayset.Pieces;

/// <summary>Knows, for each kind of piece, the entry below it that supplies that kind.</summary>
public sealed class PieceInventory : Component
{
    [Authored] internal Transform? m_Singles;

    private Dictionary<string, PieceInventoryEntry>? m_Catalog;

    /// <summary>The container of the pieces that exist only once; each becomes an entry of its own.</summary>
    public Transform? Singles => m_Singles.OrNull();

    /// <summary>The entries by kind, gathered once.</summary>
    public IReadOnlyDictionary<string, PieceInventoryEntry> Catalog => m_Catalog ?? InitCatalog();

    /// <summary>How many more pieces of a kind can be had.</summary>
    public int GetSupply(string? sku) => EntryOf(sku)?.Supply ?? 0;

    /// <summary>A piece of a kind, still in its pool, or null if there is none left.</summary>
    public IPiece? GetPiece(string? sku) => sku is null ? null : EntryOf(sku)?.GetPiece(sku);

    /// <summary>Takes a piece back if its kind is known, and tells whether it did.</summary>
    public bool StashPiece(IPiece piece)
    {
        if (EntryOf(piece.SKU) is { } entry) return entry.StashPiece(piece);
        Log.Warning($"No PieceInventoryEntry found for SKU {piece.SKU}", piece as Component);
        return false;
    }

    protected override void OnEnabled() => _ = Catalog;

    private PieceInventoryEntry? EntryOf(string? sku) => sku is null ? null : Catalog.GetValueOrDefault(sku);

    /// <summary>The singles are wrapped here and not on enabling, because a fixture that wakes earlier may already ask for one.</summary>
    private Dictionary<string, PieceInventoryEntry> InitCatalog()
    {
        m_Catalog = [];
        InitSingles();
        foreach (var entry in Object.GetAllInChildren<PieceInventoryEntry>())
        {
            foreach (var sku in entry.Pools.Keys)
            {
                if (!m_Catalog.TryAdd(sku, entry)) Log.Warning($"Inventory already contains PieceSKU {sku}", entry);
            }
        }

        return m_Catalog;
    }

    private void InitSingles()
    {
        foreach (var piece in Singles?.Object.GetAllInChildren<Piece>() ?? [])
        {
            var entry = new SceneObject(piece.Object.Name, piece.Transform.Parent).Add<PieceInventoryEntry>();
            piece.Transform.SetParent(entry.Transform, keepScenePose: false);
        }
    }
}
