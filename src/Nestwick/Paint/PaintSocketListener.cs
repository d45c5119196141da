using VantoPlayset.Pieces;
using VantoPlayset.Sockets;

namespace Nestwick.Paint;

/// <summary>Does something to the pieces that are dipped into a socket, but for the kinds that a mapping takes in.</summary>
public abstract class PaintSocketListener : SocketListener
{
    [Authored] internal PieceSKUMapping? m_PieceSKUMapping;

    private string[]? m_ExcludedKinds;

    /// <summary>Whether paint sticks to something; it does to what is no piece.</summary>
    public bool PieceHasValidSKU(ISocketable socketable) => socketable.Moveable?.Get<IPiece>() is not { } piece
        || !(m_ExcludedKinds ??= m_PieceSKUMapping?.GetInput() ?? []).Contains(piece.SKU);
}
