using VantoPlayset.Core;
using VantoTouch;

namespace VantoPlayset.Panning;

/// <summary>
/// Lets any finger that nothing in front has taken hold the pan. The hold is soft at first: the touch stays free for others
/// until it has travelled the allowance, and the pan lets go if one of them takes it.
/// </summary>
public sealed class PanGrabber : Component, IGrabbable, IUnboundSingleTouchObserver
{
    [Authored] internal Camera? m_Camera;
    [Authored] internal Grabbable? m_Grabbable;
    [Authored] internal bool m_IsGrabEnabled;
    [Authored] internal float m_DragOverAllowance;
    [Authored] internal int m_Priority;

    /// <summary>Raised when a finger has taken hold.</summary>
    public event Action? DidBeginDrag;

    /// <summary>Raised with each step, in the scene, of a finger that is not claimed yet.</summary>
    public event Action<Vector2>? UnboundTouchDragged;

    /// <summary>Asked whether to claim the finger before it has travelled the allowance; one yes is enough.</summary>
    public event Func<bool>? ForceClaimUnboundTouch;

    public Grabbable? Grabbable => this.Cached(ref m_Grabbable);

    /// <summary>The camera through which fingers are seen.</summary>
    public Camera? Camera { get => this.CachedInChildren(ref m_Camera); set => m_Camera = value; }

    /// <summary>Whether a finger holds the pan.</summary>
    public bool IsGrabbed => Grabbable is { IsGrabbed: true };

    /// <summary>Whether new fingers may take hold.</summary>
    public bool IsGrabEnabled { get => m_IsGrabEnabled; set => m_IsGrabEnabled = value; }

    /// <summary>How far a finger travels sideways before it is claimed.</summary>
    public float DragOverAllowance => m_DragOverAllowance;

    /// <summary>How far the finger has travelled sideways while it was free.</summary>
    public float DistanceDragged { get; set; }

    /// <summary>The place among the observers of touches, which belongs below every piece.</summary>
    public int Priority => m_Priority;

    /// <summary>The rig's position in the scene.</summary>
    public Vector2 Position => Transform.XY;

    /// <summary>The finger that was claimed.</summary>
    public Touch? Touch { get; set; }

    /// <summary>Whether the finger has travelled the allowance.</summary>
    public bool IsDragOverExpired => DistanceDragged > DragOverAllowance;

    /// <summary>Whether anybody wants the finger claimed at once.</summary>
    public bool IsUnboundTouchClaimForced
    {
        get
        {
            foreach (var isForced in Delegate.EnumerateInvocationList(ForceClaimUnboundTouch))
            {
                if (isForced()) return true;
            }

            return false;
        }
    }

    public bool OnTouchBegan(Touch touch)
    {
        if (IsGrabEnabled) Grabbable?.Grab(Camera, touch);
        return false;
    }

    public void OnTouchMoved(Touch touch) { }

    public void OnTouchEnded(Touch touch) => Grabbable?.Release(touch);

    public void OnTouchCancelled(Touch touch) => Grabbable?.Release(touch);

    public bool OnUnboundTouchBegan(Touch touch) => Claim(touch);

    public bool OnUnboundTouchMoved(Touch touch)
    {
        if (Grabbable?.Touch != touch) return false;
        var step = ToScene(touch.Position) - ToScene(touch.PreviousPosition);
        DistanceDragged += MathF.Abs(step.X);
        UnboundTouchDragged?.Invoke(step);
        return Claim(touch);
    }

    public bool OnUnboundTouchEnded(Touch touch)
    {
        Grabbable?.Release(touch);
        return false;
    }

    public bool OnUnboundTouchCancelled(Touch touch) => OnUnboundTouchEnded(touch);

    protected override void OnEnabled()
    {
        Grabbable?.OnGrab += OnGrab;
        Grabbable?.OnRelease += OnRelease;
        TouchDispatcher.Instance?.Add(this, Priority);
    }

    protected override void OnFrame()
    {
        if (Grabbable is { IsGrabbed: true, Touch: { HasEverBeenBound: true } held } grabbable && held != Touch) grabbable.Release(held);
    }

    protected override void OnDisabled()
    {
        // Signed out, the grabber would never hear the finger lift.
        m_Grabbable?.Release(m_Grabbable.Touch);
        m_Grabbable?.OnGrab -= OnGrab;
        m_Grabbable?.OnRelease -= OnRelease;
        TouchDispatcher.Existing?.Remove(this);
    }

    private bool Claim(Touch touch)
    {
        if (Grabbable?.Touch != touch || !(IsDragOverExpired || IsUnboundTouchClaimForced)) return false;
        Touch = touch;
        return true;
    }

    private Vector2 ToScene(Vector2 pixel) => Camera?.ScreenToScene(pixel).XY() ?? Position;

    private void OnGrab(Grabbable grabbable, Touch touch)
    {
        DistanceDragged = 0f;
        DidBeginDrag?.Invoke();
    }

    private void OnRelease(Grabbable grabbable, Touch touch) => Touch = null;
}
