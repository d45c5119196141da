using Clipper2Lib;

namespace VantoPolygon;

public static partial class VantoClipper
{
    /// <summary>The polygons around what a placed mesh covers an odd number of times; null when that is nothing.</summary>
    public static Paths64? CreatePolygons(TriangleMesh? mesh, Affine transform)
    {
        if (!mesh.IsAlive()) return null;

        var points = ToPolygon(mesh.Positions.ToArray().Select(transform.Point));
        return PolygonTessellator.Outline(points, mesh.Indices, FillRule.EvenOdd) is { Count: > 0 } polygons ? polygons : null;
    }

    /// <summary>The polygons of a mesh in its own space, or null.</summary>
    public static Paths64? CreatePolygons(TriangleMesh? mesh) => CreatePolygons(mesh, Affine.Identity);

    /// <summary>The first polygon of a placed mesh, or null.</summary>
    public static Path64? CreatePolygon(TriangleMesh? mesh, Affine transform) => CreatePolygons(mesh, transform)?[0];

    /// <summary>The first polygon of a mesh in its own space, or null.</summary>
    public static Path64? CreatePolygon(TriangleMesh? mesh) => CreatePolygons(mesh)?[0];

    /// <summary>The polygons of a mesh on an object, in scene space, or null.</summary>
    public static Paths64? CreatePolygons(TriangleMesh? mesh, Transform transform) => CreatePolygons(mesh, transform.LocalToScene);

    /// <summary>The first polygon of a mesh on an object, in scene space, or null.</summary>
    public static Path64? CreatePolygon(TriangleMesh? mesh, Transform transform) => CreatePolygons(mesh, transform)?[0];

    /// <summary>The polygons of a mesh on one object, in another's space, or null.</summary>
    public static Paths64? CreatePolygons(TriangleMesh? mesh, Transform meshTransform, Transform relativeTo) =>
        CreatePolygons(mesh, relativeTo.SceneToLocal * meshTransform.LocalToScene);

    /// <summary>The first polygon of a mesh on one object, in another's space, or null.</summary>
    public static Path64? CreatePolygon(TriangleMesh? mesh, Transform meshTransform, Transform relativeTo) =>
        CreatePolygons(mesh, meshTransform, relativeTo)?[0];

    /// <summary>The polygons of the mesh that an object shows, in scene space, or null.</summary>
    public static Paths64? CreatePolygons(MeshHolder holder) => CreatePolygons(holder.Mesh, holder.Transform);

    /// <summary>The first polygon of the mesh that an object shows, in scene space, or null.</summary>
    public static Path64? CreatePolygon(MeshHolder holder) => CreatePolygons(holder)?[0];

    /// <summary>The polygons of the mesh that an object shows, in another's space, or null.</summary>
    public static Paths64? CreatePolygons(MeshHolder holder, Transform relativeTo) =>
        CreatePolygons(holder.Mesh, holder.Transform, relativeTo);

    /// <summary>The first polygon of the mesh that an object shows, in another's space, or null.</summary>
    public static Path64? CreatePolygon(MeshHolder holder, Transform relativeTo) => CreatePolygons(holder, relativeTo)?[0];
}
