using Clipper2Lib;

namespace VantoPolygon;

/// <summary>Sweeps a line upwards over edges that may touch but not cross, and triangulates what they wind around on the way.</summary>
/// <remarks>Every decision is exact integer arithmetic, so holes, shared corners and corners on edges need no special care.</remarks>
internal sealed class MonotoneSweep
{
    private readonly TriangleList m_Triangles = new();
    private readonly List<OpenEdge> m_Open = [];
    private readonly List<SweepEdge> m_Leaving = [];

    /// <summary>Triangulates edges that are sorted along the sweep.</summary>
    public (List<Point64> Points, List<int> Indices) Run(List<SweepEdge> edges)
    {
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

        return (m_Triangles.Points, m_Triangles.Indices);
    }

    private void Pass(Point64 corner)
    {
        int first = FirstNotLeftOf(corner), end = first;
        for (; end < m_Open.Count && m_Open[end].Edge.SideOf(corner) == 0; end++)
        {
            if (m_Open[end].Edge.End != corner) m_Leaving.Add(m_Open[end].Edge with { Start = corner });
        }

        var outside = first > 0 ? m_Open[first - 1] : default;
        SweepRegion? left = outside.Region, right;
        if (first == end)
        {
            right = left?.SplitAt(corner);
        }
        else
        {
            right = m_Open[end - 1].Region;
            left?.AddOnRight(corner);
            right?.AddOnLeft(corner);
            for (var i = first; i < end - 1; i++) m_Open[i].Region?.CloseAt(corner);
            m_Open.RemoveRange(first, end - first);
        }

        if (m_Leaving.Count == 0 && right is not null) left?.MergeWith(right);

        m_Leaving.Sort(static (a, b) => a.SideOf(b.End));
        var winding = outside.Winding;
        for (var i = 0; i < m_Leaving.Count; i++)
        {
            winding += m_Leaving[i].Winding;
            var region = i == m_Leaving.Count - 1 ? right : winding != 0 ? new SweepRegion(new(corner, m_Triangles)) : null;
            m_Open.Insert(first + i, new(m_Leaving[i], winding, region));
        }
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

    // An edge that the line cuts, with the winding number on its right and, where that is inside, the region there.
    private readonly record struct OpenEdge(SweepEdge Edge, int Winding, SweepRegion? Region);
}
