using VantoCore.Depth;
using VantoPlayset.Core;
using VantoTouch;

namespace VantoKinlo.Creator.Views.Controls;

/// <summary>The motion of a list: it follows a finger, resists beyond its ends, glides, and is pulled to rest by a tether.</summary>
public abstract class ScrollingList : Component
{
    private const float Slack = 0.2f;

    [Authored] internal float m_DragResponse;
    [Authored] internal float m_Damping;
    [Authored] internal float m_TetheredResponse;
    [Authored] internal float m_TetheredDamping;
    [Authored] internal Moveable? m_ElementsMoveable;
    [Authored] internal Grabbable? m_ElementsGrabbable;
    [Authored] internal Camera? m_Camera;

    /// <summary>The direction in which positions along the list grow: to the right or downward.</summary>
    public abstract Vector2 ScrollVector { get; }

    /// <summary>The camera through which the list is touched.</summary>
    public virtual Camera? Camera => m_Camera.OrNull();

    /// <summary>What a finger takes to drag the list.</summary>
    public Grabbable? ElementsGrabbable => m_ElementsGrabbable.OrNull();

    /// <summary>Whether drags are accepted.</summary>
    public bool CanGrab { get; set; } = true;

    /// <summary>Whether a finger holds the list.</summary>
    public bool IsGrabbed => ElementsGrabbable is { IsGrabbed: true };

    /// <summary>The first and the last position at which the list may rest.</summary>
    public Vector2 ElementsRange { get; protected set; }

    /// <summary>Whether the list is being pulled to <see cref="TetherScrollPosition"/>.</summary>
    public bool IsTethered { get; protected set; }

    /// <summary>Where the tether pulls.</summary>
    public float TetherScrollPosition { get; private set; }

    /// <summary>The finger that drags.</summary>
    public Touch? Touch { get; private set; }

    /// <summary>Where along the list the finger took hold.</summary>
    public float TouchStartScroll { get; private set; }

    /// <summary>How far the list has scrolled.</summary>
    public float ScrollPosition
    {
        get => -Along(Elements.LocalPosition);
        set => Elements.LocalPosition = -value * ScrollVector;
    }

    /// <summary>How far it scrolls in a frame.</summary>
    public float ScrollVelocity
    {
        get => -Along(Elements.LocalVelocity);
        set => Elements.LocalVelocity = -value * ScrollVector;
    }

    private protected Moveable Elements =>
        m_ElementsMoveable.OrNull() ?? throw new InvalidOperationException($"{this} has no object to carry its elements.");

    private protected Layer ElementsLayer => field ??= Elements.Object.GetOrAdd<Layer>();

    /// <summary>The share of a finger's lead that the list makes up in a frame; it fades to nothing just beyond the ends.</summary>
    public float CalculateDragResponse(float delta) => m_DragResponse * delta switch
    {
        < 0f when ScrollPosition < ElementsRange.X => Maths.InverseLerp(ElementsRange.X - Slack, ElementsRange.X, ScrollPosition),
        > 0f when ScrollPosition > ElementsRange.Y => Maths.InverseLerp(ElementsRange.Y + Slack, ElementsRange.Y, ScrollPosition),
        _ => 1f,
    };

    protected override void OnAuthored()
    {
        m_DragResponse = 0.2f;
        m_Damping = 0.05f;
        m_TetheredResponse = 0.1f;
        m_TetheredDamping = 0.4f;
        m_Camera = Camera.Main;
        if (this.GetInChildren<Moveable>() is null)
        {
            var elements = new SceneObject("Elements", Transform);
            elements.Author<Layer>();
            elements.Author<Moveable>();
            elements.Author<Grabbable>();
        }

        m_ElementsMoveable = this.GetInChildren<Moveable>();
        m_ElementsGrabbable = this.GetInChildren<Grabbable>();
    }

    protected override void OnEnabled()
    {
        ElementsGrabbable?.OnGrab += Grab;
        ElementsGrabbable?.OnRelease += Release;
    }

    protected override void OnDisabled()
    {
        m_ElementsGrabbable?.OnGrab -= Grab;
        m_ElementsGrabbable?.OnRelease -= Release;
        Touch = null;
    }

    private protected float Along(Vector2 localPosition) => Vector2.Dot(localPosition, ScrollVector);

    private protected float GetScrollFromScenePosition(Vector2 point) => Along(Elements.Transform.PointToLocal(point.WithZ(0f)).XY());

    private protected virtual void OnTap(Vector2 scenePoint) { }

    private protected void Tether(float position) => (IsTethered, TetherScrollPosition) = (true, position);

    private protected void JumpTo(float position)
    {
        Touch = null;
        ElementsGrabbable?.Release(ElementsGrabbable.Touch);
        ScrollPosition = position;
        ScrollVelocity = 0f;
        IsTethered = false;
    }

    private protected void UpdateScroll()
    {
        var (position, velocity) = (ScrollPosition, ScrollVelocity);
        if (IsGrabbed && Touch is not null && Camera is { } camera)
        {
            var lead = TouchStartScroll - GetScrollFromScenePosition(camera.ScreenToScene(Touch.Position).XY());
            velocity = lead * CalculateDragResponse(lead);
        }

        if (IsTethered) velocity += (TetherScrollPosition - position) * m_TetheredResponse;
        velocity *= Maths.Clamp01(1f - (IsTethered ? m_TetheredDamping : m_Damping));

        var within = Maths.Clamp(position, ElementsRange.X, ElementsRange.Y);
        if (!IsGrabbed && !IsTethered && position != within) Tether(within);

        // The dead stop spares the tiles a new pose in every frame of a list at rest.
        ScrollVelocity = MathF.Abs(velocity) < 1e-5f ? 0f : velocity;
        Elements.ApplyVelocity();
    }

    private protected void Release(Grabbable? grabbable, Touch? touch)
    {
        var ended = Touch;
        Touch = null;
        if (ended is { IsTap: true } && Camera is { } camera) OnTap(camera.ScreenToScene(ended.Position).XY());
        if (IsGrabbed) IsTethered = false;
    }

    private void Grab(Grabbable grabbable, Touch touch)
    {
        if (!CanGrab || Camera is not { } camera) return;
        Touch = touch;
        TouchStartScroll = GetScrollFromScenePosition(camera.ScreenToScene(touch.Position).XY());
        ScrollVelocity = 0f;
        IsTethered = false;
    }
}
