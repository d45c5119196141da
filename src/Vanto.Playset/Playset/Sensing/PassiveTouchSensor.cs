using VantoCore.Depth;
using VantoTouch;

namespace VantoPlayset.Core;

/// <summary>Notices fingers that come down on its colliders, and leaves them to whatever lies behind.</summary>
public sealed class PassiveTouchSensor : Component, ISingleTouchObserver
{
    [Authored] internal Camera? m_Camera;
    [Authored] internal bool m_IsTapEnabled;

    private Layer? m_Layer;

    /// <summary>Raised when a finger has come down on the sensor.</summary>
    public event Action? OnTrigger;

    /// <summary>Raised when such a finger has lifted as a tap.</summary>
    public event Action? OnTap;

    /// <summary>Raised after <see cref="OnTrigger"/>, with the finger.</summary>
    public event Action<PassiveTouchSensor, Touch>? DidTouch;

    /// <summary>The camera through which fingers are seen: the authored one, or the main one.</summary>
    public Camera? Camera { get => m_Camera.OrNull() ?? (m_Camera = Camera.Main); set => m_Camera = value; }

    /// <summary>The nearest depth layer at or above the sensor.</summary>
    public Layer? Layer => this.CachedInParents(ref m_Layer);

    /// <summary>The place among the observers of touches: the layer's rank.</summary>
    public int Priority => Layer?.Rank ?? 0;

    /// <summary>Whether taps are looked for.</summary>
    public bool IsTapEnabled { get => m_IsTapEnabled; set => m_IsTapEnabled = value; }

    /// <summary>The shapes that can be touched.</summary>
    public IReadOnlyList<Collider2D> Colliders => Shapes.Colliders;

    private HitShapes Shapes => field ??= new(Object);

    /// <summary>Whether a point of the scene lies in a collider, which stays switched off.</summary>
    public static bool HitTest(Collider2D? collider, Vector2 point) => HitShapes.HitTest(collider, point);

    /// <summary>Whether a finger is on one of the shapes.</summary>
    public bool HitTest(Touch touch) => Camera is { } camera && Shapes.Contain(camera.ScreenToScene(touch.Position).XY());

    /// <summary>Watches a finger for a tap, if taps are looked for.</summary>
    public void DetectTap(Touch touch)
    {
        if (IsTapEnabled && Object.ActiveInHierarchy) StartRoutine(DetectTapAsync(touch));
    }

    /// <summary>Raises <see cref="OnTap"/> if the finger lifts while it is still a tap; a cancelled one just grows too old.</summary>
    public IEnumerator DetectTapAsync(Touch touch)
    {
        while (touch is { IsTap: true, IsEnded: false }) yield return null;
        if (touch.IsTap) OnTap?.Invoke();
    }

    public bool OnTouchBegan(Touch touch)
    {
        if (!HitTest(touch)) return false;
        touch.WasNoticed = true;
        OnTrigger?.Invoke();
        DidTouch?.Invoke(this, touch);
        DetectTap(touch);
        return false;
    }

    public void OnTouchMoved(Touch touch) { }

    public void OnTouchEnded(Touch touch) { }

    public void OnTouchCancelled(Touch touch) { }

    protected override void OnEnabled()
    {
        Shapes.SwitchOff();
        Layer?.OnDepthDidChange += Register;
        Register(Layer);
    }

    protected override void OnDisabled()
    {
        m_Layer?.OnDepthDidChange -= Register;
        TouchDispatcher.Existing?.Remove(this);
    }

    private void Register(Layer? layer)
    {
        if (IsActiveAndEnabled) TouchDispatcher.Instance?.Add(this, Priority, swallowsTouches: false);
    }
}
