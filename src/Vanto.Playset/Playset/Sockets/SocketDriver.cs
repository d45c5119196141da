namespace VantoPlayset.Sockets;

/// <summary>A driver of one socket that the scene's socket manager runs for as long as it is enabled.</summary>
public abstract class SocketDriver : Component, ISocketDriver
{
    [Authored] internal Socket? m_Socket;

    public virtual int DriverPriority => 0;

    /// <summary>The socket whose contents are moved: the authored one, or the nearest at or above the driver.</summary>
    public Socket? Socket => this.CachedInParents(ref m_Socket);

    public abstract void UpdateDriver();

    protected override void OnEnabled() => SocketManager.Instance?.AddDriver(this);

    protected override void OnDisabled() => SocketManager.Instance?.RemoveDriver(this);
}
