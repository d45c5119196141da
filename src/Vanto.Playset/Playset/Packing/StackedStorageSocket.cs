namespace VantoPlayset.Sockets;

/// <summary>Keeps pieces in a socket, and gives the last one back first.</summary>
public sealed class StackedStorageSocket : Component, IStackedPieceStorage
{
    [Authored] internal Socket? m_Socket;

    /// <summary>Where the pieces are kept.</summary>
    public Socket? Socket => m_Socket.OrNull();

    public void Push(ISocketable? piece) => Socket?.Attach(piece);

    public ISocketable? Pop()
    {
        if (Socket is not { Contents: [.., var last] } socket) return null;
        socket.Detach(last);
        return last;
    }
}
