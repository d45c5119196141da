namespace VantoPlayset.Sockets;

/// <summary>An acceptor that the scene's socket manager asks for as long as it is enabled.</summary>
public abstract class PieceAcceptor : Component, IPieceAcceptor
{
    [Authored] internal int m_AcceptorPriority;

    public int AcceptorPriority => m_AcceptorPriority;

    public abstract Socket? GetAcceptingSocket(ISocketable piece);

    protected override void OnEnabled() => SocketManager.Instance?.AddAcceptor(this);

    protected override void OnDisabled() => SocketManager.Instance?.RemoveAcceptor(this);
}
