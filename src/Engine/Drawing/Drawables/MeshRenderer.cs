namespace Engine;

/// <summary>Draws the mesh of the <see cref="MeshHolder"/> on its object.</summary>
public sealed class MeshRenderer : Drawable
{
    private MeshHolder? m_Holder;

    /// <summary>The mesh that is drawn, if there is one.</summary>
    public TriangleMesh? Mesh => this.Cached(ref m_Holder)?.Mesh;

    public override Box3 Bounds => (Mesh?.Bounds ?? default).Placed(Transform.LocalToScene);

    /// <summary>Gives an object a mesh and the means to draw it.</summary>
    public static MeshRenderer AddTo(SceneObject item, TriangleMesh? mesh, Material? material = null)
    {
        item.GetOrAdd<MeshHolder>().Mesh = mesh;
        var renderer = item.GetOrAdd<MeshRenderer>();
        renderer.SharedMaterial = material;
        return renderer;
    }

    internal override bool TryGetReach(out Box3 reach)
    {
        reach = default;
        if (Mesh is not { } mesh) return false;

        // A bent tail may swing into view while its straight box is outside: allow it any turn about its origin.
        reach = mesh.Bounds;
        if (SharedMaterial is { Shader.MovesCorners: true })
            reach = new(Vector3.UnitZ * reach.Center.Z, new(new(2f * mesh.Radius), reach.Size.Z));
        reach = reach.Placed(Transform.LocalToScene);
        return true;
    }

    protected override void OnDraw() => Painter.Draw(Mesh, Transform.LocalToScene, SharedMaterial, Properties);
}
