namespace VantoMesh;

/// <summary>A layer that is drawn in the scene.</summary>
[Requires(typeof(MeshHolder), typeof(MeshRenderer))]
public sealed class MeshAnimatorLayer : AbstractMeshAnimatorLayer
{
    private MeshHolder? m_MeshFilter;
    private MeshRenderer? m_Renderer;

    /// <summary>What holds the present mesh.</summary>
    public MeshHolder? MeshFilter => this.Cached(ref m_MeshFilter);

    /// <summary>What draws it.</summary>
    public MeshRenderer? Renderer => this.Cached(ref m_Renderer);

    public override bool IsVisible => Renderer?.IsVisible ?? false;

    public override Box3 Bounds => Renderer?.Bounds ?? default;

    /// <summary>Makes the child for a layer at a parent's origin, on render layer 0 whatever the parent's is.</summary>
    public static MeshAnimatorLayer CreateLayer(Transform parent, int layerIndex, Material? material)
    {
        var layer = new SceneObject(IndexToName(layerIndex) ?? "", parent).Add<MeshAnimatorLayer>();
        layer.Renderer?.SharedMaterial = material;
        return layer;
    }

    public override void ApplyMesh(TriangleMesh? mesh) => MeshFilter?.Mesh = mesh;
}
