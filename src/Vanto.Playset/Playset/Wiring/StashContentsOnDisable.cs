using VantoPlayset.Pieces;

namespace VantoPlayset.Sockets;

/// <summary>Sends the stacks in a socket home when it is disabled: after the next socket step, wherever they are by then.</summary>
public sealed class StashContentsOnDisable : Component
{
    [Authored] internal Socket? m_Socket;

    /// <summary>The socket.</summary>
    public Socket? Socket => m_Socket.OrNull();

    protected override void OnDisabled()
    {
        if (Socket is not { } socket || SocketManager.Instance is not { } manager) return;
        foreach (var piece in socket.Contents.OfType<IPiece>()) manager.DelayCall += () => PieceUtil.Stash(piece.OrNull());
    }
}
