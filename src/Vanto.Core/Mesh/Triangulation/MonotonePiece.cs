using Clipper2Lib;

namespace VantoPolygon;

/// <summary>A polygon whose two sides only rise, cut into triangles as its corners arrive from the bottom up.</summary>
internal sealed class MonotonePiece(Point64 bottom, TriangleList triangles)
{
    // The corners that still lack triangles: all but the first lie on one side and bulge inwards.
    private readonly List<Point64> m_Chain = [bottom];

    /// <summary>Whether the latest corner lies on the left side.</summary>
    public bool EndsOnLeft { get; private set; }

    /// <summary>A new piece that starts at this one's latest corner.</summary>
    public MonotonePiece Branch() => new(m_Chain[^1], triangles);

    /// <summary>Takes in the next corner and cuts off every triangle that it completes.</summary>
    public void Add(Point64 corner, bool onLeft)
    {
        if (onLeft != EndsOnLeft)
        {
            CloseAt(corner);
            m_Chain.RemoveRange(0, m_Chain.Count - 1);
        }

        while (m_Chain is [.., var before, var last] && Int128.Sign(SweepEdge.Turn(before, last, corner)) == (onLeft ? -1 : 1))
        {
            triangles.Add(before, last, corner);
            m_Chain.RemoveAt(m_Chain.Count - 1);
        }

        m_Chain.Add(corner);
        EndsOnLeft = onLeft;
    }

    /// <summary>Fans out from a corner that sees all the waiting ones.</summary>
    public void CloseAt(Point64 corner)
    {
        for (var i = 1; i < m_Chain.Count; i++) triangles.Add(m_Chain[i - 1], m_Chain[i], corner);
    }
}
