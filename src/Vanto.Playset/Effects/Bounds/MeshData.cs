namespace VantoPlayset.Utils.Mesh;

/// <summary>A growing buffer from which a mesh is built. A channel that is present has one entry for each vertex.</summary>
public sealed class MeshData
{
    /// <summary>Starts empty, with room for some vertices and the same channels as another buffer.</summary>
    public MeshData(int initialSize, MeshData source)
    {
        ArgumentNullException.ThrowIfNull(source);

        Vertices = new(initialSize);
        Triangles = new(3 * initialSize);
        Colors = source.Colors is null ? null : new(initialSize);
        Normals = source.Normals is null ? null : new(initialSize);
        UV0 = source.UV0 is null ? null : new(initialSize);
    }

    /// <summary>Starts as a copy of a mesh.</summary>
    public MeshData(TriangleMesh mesh)
    {
        Vertices = [.. mesh.Positions];
        Triangles = [.. mesh.Indices];
        Colors = Channel(mesh.Colors);
        Normals = Channel(mesh.Normals);
        UV0 = Channel(mesh.Uvs());
    }

    /// <summary>The corners.</summary>
    public List<Vector3> Vertices { get; set; }

    /// <summary>Three indices of corners for each triangle.</summary>
    public List<int> Triangles { get; set; }

    /// <summary>The colours of the corners, if they have any.</summary>
    public List<Rgba32>? Colors { get; set; }

    /// <summary>The normals of the corners, if they have any.</summary>
    public List<Vector3>? Normals { get; set; }

    /// <summary>The first texture coordinates of the corners, if they have any.</summary>
    public List<Vector2>? UV0 { get; set; }

    /// <summary>Builds a new mesh of what the buffer holds.</summary>
    public TriangleMesh CreateMesh(string name)
    {
        var mesh = new TriangleMesh([.. Vertices], [.. Triangles], [.. Colors ?? []]) { Name = name };
        if (Normals is not null) mesh.SetNormals([.. Normals]);
        if (UV0 is not null) mesh.SetUvs([.. UV0]);
        mesh.RecalculateBounds();
        return mesh;
    }

    private List<T>? Channel<T>(ReadOnlySpan<T> values) => values.Length > 0 && values.Length == Vertices.Count ? [.. values] : null;
}
