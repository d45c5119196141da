using VantoPlayset.Core;
using VantoPlayset.Flooring;
using VantoPlayset.Sockets;

namespace Nestwick.Holding;

/// <summary>Lets low hands and seats take what a finger presses down to them, though its foot has met the floor on the way.</summary>
public sealed class OfferToLowPlace : SocketListener
{
    [Authored] internal SnappingPieceAcceptor? m_Acceptor;

    private readonly List<SocketProximityPoint> m_Near = [];

    protected override void OnDidDetach(Socket socket, ISocketable piece)
    {
        if (!FloorableUtil.IsFloored(piece) || GrabbableUtil.GetGrabbable(piece) is not { IsGrabbed: false, LastPull: var pull }) return;
        if (!IsWanted(piece, pull)) return;

        // Where the finger wants it to be, the acceptors judge it like any other. If they change their mind, it is lifted back.
        FloorableUtil.GetFloorable(piece)?.ClearFloor();
        piece.Moveable?.Position += pull;
    }

    private bool IsWanted(ISocketable piece, Vector2 pull)
    {
        if (m_Acceptor.OrNull() is not { } acceptor) return false;
        if (SnappingPieceAcceptor.GetVelocity(piece).LengthSquared() > acceptor.SqrSpeedLimit) return false;
        foreach (var point in acceptor.GetPointsNear(piece, m_Near))
        {
            if (point.Socket is not { IsEmpty: true } place || SocketSnapper.FindInstance(place) is not { } snapper) continue;

            // What can stand on the floor and be at the place as well stays on the floor.
            var way = SnappingPieceAcceptor.GetDisplacement(snapper, piece);
            if (way.Y <= 0f && place.Get<HandMark>() is null) continue;
            if ((way + pull).LengthSquared() > acceptor.SqrDistanceLimit || acceptor.BlockerMap?.IsBlocked(place) == true) continue;
            if (!place.IsPartOf(piece) && acceptor.IsValidSocket(place, piece)) return true;
        }

        return false;
    }
}
