namespace VantoPlayset.Sockets;

/// <summary>A companion of one socket that hears of every coming and going for as long as it is enabled.</summary>
public abstract class SocketListener : Component
{
    [Authored] internal Socket? m_Socket;

    /// <summary>The socket that is listened to: the authored one, or the nearest at or above the object.</summary>
    public virtual Socket? Socket => this.CachedInParents(ref m_Socket);

    /// <summary>The socket that the author chose, for a listener that looks elsewhere without one.</summary>
    protected Socket? AuthoredSocket => m_Socket.OrNull();

    /// <summary>Runs after a piece was attached.</summary>
    protected virtual void OnDidAttach(Socket socket, ISocketable piece) { }

    /// <summary>Runs after a piece has left.</summary>
    protected virtual void OnDidDetach(Socket socket, ISocketable piece) { }

    protected override void OnEnabled()
    {
        Socket?.OnDidAttach += OnDidAttach;
        Socket?.OnDidDetach += OnDidDetach;
    }

    protected override void OnDisabled()
    {
        m_Socket?.OnDidAttach -= OnDidAttach;
        m_Socket?.OnDidDetach -= OnDidDetach;
    }
}
