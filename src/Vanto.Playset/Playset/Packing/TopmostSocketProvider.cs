using VantoSignalFlow;

namespace VantoPlayset.Sockets;

/// <summary>Offers the socket at the top of a stack, and its position.</summary>
public sealed class TopmostSocketProvider : Component, ISocket, IVectorProvider
{
    [Authored] internal Socket? m_StackBase;

    /// <summary>The socket at the bottom.</summary>
    public Socket? StackBase { get => m_StackBase.OrNull(); set => m_StackBase = value; }

    public Socket? Socket => GetTopmostSocket(StackBase);

    public Vector3 Value => Socket?.Position.WithZ(0f) ?? default;

    /// <summary>The socket of the highest piece that has one, or the given socket itself.</summary>
    public static Socket? GetTopmostSocket(Socket? socket)
    {
        while (SocketUtil.GetSocket(socket?.GetFirstContent()) is { } above) socket = above;
        return socket;
    }
}
