using VantoPlayset.Sockets;

namespace VantoPlayset.Pieces;

/// <summary>Questions about a piece that its roles do not answer alone.</summary>
public static class PieceUtil
{
    /// <summary>The next piece up the stack: the first content of the item's own socket.</summary>
    public static IPiece? GetChild(ISocket? piece) => SocketUtil.GetSocket(piece)?.GetFirstContent() as IPiece;

    /// <summary>Whether the scene can hand out another piece of a kind.</summary>
    public static bool IsInStock(string? sku) => PieceManager.Instance?.GetInventorySupply(sku) > 0;

    /// <summary>Gives a piece back to the inventory, and then one by one those stacked on it; what it does not know falls.</summary>
    public static void Stash(IPiece? piece)
    {
        while (piece is not null && PieceManager.Instance is { } manager)
        {
            var child = DetachChild(piece);
            if (!manager.StashPiece(piece) && manager.IsGuest(piece)) LetFall(piece);
            piece = child;
        }
    }

    /// <summary>Gives one piece back. If the inventory does not know it, it is destroyed, or it would hang where it is for good.</summary>
    public static void StashOrDestroy(ISocketable item)
    {
        if (item is IPiece piece && PieceManager.Instance?.StashPiece(piece) is true) return;
        item.Socketable?.Socket?.Detach(item);
        item.Moveable?.Object.Destroy();
    }

    /// <summary>Hands a piece that is in no socket to whoever accepts it.</summary>
    internal static void LetFall(IPiece piece)
    {
        if (piece.Socketable is { Socket: null }) SocketManager.Instance?.FindAcceptingSocket(piece)?.Attach(piece);
    }

    /// <summary>Cuts the next piece up the stack loose and returns it.</summary>
    internal static IPiece? DetachChild(ISocket? piece)
    {
        var child = GetChild(piece);
        piece?.Socket?.Detach(child);
        return child;
    }
}
