namespace VantoPlayset.Sockets;

/// <summary>Puts a scale spring at rest whenever a piece comes into its socket or leaves it.</summary>
public sealed class SocketScaleSpringResetter : Component
{
    [Authored] internal SocketScaleSpring? m_Spring;

    /// <summary>The spring that is reset.</summary>
    public SocketScaleSpring? Spring
    {
        get => m_Spring.OrNull();
        set
        {
            OnDisabled();
            m_Spring = value;
            if (IsActiveAndEnabled) OnEnabled();
        }
    }

    protected override void OnEnabled()
    {
        // A spring that was set before the component woke is subscribed to already.
        OnDisabled();
        Spring?.Socket?.OnDidAttach += OnSocket;
        Spring?.Socket?.OnDidDetach += OnSocket;
    }

    protected override void OnDisabled()
    {
        m_Spring?.Socket?.OnDidAttach -= OnSocket;
        m_Spring?.Socket?.OnDidDetach -= OnSocket;
    }

    private void OnSocket(Socket socket, ISocketable piece)
    {
        if (Spring is { } spring) (spring.Scale, spring.Velocity) = (1f, 0f);
    }
}
