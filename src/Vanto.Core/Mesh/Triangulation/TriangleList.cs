using Clipper2Lib;

namespace VantoPolygon;

/// <summary>Collects counter-clockwise triangles that share their corners.</summary>
internal sealed class TriangleList
{
    private readonly Dictionary<Point64, int> m_IndexOf = [];

    /// <summary>Every corner, once.</summary>
    public List<Point64> Points { get; } = [];

    /// <summary>Three corners for each triangle.</summary>
    public List<int> Indices { get; } = [];

    /// <summary>Adds a triangle, unless it has no area.</summary>
    public void Add(Point64 a, Point64 b, Point64 c)
    {
        var turn = SweepEdge.Turn(a, b, c);
        if (turn == 0) return;

        AddCorner(a);
        AddCorner(turn > 0 ? b : c);
        AddCorner(turn > 0 ? c : b);
    }

    private void AddCorner(Point64 point)
    {
        if (m_IndexOf.TryAdd(point, Points.Count)) Points.Add(point);
        Indices.Add(m_IndexOf[point]);
    }
}
