using VantoMesh.Internal;

namespace VantoMesh;

public partial class MeshAnimator
{
    /// <summary>The children that draw, by the index of their layer.</summary>
    public AbstractMeshAnimatorLayer?[]? Layers
    {
        get => m_Layers;
        protected set
        {
            if (!ArrayUtil.Equal(m_Layers, value)) this.Change(ref m_Layers, value);
        }
    }

    /// <summary>The flat box around all layers, at the animator's depth; an empty layer counts as the point where it is.</summary>
    public Box3 Bounds
    {
        get
        {
            Box3? all = null;
            foreach (var layer in m_Layers.AsSpan())
            {
                if (!layer.IsAlive()) continue;
                var box = layer.Bounds;
                if (box.IsEmpty) box = box with { Center = layer.Transform.Position };
                all = all?.Including(box) ?? box;
            }

            var position = Transform.Position;
            return all is { } found ? new(found.Center.WithZ(position.Z), found.Size.WithZ(0f)) : new(position, default);
        }
    }

    /// <summary>Whether any layer is visible.</summary>
    public bool IsVisible => m_Layers is not null && Array.Exists(m_Layers, static layer => layer.IsAlive() && layer.IsVisible);

    /// <summary>How the layers are drawn if the author has not said.</summary>
    public MeshAnimatorRenderMode DetectRenderMode() =>
        this.Get<CanvasRect>() is null ? MeshAnimatorRenderMode.Default : MeshAnimatorRenderMode.Canvas;

    /// <summary>Sees to one child for each layer; those that fit by name are kept, unless forced.</summary>
    protected void Build(bool force)
    {
        var layers = new AbstractMeshAnimatorLayer?[Animation?.LayerCount ?? 0];
        for (var i = Transform.ChildCount - 1; i >= 0; i--)
        {
            // One that an earlier build in this frame gave up would be gone from under the animator at the flush.
            if (Transform.GetChild(i).Object.Get<AbstractMeshAnimatorLayer>() is not { IsDiscarded: false } layer) continue;
            var index = AbstractMeshAnimatorLayer.NameToIndex(layer.Object.Name);
            if (!force && index >= 0 && index < layers.Length && layers[index] is null)
            {
                layers[index] = layer;
                continue;
            }

            layer.IsDiscarded = true;
            Discard(layer.Object);
        }

        var isOnCanvas = (m_RenderMode == MeshAnimatorRenderMode.Auto ? DetectRenderMode() : m_RenderMode) == MeshAnimatorRenderMode.Canvas;
        for (var i = 0; i < layers.Length; i++)
        {
            layers[i] ??= isOnCanvas
                ? MeshAnimatorCanvasLayer.CreateLayer(Transform, i, m_RaycastTarget)
                : MeshAnimatorLayer.CreateLayer(Transform, i, FindDefaultMaterial());
        }

        Layers = layers;
        if (isOnCanvas && m_EnableCanvasOptimization) BuildCanvasOptimization();
        else RemoveCanvasOptimization();
    }

    /// <summary>The material of new scene layers: none, which shows the meshes' own colours.</summary>
    protected virtual Material? FindDefaultMaterial() => null;

    private static void Discard(Node? node)
    {
        if (GameLoop.IsPlaying) node.Destroy();
        else node.DestroyNow();
    }

    private void ShowFrame()
    {
        var animation = Animation;
        for (var i = 0; i < m_Layers?.Length; i++) m_Layers[i].OrNull()?.ApplyMesh(animation?.GetMesh(m_CurrentIndex, i));
    }

    private void BuildCanvasOptimization()
    {
        AddSubCanvas();
        if (m_RaycastTarget) AddGraphicRaycaster();
        else RemoveGraphicRaycaster();
    }

    private void RemoveCanvasOptimization()
    {
        RemoveGraphicRaycaster();
        RemoveSubCanvas();
    }

    private void AddSubCanvas() => Object.GetOrAdd<Canvas>().SnapsToPixels = false;

    private void RemoveSubCanvas() => Discard(this.Get<Canvas>());

    private void AddGraphicRaycaster() => Object.GetOrAdd<CanvasHitTester>();

    private void RemoveGraphicRaycaster() => Discard(this.Get<CanvasHitTester>());
}
