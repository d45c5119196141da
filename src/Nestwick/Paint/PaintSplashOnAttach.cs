using VantoCore.Depth;
using VantoPlayset.Core;
using VantoPlayset.Sockets;

namespace Nestwick.Paint;

/// <summary>Splashes when a piece is about to land in the paint, on in the way that the piece came.</summary>
public sealed class PaintSplashOnAttach : PaintSocketListener
{
    [Authored] internal Moveable? m_SplashMoveable;
    [Authored] internal PaintSplashDriver? m_PaintSplashDriver;
    [Authored] internal Layer? m_SplashLayer;
    [Authored] internal float m_BurstMagnitudeClamp = 0.4f;

    private Socket? m_SocketBelow;

    /// <summary>The paint's socket: the authored one, or the first at or below the object.</summary>
    public override Socket? Socket => AuthoredSocket ?? this.CachedInChildren(ref m_SocketBelow);

    /// <summary>Makes a burst at the splash point that leans one way.</summary>
    public void CreateSplash(Vector2 direction)
    {
        if (!m_SplashLayer.IsAlive() || !m_SplashMoveable.IsAlive()) return;
        m_PaintSplashDriver.OrNull()?.CreateBurst(m_SplashLayer, m_SplashMoveable.Position, direction.ClampLength(m_BurstMagnitudeClamp));
    }

    protected override void OnEnabled() => Socket?.OnWillAttach += OnWillAttach;

    protected override void OnDisabled() => Socket?.OnWillAttach -= OnWillAttach;

    private void OnWillAttach(Socket socket, ISocketable piece)
    {
        if (PieceHasValidSKU(piece) && m_SplashMoveable?.Position - piece.Moveable?.Position is { } direction) CreateSplash(direction);
    }
}
