using Clipper2Lib;

namespace VantoPolygon.Meshes;

/// <summary>The usual triangulator: it takes any polygons, and adds no point but where they cross.</summary>
public sealed class LibTessTriangulator : ITriangulator
{
    /// <summary>Replaces a mesh's positions and triangles with those of a tree.</summary>
    public static void UpdateMesh(TriangleMesh mesh, PolyTree64 polyTree)
    {
        Triangulate(polyTree, out var vertices, out var triangles);
        mesh.SetPositions(vertices);
        mesh.SetIndices(triangles);
    }

    /// <summary>The clockwise triangles of a tree, in scene units.</summary>
    public static void Triangulate(PolyTree64 polyTree, out Vector3[] vertices, out int[] triangles)
    {
        var (points, indices) = PolygonTessellator.Tessellate(VantoClipper.ToPolygonList(polyTree), FillRule.NonZero);
        indices.Reverse();
        (vertices, triangles) = ([.. points.Select(VantoClipper.ToVector3)], [.. indices]);
    }

    public TriangleMesh CreateMesh(Path64 polygon) => CreateMesh(VantoClipper.ToPolyTree([polygon]));

    public TriangleMesh? CreateMesh(Paths64? polygons) => polygons is null ? null : CreateMesh(VantoClipper.ToPolyTree(polygons));

    public TriangleMesh CreateMesh(PolyTree64 polyTree)
    {
        var mesh = new TriangleMesh { Name = Triangulator.MeshName };
        UpdateMesh(mesh, polyTree);
        return mesh;
    }
}
