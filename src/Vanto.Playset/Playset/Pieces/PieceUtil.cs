using VantoPlayset.Sockets;

namespace VantoPlayset.Pieces;

/// <summary>Questions about a piece that its roles do not answer alone.</summary>
public static class PieceUtil
{
    /// <summary>The next piece up the stack: the first content of the item's own socket.</summary>
    public static IPiece? GetChild(ISocket? piece) => SocketUtil.GetSocket(piece)?.GetFirstContent() as IPiece;
}
