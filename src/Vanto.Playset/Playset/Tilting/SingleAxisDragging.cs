using VantoPlayset.Core;
using VantoTouch;

namespace VantoPlayset.Panning;

/// <summary>Holds the pan still until the finger has clearly set off, and then keeps the drag to that axis.</summary>
public sealed class SingleAxisDragging : Component
{
    [Authored] internal TiltDragger? m_TiltDragger;
    [Authored] internal float m_ThresholdDistance = 0.2f;

    /// <summary>The sideways dragger.</summary>
    public PanDragger? PanDragger => m_TiltDragger?.PanDragger;

    /// <summary>The finger's hold on the pan.</summary>
    public Grabbable? Grabbable => PanDragger?.Grabbable;

    /// <summary>The root of the content.</summary>
    public Moveable? Moveable => PanDragger?.Moveable;

    /// <summary>The two stiffnesses as they were before the drag.</summary>
    public Vector2 CachedResponse { get; set; }

    /// <summary>The stiffnesses of the sideways and the upright dragger.</summary>
    public Vector2 Response
    {
        get => new(PanDragger?.Stiffness ?? 0f, m_TiltDragger?.Stiffness ?? 0f);
        set
        {
            PanDragger?.Stiffness = value.X;
            m_TiltDragger?.Stiffness = value.Y;
        }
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
        PanDragger?.DidApplyDragForce -= OnDrag;
    }

    private void OnGrab(Grabbable grabbable, Touch touch)
    {
        CachedResponse = Vector2.Max(Response, CachedResponse);
        Response = Vector2.Zero;
        PanDragger?.DidApplyDragForce -= OnDrag;
        PanDragger?.DidApplyDragForce += OnDrag;
    }

    private void OnDrag()
    {
        if (Grabbable is not { } hold) return;
        var way = hold.TouchPosition - hold.Position - hold.GrabOffset;
        if (way.LengthSquared() <= m_ThresholdDistance * m_ThresholdDistance) return;
        Response = CachedResponse * (MathF.Abs(way.X) < MathF.Abs(way.Y) ? Vector2.UnitY : Vector2.UnitX);
        PanDragger?.DidApplyDragForce -= OnDrag;
    }

    private void OnRelease(Grabbable grabbable, Touch touch)
    {
        // Enabled in the middle of a drag it has nothing to give back, and must not leave the pan without stiffness.
        Response = Vector2.Max(Response, CachedResponse);
        CachedResponse = Vector2.Zero;
        PanDragger?.DidApplyDragForce -= OnDrag;
    }
}
