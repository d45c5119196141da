namespace VantoPolygon.Meshes;

/// <summary>Cuts coloured meshes down to the outline of another mesh.</summary>
public static class StencilledMeshUtil
{
    /// <summary>The part of a mesh that a stencil covers; null when either is missing.</summary>
    public static TriangleMesh? CreateStencilledMesh(TriangleMesh? meshToBeStencilled, TriangleMesh? stencilMesh) =>
        CreateStencilledMesh(meshToBeStencilled, Affine.Identity, stencilMesh, Affine.Identity);

    /// <summary>The part of a placed mesh that a placed stencil covers; null when either is missing.</summary>
    public static TriangleMesh? CreateStencilledMesh(
        TriangleMesh? meshToBeStencilled, Affine meshToBeStencilledMatrix, TriangleMesh? stencilMesh, Affine stencilMeshMatrix)
    {
        if (!meshToBeStencilled.IsAlive() || !stencilMesh.IsAlive()) return null;

        var stencil = VantoClipper.CreatePolygons(stencilMesh, stencilMeshMatrix);
        var areas = ColoredMeshUtil.AreasOf(meshToBeStencilled, meshToBeStencilledMatrix);
        foreach (var area in areas)
        {
            VantoClipper.Intersect(area.PolygonList, stencil, out var covered);
            area.PolygonList = VantoClipper.ToPolygonList(covered);
        }

        return ColoredMeshUtil.Triangulated(areas, $"{meshToBeStencilled.Name}-{stencilMesh.Name}");
    }
}
