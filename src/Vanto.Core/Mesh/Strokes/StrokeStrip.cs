using VantoPolygon;

namespace VantoVectorGraphics;

/// <summary>The triangles of a stroke, grown in pairs of points: the one on the normal's side first, then the one opposite.</summary>
internal readonly record struct StrokeStrip(List<Vector2> Vertices, List<int> Indices)
{
    /// <summary>Adds a point and returns its index.</summary>
    public int Add(Vector2 point)
    {
        Vertices.Add(point);
        return Vertices.Count - 1;
    }

    /// <summary>Adds a triangle.</summary>
    public void AddTriangle(int a, int b, int c) => Indices.AddRange(a, b, c);

    /// <summary>Adds a pair that nothing leads to, and returns the index of its first point.</summary>
    public int Start(Vector2 positive, Vector2 negative)
    {
        Add(positive);
        return Add(negative) - 1;
    }

    /// <summary>Adds a pair and the quad from the pair before, and returns the index of its first point.</summary>
    public int Extend(Vector2 positive, Vector2 negative)
    {
        var pair = Start(positive, negative);
        if (pair > 0) Bridge(pair - 2, pair);
        return pair;
    }

    /// <summary>Adds the quad between two pairs.</summary>
    public void Bridge(int from, int to) => Indices.AddRange(from, to + 1, from + 1, from, to, to + 1);

    /// <summary>Adds the inner points of an arc that turns a spoke clockwise around a centre.</summary>
    public void AddArc(Vector2 center, Vector2 spoke, float angle, int steps)
    {
        WorkLimit.Spend((long)steps * WorkLimit.Point);
        for (var i = 1; i < steps; i++) Add(center + Matrix2D.RotateLH(angle * i / steps) * spoke);
    }

    /// <summary>Fans out from a hub over a rim: its first point, a run of points in between, and its last.</summary>
    public void AddFan(int hub, int first, Range between, int last)
    {
        for (var next = between.Start.Value; next < between.End.Value; first = next++) AddTriangle(hub, first, next);
        AddTriangle(hub, first, last);
    }
}
