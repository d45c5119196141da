using VantoPlayset.Core;
using VantoPlayset.Flooring;
using VantoPlayset.Pieces;
using VantoPlayset.Sockets;

namespace VantoPlayset.Stagings;

/// <summary>Puts pieces straight into their places, as if they had always been there.</summary>
public static class PieceAttacherUtil
{
    private static readonly PerRun<Func<string?, IPiece?>?> s_OverrideGetPiece = new();

    /// <summary>Is asked for a piece of a kind before the inventory; of several combined functions the last one's answer counts.</summary>
    public static Func<string?, IPiece?>? OverrideGetPiece { get => s_OverrideGetPiece.Value; set => s_OverrideGetPiece.Value = value; }

    /// <summary>Fetches a mapping's piece and puts it in place. If no socket takes it, it stands free and no callback runs.</summary>
    /// <returns>The piece, or null if none of that kind can be had.</returns>
    public static IPiece? Attach(IPieceSocketMapping mapping, Action<IPiece>? willAttach, Action<IPiece>? didAttach)
    {
        if ((OverrideGetPiece?.Invoke(mapping.SKU).OrNull() ?? PieceManager.Instance?.GetPiece(mapping.SKU)) is not { } piece)
        {
            Log.Warning($"Could not attach mapped piece {mapping.SKU}", mapping as Component);
            return null;
        }

        if (piece.Moveable is { } body) (body.Position, body.Velocity) = (mapping.Position, default);
        if ((mapping.Socket.OrNull() ?? SocketManager.Instance?.FindAcceptingSocket(piece)) is not { } socket)
        {
            // Left in its pool, the piece would be unseen, and handed out again by the next request.
            if (piece.Socketable?.Socket is null) piece.Moveable?.SetParent(null);
            return piece;
        }

        willAttach?.Invoke(piece);
        AttachPiece(socket, piece);
        didAttach?.Invoke(piece);
        return piece;
    }

    /// <summary>Puts a piece into a socket in the socket's own way: snapped, or stood on its floor, or just as it is.</summary>
    public static void AttachPiece(Socket socket, IPiece piece)
    {
        if (!SnapPiece(SocketSnapper.FindInstance(socket), piece) && !FloorPiece(FloorSegment.FindInstance(socket), piece))
            socket.Attach(piece);
    }

    /// <summary>Snaps a piece into a snapper's socket, or onto the stack in it, and tells whether there was such a place.</summary>
    public static bool SnapPiece(SocketSnapper? snapper, IPiece piece)
    {
        if (snapper.OrNull()?.Socket?.GetFirstContent() is IPiece stack)
            snapper = SocketSnapper.FindInstance(StackUtil.GetTopSocket(stack));
        if (snapper.OrNull() is not { Socket: { } socket, AnchorType: var anchorType }) return false;

        // Aligned beforehand, the piece makes no jump in the socket, and so nothing wobbles. The floor it stood on would hold up long legs.
        piece.Floorable?.ClearFloor();
        AlignableUtil.Align(piece, anchorType, socket.Position);
        socket.Attach(piece);
        return true;
    }

    /// <summary>Stands a piece on a floor, above or below where it is, and tells whether there was a floor.</summary>
    public static bool FloorPiece(FloorSegment? floor, IPiece piece)
    {
        if (floor.OrNull()?.Socket is not { } socket) return false;
        socket.Attach(piece);
        piece.Floorable?.SnapToFloor(floor);
        return true;
    }
}
