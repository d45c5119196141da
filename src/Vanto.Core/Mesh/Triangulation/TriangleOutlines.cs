using Clipper2Lib;

namespace VantoPolygon;

/// <summary>Turns triangles back into polygons.</summary>
internal static class TriangleOutlines
{
    /// <summary>The border of all that the triangles cover (non-zero), or of what they cover an odd number of times (even-odd).</summary>
    public static Paths64 Union(Path64 points, ReadOnlySpan<int> indices, FillRule rule)
    {
        // An edge between two triangles changes nothing, and the clipping library is slower and less tidy with it than without.
        Dictionary<(Point64 From, Point64 To), int> runs = [];
        for (var i = 0; i + 2 < indices.Length; i += 3)
        {
            Point64 a = points[indices[i]], b = points[indices[i + 1]], c = points[indices[i + 2]];
            if (SweepEdge.Turn(a, b, c) < 0) (b, c) = (c, b);

            Run(a, b);
            Run(b, c);
            Run(c, a);
        }

        return PolygonTessellator.Outline(Loops(runs), rule);

        void Run(Point64 from, Point64 to)
        {
            if (from == to) return;

            if (!runs.Remove((to, from), out var back)) runs[(from, to)] = runs.GetValueOrDefault((from, to)) + 1;
            else if (back > 1) runs[(to, from)] = back - 1;
        }
    }

    // As many edges leave each point as arrive, so following any of them always leads back to the start.
    private static Paths64 Loops(Dictionary<(Point64 From, Point64 To), int> runs)
    {
        Dictionary<Point64, Stack<Point64>> exits = [];
        foreach (var ((from, to), count) in runs)
        {
            if (!exits.TryGetValue(from, out var targets)) exits[from] = targets = new(count);
            for (var i = 0; i < count; i++) targets.Push(to);
        }

        Paths64 loops = [];
        foreach (var (start, targets) in exits)
        {
            while (targets.TryPop(out var point))
            {
                Path64 loop = [start];
                for (; point != start; point = exits[point].Pop()) loop.Add(point);
                loops.Add(loop);
            }
        }

        return loops;
    }
}
