using VantoPlayset.Core;
using VantoPlayset.Sockets;

namespace VantoPlayset.Flooring;

/// <summary>A straight floor between the leftmost and the rightmost of the bodies directly below it.</summary>
public sealed class FloorSegment : Component, IFloor, ISocket
{
    [Authored] internal Socket? m_Socket;

    private List<Moveable>? m_Points;

    /// <summary>The socket that holds what stands on the floor.</summary>
    public Socket? Socket => this.CachedInParents(ref m_Socket);

    /// <summary>The bodies of the direct children, as they were when first asked for; they may move.</summary>
    /// <remarks>What already stands on the floor is a child too. Once that has gone home, far out of view, the floor would slope to it.</remarks>
    public IReadOnlyList<Moveable> Points => m_Points ??=
    [
        .. Transform.Children.ToArray().Where(child => child.Object.Get<Floorable>() is null)
            .Select(child => child.Object.Get<Moveable>()).OfType<Moveable>(),
    ];

    /// <summary>The point with the smallest x.</summary>
    public Moveable? LeftPoint => FindOutermost(-1f);

    /// <summary>The point with the largest x.</summary>
    public Moveable? RightPoint => FindOutermost(1f);

    private (Vector2 Start, Vector2 Span) Line =>
        LeftPoint?.Position is { } left && RightPoint?.Position is { } right ? (left, right - left) : default;

    /// <summary>The floor of a socket, or null if the first one at or below it belongs to another.</summary>
    public static FloorSegment? FindInstance(Socket? socket) =>
        SocketUtil.FindCompanion<FloorSegment>(socket, static segment => segment.Socket);

    /// <summary>Whether a share of a line, rounded to four places, lies on it.</summary>
    public static bool IsValidScalar(float t) => Math.Round(t, 4) is >= 0d and <= 1d;

    /// <summary>The cross product in the plane.</summary>
    public static float Cross(Vector2 u, Vector2 v) => u.X * v.Y - u.Y * v.X;

    /// <summary>The unit normal, which points up.</summary>
    public Vector2 CalculateNormal() => NormalOf(Line.Span);

    public FloorPoint GetFloorAt(float x)
    {
        var (start, span) = Line;
        var share = (x - start.X) / span.X;

        // The x is given back as it came: on a long floor, start + span * share would nudge whatever stands there.
        return IsValidScalar(share) ? new(this, new(x, start.Y + span.Y * share), NormalOf(span)) : default;
    }

    public FloorPoint GetFloorBetween(Vector2 a, Vector2 b)
    {
        var (start, span) = Line;
        var crossing = Cross(b - a, span);
        if (crossing == 0f || !IsValidScalar(Cross(start - a, span) / crossing)) return default;

        var share = Cross(start - a, b - a) / crossing;
        return IsValidScalar(share) ? new(this, start + span * Maths.Clamp01(share), NormalOf(span)) : default;
    }

    private static Vector2 NormalOf(Vector2 span) => new Vector2(-span.Y, span.X).Normalized();

    private Moveable? FindOutermost(float side)
    {
        var points = Points;
        Moveable? outermost = null;
        for (var i = 0; i < points.Count; i++)
        {
            if (outermost is null || points[i].Position.X * side > outermost.Position.X * side) outermost = points[i];
        }

        return outermost;
    }
}
