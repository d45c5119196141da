using VantoPlayset.Sockets;

namespace VantoPlayset.Rigs.Behaviours;

/// <summary>Halves a head's tilt for each piece that a socket carries.</summary>
public sealed class OccupiedSocketHeadTiltingModifier : Component, IHeadTiltingModifier
{
    [Authored] internal Socket? m_Socket;

    /// <summary>The socket on the head.</summary>
    public Socket? Socket => m_Socket.OrNull();

    public float GetModifiedHeadTilt(float tilt) => HeadTilt.Loaded(tilt, m_Socket);
}
