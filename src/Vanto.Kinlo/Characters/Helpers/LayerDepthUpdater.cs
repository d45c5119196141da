using VantoCore.Depth;

namespace VantoKinlo.Utils;

/// <summary>Lends its layer to another one for a while, or keeps it at that one's depth.</summary>
public sealed class LayerDepthUpdater : Component
{
    [Authored] internal Layer? m_TargetLayerDepth;
    [Authored] internal bool m_UpdateAutomatically;
    private Layer? m_Layer;

    /// <summary>The layer on the same object.</summary>
    public Layer? Layer => this.Cached(ref m_Layer);

    /// <summary>Where the layer was before it went to the target.</summary>
    public Layer? PreviousLayerParent { get; set; }

    /// <summary>Chooses the target.</summary>
    public void SetDepthTarget(Layer? target) => m_TargetLayerDepth = target;

    /// <summary>Makes the layer the target's frontmost child.</summary>
    public void AddToTargetLayer()
    {
        if (!m_TargetLayerDepth.IsAlive() || Layer is not { } layer) return;
        PreviousLayerParent = layer.Parent;
        m_TargetLayerDepth.Add(layer);
    }

    /// <summary>Makes the layer the frontmost child of the one that it came from.</summary>
    public void AddToPreviousLayer()
    {
        if (Layer is { } layer) PreviousLayerParent.OrNull()?.Add(layer);
    }

    /// <summary>Brings the layer to the target's depth.</summary>
    public void UpdateDepth()
    {
        if (!m_TargetLayerDepth.IsAlive() || Layer is null) return;
        var depth = m_TargetLayerDepth.Transform.Position.Z;
        if (Transform.Position.Z != depth) Transform.Position = Transform.Position.WithZ(depth);
    }

    protected override void OnFrame()
    {
        if (m_UpdateAutomatically) UpdateDepth();
    }
}
