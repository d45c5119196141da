using VantoPlayset.Sockets;

namespace VantoPlayset.Pieces;

/// <summary>Treats a chain of pieces, each in the socket of the one below, as a stack.</summary>
public static class StackUtil
{
    /// <summary>Does something with a piece and then with each one above it.</summary>
    public static void ForEachPiece(IPiece? piece, Action<IPiece> action)
    {
        for (; piece is not null; piece = PieceUtil.GetChild(piece)) action(piece);
    }

    /// <summary>The top of a stack; for an empty base, the base itself if it is a piece.</summary>
    public static IPiece? GetTopPiece(ISocket? stackBase) =>
        PieceUtil.GetChild(stackBase) is { } child ? GetTopPiece(child) : stackBase as IPiece;

    /// <summary>The socket of the top piece.</summary>
    public static Socket? GetTopSocket(ISocket? stackBase) => GetTopPiece(stackBase)?.Socket;
}
