using VantoPlayset.Core;

namespace VantoPlayset.Sockets;

/// <summary>Takes every piece that a finger holds.</summary>
public sealed class GrabbedPieceAcceptor : PieceAcceptor
{
    [Authored] internal Socket? m_Socket;

    /// <summary>The socket that is offered: the authored one, or the nearest at or above the acceptor.</summary>
    public Socket? Socket => this.CachedInParents(ref m_Socket);

    public override Socket? GetAcceptingSocket(ISocketable piece) => GrabbableUtil.IsGrabbed(piece) ? Socket : null;
}
