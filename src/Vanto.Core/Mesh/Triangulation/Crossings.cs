using Clipper2Lib;

namespace VantoPolygon;

/// <summary>Finds where edges cross. Edges come sorted along the sweep.</summary>
internal static class Crossings
{
    private const int NeighbourCost = 3;
    private const int NearMissCost = 10;

    /// <summary>Counts what a boolean operation on these edges will cost, before the library starts on it and cannot be stopped.</summary>
    public static void SpendOn(List<SweepEdge> edges) => Find(edges);

    /// <summary>Cuts edges where they cross until they only touch.</summary>
    public static List<SweepEdge> Untangle(List<SweepEdge> edges)
    {
        // A cut bends both edges by up to half a unit, which can make a new crossing close by.
        while (Find(edges) is { Count: > 0 } pairs)
        {
            WorkLimit.Spend(edges.Count * (WorkLimit.Point / 4L));
            var wasCut = new bool[edges.Count];
            List<SweepEdge> pieces = [];
            foreach (var (a, b) in pairs)
            {
                if (wasCut[a] || wasCut[b]) continue;

                wasCut[a] = wasCut[b] = true;
                var crossing = CrossingOf(edges[a], edges[b]);
                Cut(edges[a], crossing, pieces);
                Cut(edges[b], crossing, pieces);
            }

            pieces.AddRange(edges.Where((_, index) => !wasCut[index]));
            edges = SweepEdge.Sorted(pieces);
        }

        return edges;
    }

    private static List<(int, int)> Find(List<SweepEdge> edges)
    {
        List<(int, int)> pairs = [];
        var open = new (int Index, long Left, long Right, long Top)[edges.Count];
        var openCount = 0;
        for (var index = 0; index < edges.Count; index++)
        {
            var edge = edges[index];
            long left = Math.Min(edge.Start.X, edge.End.X), right = Math.Max(edge.Start.X, edge.End.X), cost = NeighbourCost * openCount;
            var kept = 0;
            foreach (var other in open.AsSpan(0, openCount))
            {
                if (other.Top < edge.Start.Y) continue;

                open[kept++] = other;
                if (other.Right < left || other.Left > right) continue;

                var crosses = Straddles(edge, edges[other.Index]) && Straddles(edges[other.Index], edge);
                if (crosses) pairs.Add((other.Index, index));
                cost += crosses ? WorkLimit.Point : NearMissCost;
            }

            WorkLimit.Spend(cost);
            open[kept] = (index, left, right, edge.End.Y);
            openCount = kept + 1;
        }

        return pairs;
    }

    private static bool Straddles(SweepEdge edge, SweepEdge line) => line.SideOf(edge.Start) * line.SideOf(edge.End) < 0;

    private static Point64 CrossingOf(SweepEdge a, SweepEdge b)
    {
        double before = (double)SweepEdge.Turn(b.Start, b.End, a.Start), after = (double)SweepEdge.Turn(b.Start, b.End, a.End);
        var share = before / (before - after);
        return a.Start + new Point64((a.End.X - a.Start.X) * share, (a.End.Y - a.Start.Y) * share);
    }

    private static void Cut(SweepEdge edge, Point64 at, List<SweepEdge> pieces)
    {
        if (at != edge.Start) pieces.Add(SweepEdge.Between(edge.Start, at, edge.Winding));
        if (at != edge.End) pieces.Add(SweepEdge.Between(at, edge.End, edge.Winding));
    }
}
