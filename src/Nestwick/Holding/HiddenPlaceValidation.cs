using VantoPlayset.Pieces;
using VantoPlayset.Sockets;
using VantoTouch;

namespace Nestwick.Holding;

/// <summary>Keeps the snapping acceptor above it from places that somebody hides: what they took would be out of sight.</summary>
public sealed class HiddenPlaceValidation : SnappingRule
{
    /// <summary>How far to either side of a place the heads and hands of those are who can hide it.</summary>
    private const float Reach = 3f;

    /// <summary>The share of a thing that has to show: a mere tip passes for a part of whoever stands before it.</summary>
    private const float Peep = 0.3f;

    /// <summary>The same for characters, who are known by an ear or a tail.</summary>
    private const float EarOrTail = 0.1f;

    /// <summary>How many points of a piece are looked at from side to side, and from top to bottom.</summary>
    private const int Samples = 5;

    private readonly List<SocketProximityPoint> m_Near = [];
    private readonly List<TouchArea> m_Areas = [];
    private readonly HashSet<Piece> m_Others = [];
    private readonly List<TouchArea> m_Covers = [];

    protected override Func<Socket, ISocketable, bool> Rule => IsValidSocket;

    /// <summary>False only for what would be behind other pieces.</summary>
    public bool IsValidSocket(Socket place, ISocketable piece)
    {
        if (SocketSnapper.FindInstance(place) is not { } snapper || place.Layer is not { } layer) return true;
        if (piece.Socketable is not { } offered || offered.GetInChildren<TouchArea>()?.Bounds is not { } bounds) return true;

        FindCovers(place, offered, layer.Rank);
        if (m_Covers.Count == 0) return true;

        // A bed tilts what lies in it.
        var anchor = place.Position + SnappingPieceAcceptor.GetDisplacement(snapper, piece);
        var turn = place.Transform.Angle - offered.Transform.Angle;

        offered.Object.GetAllInChildren(into: m_Areas);
        var least = offered.Get<Holdable>() is null ? EarOrTail : Peep;
        var (drawn, seen) = (0, 0);

        // From the top down: heads are what shows most often.
        for (var i = 0; i < Samples * Samples; i++)
        {
            var share = new Vector2(i % Samples + 0.5f, i / Samples + 0.5f) / Samples;
            var point = bounds.Max.XY() - share * bounds.Size.XY();
            if (!IsHit(m_Areas, point)) continue;
            drawn++;
            if (!IsHit(m_Covers, place.Position + (point - anchor).Rotated(turn))) seen++;
            if (seen >= least * Samples * Samples) return true;
        }

        return seen >= least * drawn;
    }

    private static Piece? FindStack(Component? part)
    {
        Piece? lowest = null;
        for (var place = part?.Transform; place is not null; place = place.Parent) lowest = place.Object.Get<Piece>() ?? lowest;
        return lowest;
    }

    /// <summary>Whether a point is on what is drawn. The rim around a piece, with a priority below 0, is not.</summary>
    private static bool IsHit(List<TouchArea> areas, Vector2 point)
    {
        foreach (var area in areas)
        {
            if (area.Priority >= 0 && area.Camera is { } camera && area.HitTest(camera.SceneToScreen(point.WithZ(0f)).XY())) return true;
        }

        return false;
    }

    private void FindCovers(Socket place, Socketable thing, int rank)
    {
        m_Others.Clear();
        m_Covers.Clear();
        var (owner, offered) = (FindStack(place), FindStack(thing));
        Acceptor?.GetPointsBetween(place.Position - new Vector2(Reach), place.Position + new Vector2(Reach), m_Near);
        foreach (var point in m_Near)
        {
            if (FindStack(point) is not { } other || other == owner || other == offered || !m_Others.Add(other)) continue;
            foreach (var area in other.Object.GetAllInChildren(into: m_Areas))
            {
                if (area.Priority > rank) m_Covers.Add(area);
            }
        }
    }
}
