using VantoSignalFlow;

namespace VantoPlayset.Sockets;

/// <summary>Offers a socket, its place and its position to components that are driven by signals.</summary>
/// <remarks>Keep it off the way from a piece down to that piece's own socket, or the socket takes it for its owner.</remarks>
public sealed class SocketProvider : Component, ISocketProvider, IVectorProvider, ITransformProvider
{
    [Authored] internal Socket? m_Socket;

    public event Action<Socket?, Socket?>? WillChangeSocket;

    public Socket? Socket
    {
        get => m_Socket.OrNull();
        set
        {
            if (value == Socket) return;
            WillChangeSocket?.Invoke(Socket, value);
            m_Socket = value;
        }
    }

    Vector3 IVectorProvider.Value => Socket?.Position.WithZ(0f) ?? default;

    Transform? ITransformProvider.Value => Socket?.Transform;
}
