using VantoPlayset.Core;
using VantoPlayset.Flooring;

namespace VantoPlayset.Sockets;

/// <summary>Takes every piece that is neither held nor on a floor, and so belongs last among the acceptors.</summary>
public sealed class DroppedPieceAcceptor : PieceAcceptor
{
    [Authored] internal Socket? m_Socket;

    /// <summary>The socket that is offered: the authored one, or the nearest at or above the acceptor.</summary>
    public Socket? Socket => this.CachedInParents(ref m_Socket);

    public override Socket? GetAcceptingSocket(ISocketable piece) =>
        FloorableUtil.IsFloored(piece) || GrabbableUtil.IsGrabbed(piece) ? null : Socket;
}
