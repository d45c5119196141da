using VantoPlayset.Sockets;

namespace Nestwick.Holding;

/// <summary>Marks a socket, while it is enabled, as a hand or part of a stack in one.</summary>
public sealed class HoldingSocket : Component
{
    private Socket? m_Socket;

    /// <summary>The socket on the same object.</summary>
    public Socket? Socket => this.Cached(ref m_Socket);
}
