using Clipper2Lib;

namespace VantoPolygon.Meshes;

/// <summary>Turns fixed-point polygons into a mesh of clockwise triangles in scene units.</summary>
public interface ITriangulator
{
    /// <summary>The mesh of one polygon.</summary>
    TriangleMesh CreateMesh(Path64 polygon);

    /// <summary>The mesh of what some polygons fill by the even-odd rule; it may be null when that is nothing.</summary>
    TriangleMesh? CreateMesh(Paths64? polygons);

    /// <summary>The mesh of outlines with their holes; it may be null when there are none.</summary>
    TriangleMesh? CreateMesh(PolyTree64 polyTree);
}
