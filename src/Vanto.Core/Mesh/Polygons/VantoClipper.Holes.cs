using Clipper2Lib;

namespace VantoPolygon;

public static partial class VantoClipper
{
    /// <summary>One ring for each outline and island of a tree, with its holes joined to it by bridges.</summary>
    public static Paths64 MergeHoles(PolyTree64? polyTree)
    {
        Paths64 result = [];
        if (polyTree is not null) MergeOutlinesIn(polyTree);
        return result;

        void MergeOutlinesIn(PolyPath64 parent)
        {
            foreach (PolyPath64 outline in parent)
            {
                var holes = Enumerable.Range(0, outline.Count).Select(index => outline[index]).ToList();
                MergeHoles(outline.Polygon ?? [], [.. holes.Select(hole => hole.Polygon ?? [])], result);
                holes.ForEach(MergeOutlinesIn);
            }
        }
    }

    /// <summary>One ring for each area that polygons fill, with its holes joined to it by bridges.</summary>
    public static Paths64 MergeHoles(Paths64? polygons) => MergeHoles(ToPolyTree(polygons));

    /// <summary>Appends an outline with a bridge to each hole; a hole with no outline to its right is left out.</summary>
    public static void MergeHoles(Path64 outerPolygon, Paths64? holePolygons, Paths64 result) =>
        result.Add(holePolygons is { Count: > 0 } ? MergeHolesInternal(outerPolygon, holePolygons) : outerPolygon);

    private static Path64 MergeHolesInternal(Path64 outerPolygon, Paths64 holePolygons)
    {
        Path64 ring = [.. outerPolygon];
        var holes = holePolygons.Where(polygon => polygon.Count > 0).Select(polygon => new Hole(polygon));
        foreach (var hole in holes.OrderByDescending(hole => hole.MaxX))
        {
            var (points, first) = (hole.Polygon, hole.MaxXIndex);
            if (FirstHitToTheRight(ring, points[first]) is not var (edge, landing)) continue;

            // The way back runs one unit beside the way there, so that the ring never repeats a point.
            Path64 detour = [.. points[first..], .. points[..first], points[first] + new Point64(-1, 1), landing + new Point64(1, 1)];
            var known = ring.IndexOf(landing);
            if (known < 0) detour.Insert(0, landing);
            ring.InsertRange(((known < 0 ? edge : known) + 1) % ring.Count, detour);
        }

        return ring;
    }

    private static (int Edge, Point64 Point)? FirstHitToTheRight(Path64 ring, Point64 from)
    {
        (int Edge, Point64 Point)? nearest = null;
        for (var i = 0; i < ring.Count; i++)
        {
            var hits = IntersectRay(from, new(1, 0), ring[i], ring[(i + 1) % ring.Count], out var hit);
            if (hits && hit.X < (nearest?.Point.X ?? long.MaxValue)) nearest = (i, hit);
        }

        return nearest;
    }

    /// <summary>A hole with the point from which its bridge starts.</summary>
    public sealed class Hole
    {
        /// <summary>Finds the first of a ring's rightmost points.</summary>
        public Hole(Path64 polygon)
        {
            Polygon = polygon;
            for (var i = 0; i < polygon.Count; i++)
            {
                if (polygon[i].X > MaxX) (MaxX, MaxXIndex) = (polygon[i].X, i);
            }
        }

        /// <summary>The hole's ring.</summary>
        public Path64 Polygon { get; }

        /// <summary>How far right the ring reaches.</summary>
        public long MaxX { get; } = long.MinValue;

        /// <summary>The first point that reaches so far.</summary>
        public int MaxXIndex { get; }
    }
}
