namespace VantoDrawing;

/// <summary>The triangles of one render, in arrays that only grow.</summary>
public sealed class LineGeometry
{
    private Rgba32[] m_Colors = [];
    private int[] m_Triangles = [];
    private Vector3[] m_Vertices = [];

    /// <summary>How many colours are in use: one for each corner.</summary>
    public int ColorCount => VertexCount;

    /// <summary>How many indices are in use, three for each triangle.</summary>
    public int TriangleCount { get; private set; }

    /// <summary>How many corners are in use.</summary>
    public int VertexCount { get; private set; }

    /// <summary>The colours in use.</summary>
    public ReadOnlySpan<Rgba32> Colors => m_Colors.AsSpan(0, ColorCount);

    /// <summary>The indices in use.</summary>
    public ReadOnlySpan<int> Triangles => m_Triangles.AsSpan(0, TriangleCount);

    /// <summary>The corners in use.</summary>
    public ReadOnlySpan<Vector3> Vertices => m_Vertices.AsSpan(0, VertexCount);

    /// <summary>Makes room for some more colours.</summary>
    public void AddColorCapacity(int count) => Reserve(ref m_Colors, ColorCount, count);

    /// <summary>Makes room for some more indices.</summary>
    public void AddTriangleCapacity(int count) => Reserve(ref m_Triangles, TriangleCount, count);

    /// <summary>Makes room for some more corners.</summary>
    public void AddVertexCapacity(int count) => Reserve(ref m_Vertices, VertexCount, count);

    /// <summary>Appends corners, and triangles whose indices count from the first of them.</summary>
    public void Add(ReadOnlySpan<(Vector2 Position, Rgba Color)> corners, ReadOnlySpan<int> triangles)
    {
        AddColorCapacity(corners.Length);
        AddTriangleCapacity(triangles.Length);
        AddVertexCapacity(corners.Length);
        foreach (var index in triangles) m_Triangles[TriangleCount++] = VertexCount + index;
        foreach (var (position, color) in corners)
        {
            (m_Vertices[VertexCount], m_Colors[VertexCount]) = (position.WithZ(0f), color);
            VertexCount++;
        }
    }

    /// <summary>Starts again from nothing.</summary>
    public void Reset() => (TriangleCount, VertexCount) = (0, 0);

    /// <summary>Replaces all that a mesh has by what is in use.</summary>
    public void CopyToMesh(TriangleMesh mesh)
    {
        mesh.Clear();
        mesh.SetPositions(Vertices);
        mesh.SetIndices(Triangles);
        mesh.SetColors(Colors);
    }

    private static void Reserve<T>(ref T[] array, int used, int more)
    {
        if (array.Length < used + more) Array.Resize(ref array, 2 * array.Length + more);
    }
}
