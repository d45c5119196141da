using Clipper2Lib;

namespace VantoPolygon;

/// <summary>A line that moves upwards over edges, corner by corner, and knows the winding number between those it cuts.</summary>
/// <remarks>Every decision is exact integer arithmetic, so shared corners, corners on edges and overlaps need no special care.</remarks>
internal abstract class Sweep
{
    private readonly List<SweepEdge> m_Leaving = [];
    private readonly List<(SweepEdge Edge, long Winding)> m_Open = [];

    /// <summary>The cut edges from left to right, each from its latest corner on, with the winding number on its right.</summary>
    protected IReadOnlyList<(SweepEdge Edge, long Winding)> Open => m_Open;

    /// <summary>Moves over the edges of closed contours, which may cross.</summary>
    protected void Run(List<SweepEdge> edges)
    {
        edges = Crossings.Untangle(edges);
        List<Point64> corners = [.. edges.Select(edge => edge.Start), .. edges.Select(edge => edge.End)];
        corners.Sort(SweepEdge.Compare);

        var next = 0;
        for (var i = 0; i < corners.Count; i++)
        {
            if (i > 0 && corners[i] == corners[i - 1]) continue;

            m_Leaving.Clear();
            while (next < edges.Count && edges[next].Start == corners[i]) m_Leaving.Add(edges[next++]);
            Pass(corners[i]);
        }
    }

    /// <summary>Tells which open edges end at a corner; one that runs through it ends too, and leaves again.</summary>
    protected abstract void Arrive(Point64 corner, int first, int count);

    /// <summary>Tells which edges have taken their place.</summary>
    protected virtual void Leave(Point64 corner, int first, int count) { }

    private void Pass(Point64 corner)
    {
        int first = FirstNotLeftOf(corner), end = first;
        for (; end < m_Open.Count && m_Open[end].Edge.SideOf(corner) == 0; end++)
        {
            if (m_Open[end].Edge.End != corner) m_Leaving.Add(m_Open[end].Edge with { Start = corner });
        }

        WorkLimit.Spend((end - first) * (WorkLimit.Point / 8L));
        Arrive(corner, first, end - first);
        m_Open.RemoveRange(first, end - first);

        m_Leaving.Sort(static (a, b) => a.SideOf(b.End));
        var winding = first > 0 ? m_Open[first - 1].Winding : 0;
        for (var i = 0; i < m_Leaving.Count; i++) m_Open.Insert(first + i, (m_Leaving[i], winding += m_Leaving[i].Winding));
        Leave(corner, first, m_Leaving.Count);
    }

    private int FirstNotLeftOf(Point64 corner)
    {
        int low = 0, high = m_Open.Count;
        while (low < high)
        {
            var middle = (low + high) / 2;
            if (m_Open[middle].Edge.SideOf(corner) < 0) low = middle + 1;
            else high = middle;
        }

        return low;
    }
}
