using Clipper2Lib;

namespace VantoPolygon;

/// <summary>Directed edges of closed figures, in any order; two that run opposite ways cancel.</summary>
internal sealed class EdgeSet
{
    private readonly Dictionary<(Point64 From, Point64 To), int> m_Runs = [];

    /// <summary>Adds an edge.</summary>
    public void Add(Point64 from, Point64 to)
    {
        if (from == to) return;

        if (!m_Runs.Remove((to, from), out var back)) m_Runs[(from, to)] = m_Runs.GetValueOrDefault((from, to)) + 1;
        else if (back > 1) m_Runs[(to, from)] = back - 1;
    }

    /// <summary>Strings the edges into rings that pass no point twice and have none in the middle of a straight stretch.</summary>
    public Paths64 TakeRings()
    {
        Dictionary<Point64, Stack<Point64>> exits = [];
        foreach (var ((from, to), count) in m_Runs)
        {
            if (!exits.TryGetValue(from, out var targets)) exits[from] = targets = new(count);
            for (var i = 0; i < count; i++) targets.Push(to);
        }

        // As many edges leave each point as arrive, so a walk can only get stuck where it began.
        Paths64 rings = [];
        Path64 walk = [];
        Dictionary<Point64, int> placeInWalk = [];
        foreach (var start in exits.Keys)
        {
            for (var point = start; exits[point].TryPop(out var next); point = next)
            {
                placeInWalk[point] = walk.Count;
                walk.Add(point);
                if (!placeInWalk.TryGetValue(next, out var first)) continue;

                var ring = walk[first..];
                walk.RemoveRange(first, ring.Count);
                foreach (var passed in ring) placeInWalk.Remove(passed);
                if (CornersOf(ring) is { Count: > 2 } corners) rings.Add(corners);
            }
        }

        m_Runs.Clear();
        return rings;
    }

    private static Path64 CornersOf(List<Point64> ring) =>
        [.. ring.Where((point, i) => SweepEdge.Turn(ring[(i + ring.Count - 1) % ring.Count], point, ring[(i + 1) % ring.Count]) != 0)];
}
