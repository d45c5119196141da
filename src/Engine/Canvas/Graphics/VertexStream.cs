using System.Runtime.InteropServices;

namespace Engine;

/// <summary>The triangles of a graphic while it is being rebuilt.</summary>
public sealed class VertexStream
{
    private readonly List<CanvasVertex> m_Vertices = [];
    private readonly List<int> m_Indices = [];
    private readonly List<Vector3> m_Positions = [];
    private readonly List<Rgba32> m_Colors = [];
    private readonly List<Vector2> m_Uv0 = [], m_Uv1 = [];

    /// <summary>The corners so far.</summary>
    public ReadOnlySpan<CanvasVertex> Vertices => CollectionsMarshal.AsSpan(m_Vertices);

    /// <summary>Three corners for each triangle so far.</summary>
    public ReadOnlySpan<int> Indices => CollectionsMarshal.AsSpan(m_Indices);

    /// <summary>Drops everything.</summary>
    public void Clear()
    {
        m_Vertices.Clear();
        m_Indices.Clear();
    }

    /// <summary>Appends corners, and triangles whose indices count from the first of these corners.</summary>
    public void Add(ReadOnlySpan<CanvasVertex> vertices, ReadOnlySpan<int> indices)
    {
        foreach (var index in indices) m_Indices.Add(m_Vertices.Count + index);
        m_Vertices.AddRange(vertices);
    }

    /// <summary>Appends triangles of three corners each.</summary>
    public void AddTriangles(ReadOnlySpan<CanvasVertex> corners)
    {
        for (var i = 0; i < corners.Length; i++) m_Indices.Add(m_Vertices.Count + i);
        m_Vertices.AddRange(corners);
    }

    /// <summary>Appends a rectangle that shows a whole texture upright.</summary>
    public void AddQuad(Rect area, Rgba32 color) => Add(
        [
            new(area.Min, color, Vector2.Zero), new(new Vector2(area.X, area.YMax), color, Vector2.UnitY),
            new(area.Max, color, Vector2.One), new(new Vector2(area.XMax, area.Y), color, Vector2.UnitX),
        ],
        [0, 1, 2, 2, 3, 0]);

    /// <summary>Replaces the content of a list by all triangles, as three corners each.</summary>
    public void GetTriangles(List<CanvasVertex> corners)
    {
        corners.Clear();
        foreach (var index in m_Indices) corners.Add(m_Vertices[index]);
    }

    internal void WriteTo(TriangleMesh mesh)
    {
        var positions = Sized(m_Positions);
        var colors = Sized(m_Colors);
        var uv0 = Sized(m_Uv0);
        var uv1 = Sized(m_Uv1);
        for (var i = 0; i < m_Vertices.Count; i++) (positions[i], colors[i], uv0[i], uv1[i]) = m_Vertices[i];

        mesh.SetIndices(Indices);
        mesh.SetPositions(positions);
        mesh.SetColors(colors);
        mesh.SetUvs(uv0);
        mesh.SetUvs(uv1, set: 1);
    }

    private Span<T> Sized<T>(List<T> channel)
    {
        CollectionsMarshal.SetCount(channel, m_Vertices.Count);
        return CollectionsMarshal.AsSpan(channel);
    }
}
