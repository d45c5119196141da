using VantoPlayset.Core;
using VantoPlayset.Flooring;

namespace VantoPlayset.Sockets;

/// <summary>Offers a piece that was let go the nearest socket that is free, in reach, not blocked and allowed.</summary>
public sealed class SnappingPieceAcceptor : PieceAcceptor
{
    /// <summary>How far aside of what it reaches down to a place can be, when whoever carries it leans.</summary>
    private const float Lean = 1f;

    [Authored] internal float m_DistanceLimit;
    [Authored] internal float m_SpeedLimit;
    [Authored] internal List<SocketProximityMap?> m_ProximityMaps = [];
    [Authored] internal SocketBlockerMap? m_BlockerMap;
    [Authored] internal bool m_AllowMultipleOccupancy;

    private readonly List<SocketProximityPoint> m_Candidates = [];

    /// <summary>Further rules, all of which have to agree.</summary>
    public event Func<Socket, ISocketable, bool>? Validation;

    /// <summary>The greatest distance between a piece's anchor and a socket.</summary>
    public float DistanceLimit { get => m_DistanceLimit; set => m_DistanceLimit = value; }

    /// <summary>The greatest speed of a piece; a faster one was thrown.</summary>
    public float SpeedLimit { get => m_SpeedLimit; set => m_SpeedLimit = value; }

    /// <summary>Whether a socket that holds something is offered too.</summary>
    public bool AllowMultipleOccupancy { get => m_AllowMultipleOccupancy; set => m_AllowMultipleOccupancy = value; }

    /// <summary>The square of the distance limit.</summary>
    public float SqrDistanceLimit => DistanceLimit * DistanceLimit;

    /// <summary>The square of the speed limit.</summary>
    public float SqrSpeedLimit => SpeedLimit * SpeedLimit;

    /// <summary>The blockers to respect.</summary>
    public SocketBlockerMap? BlockerMap => m_BlockerMap.OrNull();

    /// <summary>Where sockets are looked for.</summary>
    public IReadOnlyList<SocketProximityMap?> ProximityMaps => m_ProximityMaps;

    /// <summary>The way from a snapper's socket to the anchor that it would place, or to the piece itself if it has none.</summary>
    public static Vector2 GetDisplacement(SocketSnapper snapper, ISocketable piece) =>
        (AlignableUtil.GetAnchor(piece, snapper.AnchorType)?.Position ?? piece.Moveable?.Position) - snapper.Socket?.Position ?? default;

    /// <summary>The velocity of a piece.</summary>
    public static Vector2 GetVelocity(ISocketable piece) => piece.Moveable?.Velocity ?? default;

    public override Socket? GetAcceptingSocket(ISocketable piece)
    {
        if (piece is not { Socketable: not null, Moveable.Position: var at }) return null;
        if (GrabbableUtil.IsGrabbed(piece) || FloorableUtil.IsFloored(piece)) return null;

        (Socket? Socket, float SqrDistance) best = (null, float.PositiveInfinity);
        var aside = new Vector2(DistanceLimit + Lean);
        foreach (var point in GetPointsBetween(at - aside, at + aside, m_Candidates))
        {
            if (point.Socket is not { } socket || socket.IsPartOf(piece)) continue;
            if (CalculateSqrDistance(socket, piece) is var sqrDistance && sqrDistance < best.SqrDistance) best = (socket, sqrDistance);
        }

        return best.Socket;
    }

    /// <summary>The squared distance between a piece's anchor and a socket, or infinity if the socket will not do.</summary>
    /// <param name="socket">The socket.</param>
    /// <param name="piece">The piece.</param>
    /// <param name="pull">How far the piece is taken to be from where it is.</param>
    public float CalculateSqrDistance(Socket socket, ISocketable piece, Vector2 pull = default)
    {
        if ((!AllowMultipleOccupancy && !socket.IsEmpty) || BlockerMap?.IsBlocked(socket) == true) return float.PositiveInfinity;
        if (SocketSnapper.FindInstance(socket) is not { } snapper) return float.PositiveInfinity;

        var way = GetDisplacement(snapper, piece) + pull;
        var up = socket.Transform.Up.AsVector2();
        way += Math.Clamp(-Vector2.Dot(way, up), 0f, snapper.ReachBelow) * up;
        var sqrDistance = way.LengthSquared();
        var isInReach = sqrDistance <= SqrDistanceLimit && GetVelocity(piece).LengthSquared() <= SqrSpeedLimit;
        return isInReach && IsValidSocket(socket, piece) ? sqrDistance : float.PositiveInfinity;
    }

    /// <summary>The points within the distance limit to either side of a piece. Pass a list to have it cleared and filled.</summary>
    public List<SocketProximityPoint> GetPointsNear(ISocketable piece, List<SocketProximityPoint>? into = null) =>
        piece.Moveable?.Position is { } position
            ? GetPointsBetween(position - new Vector2(DistanceLimit), position + new Vector2(DistanceLimit), into)
            : [];

    /// <summary>The points between two places in the scene. Pass a list to have it cleared and filled.</summary>
    public List<SocketProximityPoint> GetPointsBetween(Vector2 left, Vector2 right, List<SocketProximityPoint>? into = null) =>
        SocketProximityUtil.GetPoints(left, right, m_ProximityMaps, into);

    /// <summary>Whether every further rule lets a piece into a socket.</summary>
    public bool IsValidSocket(Socket socket, ISocketable piece)
    {
        foreach (var allows in Delegate.EnumerateInvocationList(Validation))
        {
            if (!allows(socket, piece)) return false;
        }

        return true;
    }
}
