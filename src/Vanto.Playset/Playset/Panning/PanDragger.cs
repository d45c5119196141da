using VantoPlayset.Core;
using VantoTouch;

namespace VantoPlayset.Panning;

/// <summary>Turns the finger that holds the pan into the velocity of the content.</summary>
public sealed class PanDragger : Component, IMoveable
{
    private const float SmallestMotionScale = 0.01f;

    [Authored] internal PanBounds? m_Bounds;
    [Authored] internal PanGrabber? m_Grabber;
    [Authored] internal Moveable? m_Moveable;
    [Authored] internal PanTargetTracker? m_TargetTracker;
    [Authored] internal float m_Stiffness = 0.2f;
    [Authored] internal float m_MotionScale = 0.25f;

    /// <summary>Raised when a finger has taken hold of the pan.</summary>
    public event Action? DidGrab;

    /// <summary>Raised in each frame of a drag, while <see cref="DragVector"/> still holds the finger's step.</summary>
    public event Action? DidApplyDragForce;

    /// <summary>The root of the content.</summary>
    public Moveable? Moveable => this.CachedInChildren(ref m_Moveable);

    /// <summary>The limits of the pan.</summary>
    public PanBounds? Bounds => this.Cached(ref m_Bounds);

    /// <summary>Who gets the finger.</summary>
    public PanGrabber? Grabber => this.Cached(ref m_Grabber);

    /// <summary>The finger's hold on the pan.</summary>
    public Grabbable? Grabbable => Grabber?.Grabbable;

    /// <summary>The tracker that starts afresh after each drag.</summary>
    public PanTargetTracker? TargetTracker => m_TargetTracker.OrNull();

    /// <summary>Whether a finger holds the pan.</summary>
    public bool IsGrabbed => Grabber is { IsGrabbed: true };

    /// <summary>The share of the way to the finger that each frame covers.</summary>
    public float Stiffness { get => m_Stiffness; set => m_Stiffness = Maths.Clamp01(value); }

    /// <summary>The share of the pan's motion that is kept as the content's velocity, and so is felt by what stands in it.</summary>
    public float MotionScale => MathF.Max(SmallestMotionScale, m_MotionScale);

    /// <summary>Where the drag wants the content.</summary>
    public Vector2 TargetPosition { get; set => field = ClampedTargetPosition(value); }

    /// <summary>Where the finger was at the last step.</summary>
    public Vector2 TouchPosition { get; set; }

    /// <summary>The finger's way since the last step.</summary>
    public Vector2 DragVector => Grabbable?.TouchPosition - TouchPosition ?? default;

    /// <summary>The stiffness, eased in over the start of a drag, so that a touch meant for a piece hardly moves the scene.</summary>
    public float Response => Grabber is { DragOverAllowance: not 0f } grabber
        ? Maths.Clamp01(grabber.DistanceDragged / grabber.DragOverAllowance) * Stiffness
        : Stiffness;

    /// <summary>A pan position, brought back to within the bleed limit.</summary>
    public Vector2 ClampedTargetPosition(Vector2 point) => point - (Bounds?.GetOverbleed(point) ?? default);

    /// <summary>Takes note of where the finger is.</summary>
    public void UpdateTouchPosition() => TouchPosition = Grabbable?.TouchPosition ?? TouchPosition;

    /// <summary>While a finger holds the pan, replaces the content's velocity with the pull towards it.</summary>
    public void ApplyDragForce()
    {
        if (!IsGrabbed || Moveable is not { } content) return;
        TargetPosition += DragVector;
        content.Velocity = new(MotionScale * Response * (TargetPosition.X - content.Position.X), 0f);
        DidApplyDragForce?.Invoke();
        UpdateTouchPosition();
    }

    protected override void OnEnabled()
    {
        Grabbable?.OnGrab += OnGrab;
        Grabbable?.OnRelease += OnRelease;
    }

    protected override void OnDisabled()
    {
        Grabbable?.OnGrab -= OnGrab;
        Grabbable?.OnRelease -= OnRelease;
    }

    private void OnGrab(Grabbable grabbable, Touch touch)
    {
        if (Moveable is { } content) (TargetPosition, content.Velocity) = (content.Position, default);
        UpdateTouchPosition();
        DidGrab?.Invoke();
    }

    private void OnRelease(Grabbable grabbable, Touch touch) => TargetTracker?.RecalculateAnchors();
}
