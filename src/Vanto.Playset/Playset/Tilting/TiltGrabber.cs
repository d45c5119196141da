namespace VantoPlayset.Panning;

/// <summary>Lets a <see cref="PanGrabber"/> claim a finger that has travelled its allowance up or down.</summary>
public sealed class TiltGrabber : Component
{
    [Authored] internal PanGrabber? m_PanGrabber;

    /// <summary>How far the finger has travelled up and down while it was free.</summary>
    public float DistanceDragged { get; set; }

    /// <summary>Starts counting afresh.</summary>
    public void ResetDistanceDragged() => DistanceDragged = 0f;

    /// <summary>Counts a step of the finger.</summary>
    public void UpdateDistanceDragged(Vector2 delta) => DistanceDragged += MathF.Abs(delta.Y);

    /// <summary>Whether the finger has travelled the allowance.</summary>
    public bool IsDragOverExpired() => DistanceDragged > m_PanGrabber?.DragOverAllowance;

    protected override void OnEnabled()
    {
        m_PanGrabber?.DidBeginDrag += ResetDistanceDragged;
        m_PanGrabber?.UnboundTouchDragged += UpdateDistanceDragged;
        m_PanGrabber?.ForceClaimUnboundTouch += IsDragOverExpired;
    }

    protected override void OnDisabled()
    {
        m_PanGrabber?.DidBeginDrag -= ResetDistanceDragged;
        m_PanGrabber?.UnboundTouchDragged -= UpdateDistanceDragged;
        m_PanGrabber?.ForceClaimUnboundTouch -= IsDragOverExpired;
    }
}
