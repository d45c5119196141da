using Clipper2Lib;

namespace VantoPolygon;

// Products are 64 bits wide: points must lie within 32768 scene units of each other.
public static partial class VantoClipper
{
    /// <summary>Whether a ray meets an edge, and where: a whole number of its directions from its start.</summary>
    public static bool IntersectRay(Point64 p, Point64 dir, Point64 edge0, Point64 edge1, out Point64 intersection)
    {
        intersection = default;
        Point64 edge = edge1 - edge0, offset = p - edge0;
        var denominator = Cross(dir, edge);
        if (denominator == 0) return false;

        var steps = Cross(edge, offset) / denominator;
        if (steps < 0 || !IsShare(Cross(dir, offset), denominator)) return false;

        intersection = new(p.X + steps * dir.X, p.Y + steps * dir.Y);
        return true;
    }

    /// <summary>Whether two segments cross or touch, and where; parallel ones never do.</summary>
    public static bool IntersectSegments(Point64 a0, Point64 a1, Point64 b0, Point64 b1, out Point64 intersection)
    {
        intersection = default;
        Point64 a = a1 - a0, b = b1 - b0, offset = a0 - b0;
        long denominator = Cross(a, b), alongA = Cross(b, offset);
        if (denominator == 0 || !IsShare(alongA, denominator) || !IsShare(Cross(a, offset), denominator)) return false;

        var share = (double)alongA / denominator;
        intersection = new((long)(a0.X + share * a.X), (long)(a0.Y + share * a.Y));
        return true;
    }

    /// <summary>Where a segment first meets a polygon's edges, or null.</summary>
    public static PolygonLineIntersection? IntersectSegment(Point64 a0, Point64 a1, Path64? polygon) =>
        IntersectSegment(a0, a1, ListOf(polygon));

    /// <summary>Where a segment first meets the edges of any of some polygons, or null.</summary>
    public static PolygonLineIntersection? IntersectSegment(Point64 a0, Point64 a1, Paths64? polygons)
    {
        PolygonLineIntersection? nearest = null;
        foreach (var polygon in polygons ?? [])
        {
            for (var i = 0; i < polygon.Count; i++)
            {
                var next = (i + 1) % polygon.Count;
                if (!IntersectSegments(a0, a1, polygon[i], polygon[next], out var hit)) continue;
                if (nearest is not null && SquaredLength(hit - a0) >= SquaredLength(nearest.Intersection - a0)) continue;

                nearest = new()
                {
                    Polygon = polygon,
                    SegmentP0 = a0,
                    SegmentP1 = a1,
                    Intersection = hit,
                    PolygonIndex0 = i,
                    PolygonIndex1 = next,
                };
            }
        }

        return nearest;
    }

    /// <summary>Whether a segment meets a polygon's edges, and where first.</summary>
    public static bool IntersectSegment(Point64 a0, Point64 a1, Path64? polygon, out Point64 intersection) =>
        IntersectSegment(a0, a1, ListOf(polygon), out intersection, out _);

    /// <summary>Whether a segment meets the edges of any of some polygons, where first, and which polygon that is.</summary>
    public static bool IntersectSegment(Point64 a0, Point64 a1, Paths64? polygons, out Point64 intersection, out Path64? intersectedPolygon)
    {
        var hit = IntersectSegment(a0, a1, polygons);
        (intersection, intersectedPolygon) = (hit?.Intersection ?? default, hit?.Polygon);
        return hit is not null;
    }

    private static long Cross(Point64 a, Point64 b) => a.X * b.Y - a.Y * b.X;

    private static long SquaredLength(Point64 v) => v.X * v.X + v.Y * v.Y;

    private static bool IsShare(long part, long whole) => whole > 0 ? part >= 0 && part <= whole : part <= 0 && part >= whole;

    /// <summary>Where a segment meets a polygon.</summary>
    public sealed class PolygonLineIntersection
    {
        /// <summary>The polygon that was hit.</summary>
        public required Path64 Polygon { get; set; }

        /// <summary>The segment's start.</summary>
        public Point64 SegmentP0 { get; set; }

        /// <summary>The segment's end.</summary>
        public Point64 SegmentP1 { get; set; }

        /// <summary>The hit nearest to the segment's start.</summary>
        public Point64 Intersection { get; set; }

        /// <summary>The first point of the edge that was hit.</summary>
        public int PolygonIndex0 { get; set; }

        /// <summary>The second point of that edge.</summary>
        public int PolygonIndex1 { get; set; }
    }
}
