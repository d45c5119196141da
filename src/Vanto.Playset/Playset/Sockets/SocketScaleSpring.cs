using VantoSignalFlow;

namespace VantoPlayset.Sockets;

/// <summary>Springs the scale of the socket on its object back to 1, so that a piece put in at scale 0 pops up.</summary>
public sealed class SocketScaleSpring : SignalRelay
{
    [Authored] internal float m_Stiffness;
    [Authored] internal float m_Damping;

    private Socket? m_Socket;

    /// <summary>The socket that is scaled.</summary>
    public Socket? Socket => this.Cached(ref m_Socket);

    /// <summary>The change of scale in a frame.</summary>
    public float Velocity { get; set; }

    /// <summary>The socket's scale.</summary>
    public float Scale { get => Socket?.Scale ?? 1f; set => Socket?.Scale = value; }

    /// <summary>Does one frame of the spring, and signals.</summary>
    public void UpdateSpring()
    {
        if (Socket is not { } socket) return;
        Velocity = Velocity * (1f - m_Damping) + m_Stiffness * (1f - socket.Scale);

        // Writing the same scale again would still have everything below the socket placed anew.
        if (socket.Scale + Velocity != socket.Scale) socket.Scale += Velocity;
        RaiseSignal();
    }

    protected override void OnAuthored() => (m_Stiffness, m_Damping) = (0.125f, 0.3f);

    protected override void OnSignal() => UpdateSpring();
}
