using VantoPlayset.Core;
using VantoPlayset.Eating;
using VantoPlayset.Looking;

namespace VantoPlayset.Sockets;

/// <summary>Takes food that is let go, slowly enough, near an open mouth, and picks the nearest for it.</summary>
public sealed class EdiblePieceAcceptor : PieceAcceptor
{
    [Authored] internal float m_DistanceLimit;
    [Authored] internal float m_SpeedLimit;
    [Authored] internal EdiblePieceSocket? m_EdiblePieceSocket;
    [Authored] internal EaterMap? m_EaterMap;
    [Authored] internal SocketBlockerMap? m_BlockerMap;

    private readonly List<IEater> m_Near = [];

    /// <summary>What keeps food from the mouths behind it.</summary>
    public SocketBlockerMap? BlockerMap => m_BlockerMap.OrNull();

    /// <summary>Where the mouths are.</summary>
    public EaterMap? EaterMap => m_EaterMap.OrNull();

    /// <summary>Where the meal takes place.</summary>
    public EdiblePieceSocket? EdiblePieceSocket => m_EdiblePieceSocket.OrNull();

    /// <summary>The square of a mouth's reach.</summary>
    public float SqrDistanceLimit => m_DistanceLimit * m_DistanceLimit;

    /// <summary>The square of the highest speed at which food is caught.</summary>
    public float SqrSpeedLimit => m_SpeedLimit * m_SpeedLimit;

    public override Socket? GetAcceptingSocket(ISocketable piece)
    {
        if (EdiblePieceSocket is not { } meal) return null;
        meal.Eater = EdibleUtil.IsEdible(piece) && !GrabbableUtil.IsGrabbed(piece) ? FindNearestEater(piece) : null;
        return meal.Socket;
    }

    /// <summary>The open mouths within reach to either side of a piece, by rising x. Pass a list to have it cleared and filled.</summary>
    public List<IEater> GetEatersNear(ISocketable piece, List<IEater>? into = null)
    {
        var reach = new Vector2(m_DistanceLimit);
        return EaterMap is { } map && piece.Moveable is { Position: var at } ? map.GetEaters(at - reach, at + reach, into) : [];
    }

    /// <summary>The squared way from a mouth to the piece's look target, or to the piece; infinite if that mouth cannot eat it.</summary>
    public float CalculateSqrDistance(IEater eater, ISocketable piece)
    {
        if (piece.Moveable is not { } body || PieceContainsEater(piece, eater) || EaterIsBlocked(eater)) return float.PositiveInfinity;
        var distance = Vector2.DistanceSquared(body.GetInChildren<ILookTarget>()?.Position ?? body.Position, eater.Position);
        return distance > SqrDistanceLimit || body.Velocity.LengthSquared() > SqrSpeedLimit ? float.PositiveInfinity : distance;
    }

    private static bool PieceContainsEater(ISocketable piece, IEater eater) =>
        eater is Component mouth && piece.Moveable is { } body && mouth.Transform.IsAtOrBelow(body.Transform);

    private bool EaterIsBlocked(IEater eater) => BlockerMap?.IsEaterBlocked(eater.Position, eater.MouthLayer?.Rank ?? 0) ?? false;

    private IEater? FindNearestEater(ISocketable piece)
    {
        var (nearest, least) = (default(IEater), float.PositiveInfinity);
        foreach (var eater in GetEatersNear(piece, m_Near))
        {
            if (CalculateSqrDistance(eater, piece) is var distance && distance < least) (nearest, least) = (eater, distance);
        }

        return nearest;
    }
}
