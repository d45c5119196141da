using Clipper2Lib;

namespace VantoPolygon;

/// <summary>An edge turned to point the way of the sweep: upwards, and to the right when it is level.</summary>
/// <param name="Start">The end that the sweep meets first.</param>
/// <param name="End">The other end.</param>
/// <param name="Winding">What crossing the edge from left to right adds to the winding number.</param>
internal readonly record struct SweepEdge(Point64 Start, Point64 End, long Winding)
{
    /// <summary>The lowest x that the edge reaches.</summary>
    public long Left => Math.Min(Start.X, End.X);

    /// <summary>The highest x that the edge reaches.</summary>
    public long Right => Math.Max(Start.X, End.X);

    /// <summary>The edge that a contour runs from one point to another.</summary>
    public static SweepEdge Between(Point64 from, Point64 to, long winding) =>
        Compare(from, to) < 0 ? new(from, to, winding) : new(to, from, -winding);

    /// <summary>All edges of some closed contours, which count some weight for each counter-clockwise round.</summary>
    public static List<SweepEdge> Of(Paths64 contours, long weight = 1)
    {
        List<SweepEdge> edges = [];
        foreach (var contour in contours)
        {
            WorkLimit.Spend(contour.Count * (WorkLimit.Point / 4L));
            for (var i = 0; i < contour.Count; i++)
            {
                Point64 from = contour[i], to = contour[(i + 1) % contour.Count];
                if (IsTooFar(from.X) || IsTooFar(from.Y)) throw new OverflowException("A polygon lies too far out to be tessellated.");
                if (from != to) edges.Add(Between(from, to, -weight));
            }
        }

        return edges;

        static bool IsTooFar(long coordinate) => coordinate is > PolygonTessellator.MaxCoordinate or < -PolygonTessellator.MaxCoordinate;
    }

    /// <summary>Orders points as the sweep meets them.</summary>
    public static int Compare(Point64 a, Point64 b) => a.Y != b.Y ? a.Y.CompareTo(b.Y) : a.X.CompareTo(b.X);

    /// <summary>Twice the area of a triangle, exactly; positive when it runs counter-clockwise.</summary>
    public static Int128 Turn(Point64 a, Point64 b, Point64 c) => Math.BigMul(b.X - a.X, c.Y - a.Y) - Math.BigMul(b.Y - a.Y, c.X - a.X);

    /// <summary>1 for a point left of the edge's line, -1 right of it, 0 on it.</summary>
    public int SideOf(Point64 point) => Int128.Sign(Turn(Start, End, point));
}
