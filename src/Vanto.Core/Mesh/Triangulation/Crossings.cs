using Clipper2Lib;

namespace VantoPolygon;

/// <summary>Cuts edges where they cross, by snap rounding.</summary>
/// <remarks>
/// Rounding a crossing to whole units bends both edges, which can make new crossings without end. Leading every edge through
/// each corner and crossing whose unit square it passes bends all neighbours alike, and provably leaves none.
/// </remarks>
internal static class Crossings
{
    private const int NeighbourCost = 2;
    private const int NearMissCost = 8;

    private static readonly Comparer<Point64> s_SweepOrder = Comparer<Point64>.Create(SweepEdge.Compare);

    /// <summary>The edges in pieces that at most touch or run along each other, sorted along the sweep.</summary>
    public static List<SweepEdge> Untangle(List<SweepEdge> edges)
    {
        var crossings = Find(Sorted(edges));
        if (crossings.Count == 0) return edges;

        Point64[] stops = [.. crossings.Concat(edges.Select(edge => edge.Start)).Concat(edges.Select(edge => edge.End)).Distinct()];
        Array.Sort(stops, s_SweepOrder);

        List<SweepEdge> pieces = [];
        List<Point64> route = [];
        foreach (var edge in edges)
        {
            FindRoute(edge, stops, route);
            for (var i = 1; i < route.Count; i++) pieces.Add(SweepEdge.Between(route[i - 1], route[i], edge.Winding));
        }

        return Sorted(pieces);
    }

    private static List<SweepEdge> Sorted(List<SweepEdge> edges)
    {
        edges.Sort(static (a, b) => SweepEdge.Compare(a.Start, b.Start));
        return edges;
    }

    private static List<Point64> Find(List<SweepEdge> edges)
    {
        List<Point64> crossings = [];
        var open = new (int Index, long Left, long Right, long Top)[edges.Count];
        var openCount = 0;
        for (var index = 0; index < edges.Count; index++)
        {
            var edge = edges[index];
            var (left, right, kept, cost) = (edge.Left, edge.Right, 0, (long)NeighbourCost * openCount);
            foreach (var other in open.AsSpan(0, openCount))
            {
                if (other.Top < edge.Start.Y) continue;

                open[kept++] = other;
                if (other.Right < left || other.Left > right) continue;

                var crosses = Straddles(edge, edges[other.Index]) && Straddles(edges[other.Index], edge);
                if (crosses) crossings.Add(CrossingOf(edge, edges[other.Index]));
                cost += crosses ? WorkLimit.Point : NearMissCost;
            }

            WorkLimit.Spend(cost);
            open[kept] = (index, left, right, edge.End.Y);
            openCount = kept + 1;
        }

        return crossings;
    }

    private static bool Straddles(SweepEdge edge, SweepEdge line) => line.SideOf(edge.Start) * line.SideOf(edge.End) < 0;

    // Exact, with halves going up: a unit square owns its lower and its left side.
    private static Point64 CrossingOf(SweepEdge edge, SweepEdge line)
    {
        var before = Int128.Abs(SweepEdge.Turn(line.Start, line.End, edge.Start));
        var after = Int128.Abs(SweepEdge.Turn(line.Start, line.End, edge.End));
        return new(Between(edge.Start.X, edge.End.X), Between(edge.Start.Y, edge.End.Y));

        long Between(long from, long to) =>
            Math.Min(from, to) + (long)((2 * Math.Abs(to - from) * (from < to ? before : after) + before + after) / (2 * (before + after)));
    }

    private static void FindRoute(SweepEdge edge, Point64[] stops, List<Point64> route)
    {
        var (left, right, step) = (edge.Left, edge.Right, edge.End - edge.Start);
        var first = Array.BinarySearch(stops, new(left, edge.Start.Y), s_SweepOrder) is var found && found < 0 ? ~found : found;
        var cost = 0L;

        route.Clear();
        for (var i = first; i < stops.Length && stops[i].Y <= edge.End.Y; i++, cost++)
        {
            if (stops[i].X < left || stops[i].X > right) continue;

            // The edge runs through the stop's square, or just touches the one corner that the square owns.
            var miss = 2 * SweepEdge.Turn(edge.Start, edge.End, stops[i]);
            if (Int128.Abs(miss) < Math.Abs(step.X) + step.Y || miss == step.X - step.Y) route.Add(stops[i]);
            cost += NeighbourCost;
        }

        WorkLimit.Spend(cost + route.Count * (WorkLimit.Point / 8L));
        if (step.X < 0) route.Sort(static (a, b) => a.Y != b.Y ? a.Y.CompareTo(b.Y) : b.X.CompareTo(a.X));
    }
}
