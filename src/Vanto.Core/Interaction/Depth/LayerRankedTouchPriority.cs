using VantoTouch;

namespace VantoCore.Depth;

/// <summary>Keeps a touch area's priority at its layer's rank, so that a finger picks up what is in front.</summary>
public sealed class LayerRankedTouchPriority : Component
{
    [Authored] internal Layer? m_Layer;
    [Authored] internal TouchArea? m_TouchArea;

    protected override void OnEnabled()
    {
        if (this.CachedInParents(ref m_Layer) is not { } layer) return;
        FollowRank(layer);
        layer.OnDepthDidChange += FollowRank;
    }

    protected override void OnDisabled() => m_Layer?.OnDepthDidChange -= FollowRank;

    private void FollowRank(Layer layer) => this.CachedInParents(ref m_TouchArea)?.Priority = layer.Rank;
}
