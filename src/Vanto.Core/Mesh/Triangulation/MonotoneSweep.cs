using Clipper2Lib;

namespace VantoPolygon;

/// <summary>Triangulates what edges wind around, as the line passes over it.</summary>
internal sealed class MonotoneSweep : Sweep
{
    private readonly TriangleList m_Triangles = new();

    // What lies right of each open edge, null outside; and what will lie right of the corner that is being passed.
    private readonly List<SweepRegion?> m_Regions = [];
    private SweepRegion? m_Right;

    /// <summary>The triangles of everything whose winding number is not zero.</summary>
    public (List<Point64> Points, List<int> Indices) Triangulate(List<SweepEdge> edges)
    {
        Run(edges);
        return (m_Triangles.Points, m_Triangles.Indices);
    }

    protected override void Arrive(Point64 corner, int first, int count)
    {
        if (count == 0)
        {
            m_Right = LeftOf(first)?.SplitAt(corner);
            return;
        }

        m_Right = m_Regions[first + count - 1];
        m_Right?.AddOnLeft(corner);
        LeftOf(first)?.AddOnRight(corner);
        for (var i = first; i < first + count - 1; i++) m_Regions[i]?.CloseAt(corner);
        m_Regions.RemoveRange(first, count);
    }

    protected override void Leave(Point64 corner, int first, int count)
    {
        if (count == 0)
        {
            if (m_Right is not null) LeftOf(first)?.MergeWith(m_Right);
            return;
        }

        for (var i = first; i < first + count - 1; i++) m_Regions.Insert(i, Open[i].Winding != 0 ? new(new(corner, m_Triangles)) : null);
        m_Regions.Insert(first + count - 1, m_Right);
    }

    private SweepRegion? LeftOf(int edge) => edge > 0 ? m_Regions[edge - 1] : null;
}
