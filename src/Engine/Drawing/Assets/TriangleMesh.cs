using System.Runtime.InteropServices;

namespace Engine;

/// <summary>Coloured triangles, drawn in the order of their indices and from both sides.</summary>
/// <remarks>Setters copy into storage that is kept, so a mesh can be rewritten every frame without allocating.</remarks>
public sealed class TriangleMesh : GraphicsAsset
{
    [Authored] private List<Vector3> m_Positions = [];
    [Authored] private List<Rgba32> m_Colors = [];
    [Authored] private List<Vector3> m_Normals = [];
    [Authored] private List<Vector2> m_Uv0 = [];
    [Authored] private List<Vector2> m_Uv1 = [];
    [Authored] private List<Vector2> m_Uv2 = [];
    [Authored] private List<int> m_Indices = [];
    [Authored] private Box3 m_Bounds;

    /// <summary>Makes a mesh without triangles.</summary>
    public TriangleMesh() { }

    /// <summary>Makes a mesh from its corners, three indices a triangle and, unless it is white, a colour for each corner.</summary>
    public TriangleMesh(ReadOnlySpan<Vector3> positions, ReadOnlySpan<int> indices, ReadOnlySpan<Rgba32> colors = default)
    {
        SetPositions(positions);
        SetIndices(indices);
        SetColors(colors);
    }

    /// <summary>How many corners there are.</summary>
    public int VertexCount => m_Positions.Count;

    /// <summary>Where the corners lie.</summary>
    public ReadOnlySpan<Vector3> Positions => CollectionsMarshal.AsSpan(m_Positions);

    /// <summary>The corners' colours; corners beyond the end are white.</summary>
    public ReadOnlySpan<Rgba32> Colors => CollectionsMarshal.AsSpan(m_Colors);

    /// <summary>The corners' normals, if any were set; nothing is lit, so drawing ignores them.</summary>
    public ReadOnlySpan<Vector3> Normals => CollectionsMarshal.AsSpan(m_Normals);

    /// <summary>Three corners for each triangle.</summary>
    public ReadOnlySpan<int> Indices => CollectionsMarshal.AsSpan(m_Indices);

    /// <summary>The box by which cameras see the mesh. Setting the positions fits it to them again.</summary>
    public Box3 Bounds { get => m_Bounds; set => m_Bounds = value; }

    /// <summary>How far the bounds reach from the origin in x and y, however the mesh is turned.</summary>
    internal float Radius => (Vector3.Abs(m_Bounds.Center) + m_Bounds.Extents).XY().Length();

    /// <summary>Makes a white square of size 1 around the origin that shows a whole texture upright.</summary>
    public static TriangleMesh Quad() => Quad(new Rect(-0.5f, -0.5f, 1f, 1f), Rgba32.White);

    /// <summary>Makes a rectangle of one colour that shows a whole texture upright.</summary>
    public static TriangleMesh Quad(Rect area, Rgba32 color)
    {
        var quad = new TriangleMesh(
            [new(area.X, area.Y, 0f), new(area.X, area.YMax, 0f), new(area.XMax, area.YMax, 0f), new(area.XMax, area.Y, 0f)],
            [0, 1, 2, 0, 2, 3], [color, color, color, color])
        { Name = "Quad" };
        quad.SetUvs([new(0f, 0f), new(0f, 1f), new(1f, 1f), new(1f, 0f)]);
        return quad;
    }

    /// <summary>One of three sets of texture coordinates, (0, 0) lower left.</summary>
    /// <remarks>Shaders read set 0, and the row of a paint from set 2 or, as canvases write it, set 1.</remarks>
    public ReadOnlySpan<Vector2> Uvs(int set = 0) => CollectionsMarshal.AsSpan(UvSet(set));

    /// <summary>Replaces the corners and fits the bounds to them.</summary>
    public void SetPositions(ReadOnlySpan<Vector3> positions)
    {
        Write(m_Positions, positions);
        RecalculateBounds();
    }

    /// <summary>Replaces the colours.</summary>
    public void SetColors(ReadOnlySpan<Rgba32> colors) => Write(m_Colors, colors);

    /// <summary>Replaces the normals.</summary>
    public void SetNormals(ReadOnlySpan<Vector3> normals) => Write(m_Normals, normals);

    /// <summary>Replaces one of the three sets of texture coordinates.</summary>
    public void SetUvs(ReadOnlySpan<Vector2> uvs, int set = 0) => Write(UvSet(set), uvs);

    /// <summary>Replaces the triangles. A mesh whose indices point past its corners is reported and not drawn.</summary>
    public void SetIndices(ReadOnlySpan<int> indices)
    {
        if (indices.Length % 3 != 0) throw new ArgumentException($"{indices.Length} indices do not make whole triangles.", nameof(indices));
        Write(m_Indices, indices);
    }

    /// <summary>Empties every channel.</summary>
    public void Clear()
    {
        SetPositions([]);
        SetColors([]);
        SetNormals([]);
        SetIndices([]);
        for (var set = 0; set < 3; set++) SetUvs([], set);
    }

    /// <summary>Fits the bounds to the corners again.</summary>
    public void RecalculateBounds() => m_Bounds = Box3.Around(Positions);

    /// <summary>Gives each corner the mean direction of its triangles: towards the viewer, -z, where they run clockwise.</summary>
    public void RecalculateNormals()
    {
        CollectionsMarshal.SetCount(m_Normals, VertexCount);
        var normals = CollectionsMarshal.AsSpan(m_Normals);
        normals.Clear();
        for (var i = 0; i < m_Indices.Count; i += 3)
        {
            var (a, b, c) = (m_Indices[i], m_Indices[i + 1], m_Indices[i + 2]);
            var face = Vector3.Cross(m_Positions[b] - m_Positions[a], m_Positions[c] - m_Positions[a]);
            normals[a] += face;
            normals[b] += face;
            normals[c] += face;
        }

        foreach (ref var normal in normals) normal = normal == default ? default : Vector3.Normalize(normal);
    }

    private List<Vector2> UvSet(int set) => set switch
    {
        0 => m_Uv0,
        1 => m_Uv1,
        2 => m_Uv2,
        _ => throw new ArgumentOutOfRangeException(nameof(set), set, "A mesh has the texture coordinate sets 0, 1 and 2."),
    };

    private void Write<T>(List<T> channel, ReadOnlySpan<T> values)
    {
        CollectionsMarshal.SetCount(channel, values.Length);
        values.CopyTo(CollectionsMarshal.AsSpan(channel));
        IsStale = true;
    }
}
