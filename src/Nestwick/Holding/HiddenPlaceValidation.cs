using VantoPlayset.Pieces;
using VantoPlayset.Sockets;
using VantoTouch;

namespace Nestwick.Holding;

/// <summary>Keeps the snapping acceptor on its object from places that somebody hides: what they took would be out of sight.</summary>
public sealed class HiddenPlaceValidation : SnappingRule
{
    /// <summary>How far to either side of a place the heads and hands of those are who can hide it.</summary>
    private const float Reach = 2f;

    /// <summary>How much of a thing, from its middle outwards, has to be covered: what peeps out is still seen.</summary>
    private const float Core = 0.5f;

    private static readonly Vector2[] s_Corners = [new(-1f, -1f), new(1f, -1f), new(-1f, 1f), new(1f, 1f)];

    private readonly List<SocketProximityPoint> m_Near = [];
    private readonly List<TouchArea> m_Areas = [];

    protected override Func<Socket, ISocketable, bool> Rule => IsValidSocket;

    /// <summary>False only for a thing that would be behind another piece.</summary>
    public bool IsValidSocket(Socket place, ISocketable piece)
    {
        if (Acceptor is not { } acceptor || SocketSnapper.FindInstance(place) is not { } snapper) return true;
        if (piece.Socketable is not { } thing || thing.Get<Holdable>() is null) return true;
        if (thing.GetInChildren<TouchArea>()?.Bounds is not { } bounds || place.Layer is not { } layer) return true;

        var middle = bounds.Center.XY() - SnappingPieceAcceptor.GetDisplacement(snapper, piece);
        var (owner, offered) = (FindStack(place), FindStack(thing));
        acceptor.GetPointsBetween(place.Position - new Vector2(Reach), place.Position + new Vector2(Reach), m_Near);
        foreach (var corner in s_Corners)
        {
            if (!IsCovered(middle + Core * corner * bounds.Extents.XY(), layer.Rank, owner, offered)) return true;
        }

        return false;
    }

    private static Piece? FindStack(Component? part)
    {
        Piece? lowest = null;
        for (var place = part?.Transform; place is not null; place = place.Parent) lowest = place.Object.Get<Piece>() ?? lowest;
        return lowest;
    }

    private bool IsCovered(Vector2 place, int rank, Piece? owner, Piece? offered)
    {
        foreach (var point in m_Near)
        {
            if (FindStack(point) is { } other && other != owner && other != offered && Covers(other, place, rank)) return true;
        }

        return false;
    }

    private bool Covers(Piece piece, Vector2 place, int rank)
    {
        foreach (var area in piece.Object.GetAllInChildren(into: m_Areas))
        {
            if (area.Priority > rank && area.Camera is { } camera && area.HitTest(camera.SceneToScreen(place.WithZ(0f)).XY())) return true;
        }

        return false;
    }
}
