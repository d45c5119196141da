namespace VantoPlayset.Panning;

/// <summary>Lets the content follow the finger of a <see cref="Panning.PanDragger"/> up and down too.</summary>
public sealed class TiltDragger : Component
{
    [Authored] internal PanDragger? m_PanDragger;
    [Authored] internal TiltBounds? m_Bounds;
    [Authored] internal float m_Stiffness = 0.2f;

    /// <summary>The dragger that is followed.</summary>
    public PanDragger? PanDragger => m_PanDragger.OrNull();

    /// <summary>The limits.</summary>
    public TiltBounds? Bounds => m_Bounds.OrNull();

    /// <summary>The share of the way to the finger that each frame covers.</summary>
    public float Stiffness { get => m_Stiffness; set => m_Stiffness = Maths.Clamp01(value); }

    /// <summary>Where the drag wants the content.</summary>
    public Vector2 TargetPosition { get; set => field = ClampedTargetPosition(value); }

    /// <summary>A pan position, brought back to within the bleed limit.</summary>
    public Vector2 ClampedTargetPosition(Vector2 point) => point - (Bounds?.GetOverbleed(point) ?? default);

    /// <summary>Starts a drag from where the content is.</summary>
    public void ResetTargetPosition() => TargetPosition = PanDragger?.Moveable?.Position ?? default;

    /// <summary>Replaces the content's upward velocity with the pull towards the finger.</summary>
    public void ApplyDragForce()
    {
        if (PanDragger is not { Moveable: { } content } pan) return;
        TargetPosition += pan.DragVector;
        content.Velocity = content.Velocity with { Y = pan.MotionScale * m_Stiffness * (TargetPosition.Y - content.Position.Y) };
    }

    protected override void OnEnabled()
    {
        m_PanDragger?.DidGrab += ResetTargetPosition;
        m_PanDragger?.DidApplyDragForce += ApplyDragForce;
    }

    protected override void OnDisabled()
    {
        m_PanDragger?.DidGrab -= ResetTargetPosition;
        m_PanDragger?.DidApplyDragForce -= ApplyDragForce;
    }
}
