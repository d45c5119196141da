using VantoCore;

namespace VantoPlayset.Pieces;

/// <summary>The scene's counter for pieces: it hands them out of the inventory below it, and takes them back.</summary>
public sealed class PieceManager : SceneSingleton<PieceManager>
{
    private readonly HashSet<IPiece> m_ActivePieces = [];
    private PieceInventory? m_Inventory;

    /// <summary>Raised after a piece has gone back into the inventory.</summary>
    public event Action<IPiece>? OnStashed;

    /// <summary>The pieces that were handed out and not stashed since.</summary>
    public IReadOnlySet<IPiece> ActivePieces => m_ActivePieces;

    /// <summary>Where the pieces are kept.</summary>
    public PieceInventory? Inventory => this.CachedInChildren(ref m_Inventory);

    /// <summary>A piece of a kind, or null if there is none left. Move it out of its pool before asking for the next.</summary>
    public IPiece? GetPiece(string? sku)
    {
        var piece = Inventory?.GetPiece(sku);
        if (piece is not null) m_ActivePieces.Add(piece);
        return piece;
    }

    /// <summary>Gives a piece back, with all that it carries, and tells whether the inventory took it.</summary>
    public bool StashPiece(IPiece piece)
    {
        if (Inventory?.StashPiece(piece) is not true) return false;
        m_ActivePieces.Remove(piece);
        OnStashed?.Invoke(piece);
        return true;
    }

    /// <summary>How many more pieces of a kind can be had.</summary>
    public int GetInventorySupply(string? sku) => Inventory?.GetSupply(sku) ?? 0;
}
