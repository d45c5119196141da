using VantoPlayset.Pieces;
using VantoSignalFlow;

namespace VantoPlayset.Sockets;

/// <summary>Gives all stacks in a socket back to the inventory on a signal, and passes the signal on if there is a socket.</summary>
public sealed class SocketContentsStasher : SignalRelay
{
    [Authored] internal Component? m_SocketProvider;

    /// <summary>Offers the socket.</summary>
    public ISocketProvider? SocketProvider => m_SocketProvider.As<ISocketProvider>();

    /// <summary>The provided socket.</summary>
    public Socket? Socket => SocketUtil.GetSocket(SocketProvider);

    protected override void OnSignal()
    {
        if (Socket is not { } socket) return;
        foreach (var content in socket.WalkContents()) PieceUtil.Stash(content as IPiece);
        RaiseSignal();
    }
}
