using Clipper2Lib;

namespace VantoPolygon;

/// <summary>Keeps the stretches of edge that have the inside on one side only.</summary>
internal sealed class OutlineSweep(Predicate<long> isInside) : Sweep
{
    private readonly EdgeSet m_Border = new();

    /// <summary>The rings around everything whose winding number counts as inside.</summary>
    public Paths64 Trace(List<SweepEdge> edges)
    {
        Run(edges);
        return m_Border.TakeRings();
    }

    protected override void Arrive(Point64 corner, int first, int count)
    {
        for (var i = first; i < first + count; i++)
        {
            var (edge, winding) = Open[i];
            bool left = isInside(winding - edge.Winding), right = isInside(winding);
            if (left && !right) m_Border.Add(edge.Start, corner);
            if (right && !left) m_Border.Add(corner, edge.Start);
        }
    }
}
