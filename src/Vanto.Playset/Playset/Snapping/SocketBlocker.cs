using VantoCore.Depth;
using VantoPlayset.Core;

namespace VantoPlayset.Sockets;

/// <summary>An invisible shape that keeps pieces from snapping into the sockets behind it.</summary>
public sealed class SocketBlocker : Component
{
    [Authored] internal bool m_AllowsEating;

    private Layer? m_Layer;
    private SocketBlockerMap? m_Map;

    /// <summary>Whether mouths behind the blocker may still eat.</summary>
    public bool AllowsEating => m_AllowsEating;

    /// <summary>The nearest depth layer at or above the blocker.</summary>
    public Layer? Layer => this.CachedInParents(ref m_Layer);

    /// <summary>The nearest map at or above the blocker.</summary>
    public SocketBlockerMap? Map => this.CachedInParents(ref m_Map);

    /// <summary>The shapes that block.</summary>
    public IReadOnlyList<Collider2D> Colliders => Shapes.Colliders;

    private HitShapes Shapes => field ??= new(Object);

    /// <summary>Whether a point of the scene lies in a collider, which stays switched off.</summary>
    public static bool HitTest(Collider2D? collider, Vector2 point) => HitShapes.HitTest(collider, point);

    /// <summary>Whether a socket lies behind the blocker.</summary>
    public bool IsBlocking(Socket? socket) => socket.IsAlive() && IsBlocking(socket.Position, socket.Layer.Rank);

    /// <summary>Whether a point of the scene at a depth rank lies behind the blocker.</summary>
    public bool IsBlocking(Vector2 point, int rank) => rank < Layer?.Rank && Shapes.Contain(point);

    protected override void OnEnabled()
    {
        Shapes.SwitchOff();
        Map?.Add(this);
    }

    protected override void OnDisabled() => m_Map?.Remove(this);
}
