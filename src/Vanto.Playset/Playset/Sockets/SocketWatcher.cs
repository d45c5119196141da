namespace VantoPlayset.Sockets;

/// <summary>A companion of one socket that hears of the pieces that come while it is enabled, and of all that go.</summary>
public abstract class SocketWatcher : Component
{
    [Authored] internal Socket? m_Socket;

    /// <summary>The socket that is served: the authored one, or the nearest at or above the watcher.</summary>
    public Socket? Socket => this.CachedInParents(ref m_Socket);

    /// <summary>Runs when a piece has come, unless an earlier listener has sent it on already.</summary>
    protected abstract void OnPieceCame(Socket socket, ISocketable piece);

    /// <summary>Runs when a piece has gone, also while disabled, so that no handler is left behind on it.</summary>
    protected virtual void OnPieceLeft(ISocketable piece) { }

    protected override void OnEnabled()
    {
        Socket?.OnDidAttach += OnDidAttach;
        Socket?.OnDidDetach -= OnDidDetach;
        Socket?.OnDidDetach += OnDidDetach;
    }

    protected override void OnDisabled() => m_Socket?.OnDidAttach -= OnDidAttach;

    protected override void OnDestroyed() => m_Socket?.OnDidDetach -= OnDidDetach;

    private void OnDidAttach(Socket socket, ISocketable piece)
    {
        if (piece.Socketable?.Socket == socket) OnPieceCame(socket, piece);
    }

    private void OnDidDetach(Socket socket, ISocketable piece)
    {
        if (piece.Socketable?.Socket != socket) OnPieceLeft(piece);
    }
}
