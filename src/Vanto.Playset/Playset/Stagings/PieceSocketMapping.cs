using VantoPlayset.Sockets;

namespace VantoPlayset.Stagings;

/// <summary>One piece of a staging, which starts where this object stands.</summary>
public sealed class PieceSocketMapping : Component, IPieceSocketMapping
{
    [Authored] internal string? m_SKU;
    [Authored] internal Socket? m_Socket;

    public string? SKU { get => m_SKU; set => m_SKU = value; }

    public Socket? Socket => m_Socket.OrNull();

    public Vector2 Position => Transform.XY;
}
