using VantoSignalFlow;

namespace VantoPlayset.Sockets;

/// <summary>Turns the socket step of the loop into a signal.</summary>
public sealed class SignalingSocketDriver : SignalSource, ISocketDriver
{
    [Authored] internal int m_DriverPriority;

    public int DriverPriority => m_DriverPriority;

    public void UpdateDriver() => RaiseSignal();

    protected override void OnEnabled() => SocketManager.Instance?.AddDriver(this);

    protected override void OnDisabled() => SocketManager.Instance?.RemoveDriver(this);
}
