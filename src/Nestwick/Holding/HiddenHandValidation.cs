using VantoPlayset.Pieces;
using VantoPlayset.Sockets;
using VantoTouch;

namespace Nestwick.Holding;

/// <summary>Keeps the snapping acceptor on its object from hands that somebody else hides: what they took would be out of sight.</summary>
public sealed class HiddenHandValidation : SnappingRule
{
    /// <summary>How far to either side of a hand the heads and hands of those are who can hide it.</summary>
    private const float Reach = 2f;

    /// <summary>How far to either side of a hand has to be covered too: a paw that peeps out beside a brim shows what it holds.</summary>
    private const float Margin = 0.35f;

    private readonly List<SocketProximityPoint> m_Near = [];
    private readonly List<TouchArea> m_Areas = [];

    protected override Func<Socket, ISocketable, bool> Rule => IsValidSocket;

    /// <summary>False only for a hand that lies behind another piece than the one that is offered.</summary>
    public bool IsValidSocket(Socket hand, ISocketable piece)
    {
        if (hand.Get<HandMark>() is null || Acceptor is not { } acceptor || hand.Layer is not { } layer) return true;
        var (owner, offered) = (FindStack(hand), FindStack(piece.Socketable));
        foreach (var point in acceptor.GetPointsBetween(hand.Position - new Vector2(Reach), hand.Position + new Vector2(Reach), m_Near))
        {
            if (FindStack(point) is { } other && other != owner && other != offered && Covers(other, hand.Position, layer.Rank)) return false;
        }

        return true;
    }

    private static Piece? FindStack(Component? part)
    {
        Piece? lowest = null;
        for (var place = part?.Transform; place is not null; place = place.Parent) lowest = place.Object.Get<Piece>() ?? lowest;
        return lowest;
    }

    private bool Covers(Piece piece, Vector2 place, int rank)
    {
        foreach (var area in piece.Object.GetAllInChildren(into: m_Areas))
        {
            if (area.Priority > rank && Hits(area, place - new Vector2(Margin, 0f)) && Hits(area, place + new Vector2(Margin, 0f))) return true;
        }

        return false;
    }

    private static bool Hits(TouchArea area, Vector2 place) =>
        area.Camera is { } camera && area.HitTest(camera.SceneToScreen(place.WithZ(0f)).XY());
}
