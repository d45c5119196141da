using System.Runtime.InteropServices;

namespace VantoPolygon.Meshes;

/// <summary>An editable copy of a mesh; each optional channel is either null or as long as the vertices.</summary>
public sealed class MeshData
{
    /// <summary>Starts empty, with the same channels as another.</summary>
    public MeshData(int initialCapacity, MeshData srcMeshData)
    {
        (Vertices, Triangles) = (new(initialCapacity), new(3 * initialCapacity));
        Colors = srcMeshData.Colors is null ? null : new(initialCapacity);
        Normals = srcMeshData.Normals is null ? null : new(initialCapacity);
        UV0 = srcMeshData.UV0 is null ? null : new(initialCapacity);
    }

    /// <summary>Copies a mesh, without the channels that do not match its vertices.</summary>
    public MeshData(TriangleMesh mesh)
    {
        (Vertices, Triangles) = ([.. mesh.Positions], [.. mesh.Indices]);
        (Colors, Normals, UV0) = (Whole(mesh.Colors), Whole(mesh.Normals), Whole(mesh.Uvs()));

        List<T>? Whole<T>(ReadOnlySpan<T> channel) => channel.Length > 0 && channel.Length == mesh.VertexCount ? [.. channel] : null;
    }

    /// <summary>The positions.</summary>
    public List<Vector3> Vertices { get; set; }

    /// <summary>Three vertices for each triangle.</summary>
    public List<int> Triangles { get; set; }

    /// <summary>The vertices' colours.</summary>
    public List<Rgba32>? Colors { get; set; }

    /// <summary>The vertices' normals.</summary>
    public List<Vector3>? Normals { get; set; }

    /// <summary>The vertices' first texture coordinates.</summary>
    public List<Vector2>? UV0 { get; set; }

    /// <summary>A new mesh with this content.</summary>
    public TriangleMesh CreateMesh(string name)
    {
        var mesh = new TriangleMesh { Name = name };
        UpdateMesh(mesh);
        return mesh;
    }

    /// <summary>Gives a mesh this content, emptying the channels that are missing here.</summary>
    public void UpdateMesh(TriangleMesh mesh)
    {
        mesh.SetPositions(CollectionsMarshal.AsSpan(Vertices));
        mesh.SetIndices(CollectionsMarshal.AsSpan(Triangles));
        mesh.SetColors(CollectionsMarshal.AsSpan(Colors));
        mesh.SetNormals(CollectionsMarshal.AsSpan(Normals));
        mesh.SetUvs(CollectionsMarshal.AsSpan(UV0));
    }

    /// <summary>Copies a vertex from data with the same channels, and returns its index here.</summary>
    internal int CopyVertex(MeshData source, int index)
    {
        Vertices.Add(source.Vertices[index]);
        if (source.Colors is { } colors) Colors?.Add(colors[index]);
        if (source.Normals is { } normals) Normals?.Add(normals[index]);
        if (source.UV0 is { } uvs) UV0?.Add(uvs[index]);
        return Vertices.Count - 1;
    }

    /// <summary>Adds another's triangles; a channel that only one of the two has is filled up, colours with white.</summary>
    internal void Append(MeshData other)
    {
        var first = Vertices.Count;
        Colors = Joined(Colors, other.Colors, Rgba32.White);
        Normals = Joined(Normals, other.Normals, default);
        UV0 = Joined(UV0, other.UV0, default);
        Vertices.AddRange(other.Vertices);
        Triangles.AddRange(other.Triangles.Select(index => first + index));

        List<T>? Joined<T>(List<T>? own, List<T>? added, T filler)
        {
            if (own is null && added is null) return null;

            own ??= [.. Enumerable.Repeat(filler, first)];
            own.AddRange(added ?? Enumerable.Repeat(filler, other.Vertices.Count));
            return own;
        }
    }
}
