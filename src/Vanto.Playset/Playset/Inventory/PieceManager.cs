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
    /// <remarks>What it carries that the inventory does not know stays in the scene: nothing could ever fetch that back.</remarks>
    public bool StashPiece(IPiece piece)
    {
        var guests = GuestsOn(piece);
        if (Inventory?.StashPiece(piece) is not true) return false;
        m_ActivePieces.Remove(piece);
        foreach (var (guest, place) in guests)
        {
            guest.Socketable?.Socket?.Detach(guest);
            guest.Moveable?.Position = place;
            PieceUtil.LetFall(guest);
        }
        OnStashed?.Invoke(piece);
        return true;
    }

    /// <summary>How many more pieces of a kind can be had.</summary>
    public int GetInventorySupply(string? sku) => Inventory?.GetSupply(sku) ?? 0;

    /// <summary>Whether a piece is of a kind that the inventory does not know, such as a child's own character.</summary>
    internal bool IsGuest(IPiece? piece) => piece is not null && Inventory?.Catalog.ContainsKey(piece.SKU) is false;

    /// <summary>The lowest of each run of unknown pieces that a piece carries, with where it is.</summary>
    private List<(Piece Guest, Vector2 Place)> GuestsOn(IPiece carrier) =>
    [
        .. (carrier.Moveable?.Object.GetAllInChildren<Piece>() ?? [])
            .Where(each => each != carrier && IsGuest(each)
                && each.Socketable?.Socket is { } socket && !IsGuest(socket.GetInParents<IPiece>()))
            .Select(guest => (guest, guest.Transform.XY)),
    ];
}
