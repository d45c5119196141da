using VantoPlayset.Core;
using VantoPlayset.Flooring;
using VantoPlayset.Sockets;

namespace Nestwick.Holding;

/// <summary>Lets a low hand take what is brought to it: the thing meets the floor first, and would stay where it stands.</summary>
public sealed class OfferToHand : SocketListener
{
    [Authored] internal SnappingPieceAcceptor? m_Acceptor;

    /// <summary>How far from a hand the finger may be as it lets go.</summary>
    [Authored] internal float m_Reach;

    private readonly List<SocketProximityPoint> m_Near = [];

    protected override void OnDidDetach(Socket socket, ISocketable piece)
    {
        if (!FloorableUtil.IsFloored(piece) || GrabbableUtil.GetGrabbable(piece) is not { IsGrabbed: false } released) return;

        // What stands on no floor is asked for by all hands and places near it.
        if (IsOnHand(released.ReleasePosition, piece)) FloorableUtil.GetFloorable(piece)?.ClearFloor();
    }

    private bool IsOnHand(Vector2 finger, ISocketable piece)
    {
        if (m_Acceptor.OrNull() is not { } acceptor) return false;
        foreach (var point in acceptor.GetPointsNear(piece, m_Near))
        {
            if (point.Socket is not { } hand || hand.Get<HandMark>() is null) continue;
            if (Vector2.Distance(hand.Position, finger) > m_Reach) continue;
            if (!float.IsInfinity(acceptor.CalculateSqrDistance(hand, piece))) return true;
        }

        return false;
    }
}
