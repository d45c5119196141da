using VantoUI;

namespace VantoMesh;

/// <summary>A layer that is drawn on a canvas. Its bounds are those of the mesh, not placed in the scene.</summary>
[Requires(typeof(MeshGraphic))]
public sealed class MeshAnimatorCanvasLayer : AbstractMeshAnimatorLayer
{
    private MeshGraphic? m_Renderer;

    /// <summary>What draws the present mesh.</summary>
    public MeshGraphic? Renderer => this.Cached(ref m_Renderer);

    public override bool IsVisible => Object.ActiveSelf;

    public override Box3 Bounds => Renderer?.Mesh?.Bounds ?? default;

    /// <summary>Makes the child for a layer. It neither fits nor aligns its meshes, so that all frames share one origin and size.</summary>
    public static MeshAnimatorCanvasLayer CreateLayer(Transform parent, int layerIndex, bool raycastTarget)
    {
        var child = new SceneObject(IndexToName(layerIndex) ?? "", parent) { RenderLayer = parent.Object.RenderLayer };
        var graphic = child.Add<MeshGraphic>();
        (graphic.AlignMode, graphic.ScaleMode) = (MeshGraphicAlignMode.None, MeshGraphicScaleMode.None);
        graphic.IsTouchTarget = raycastTarget;
        return child.Add<MeshAnimatorCanvasLayer>();
    }

    public override void ApplyMesh(TriangleMesh? mesh) => Renderer?.Mesh = mesh;
}
