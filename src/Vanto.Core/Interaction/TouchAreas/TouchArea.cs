namespace VantoTouch;

/// <summary>Makes a region of an object touchable, and tells every <see cref="ITouchAreaObserver"/> on it what happens.</summary>
public partial class TouchArea : Component, IUnboundSingleTouchObserver
{
    /// <summary>Whether the area takes fingers that came down elsewhere and slide onto it.</summary>
    [Authored] public bool UseUnboundTouches;

    /// <summary>Whether observers hear when a held touch leaves the area.</summary>
    [Authored] public bool DetectTouchExit;

    /// <summary>Whether every point of the screen hits.</summary>
    [Authored] public bool TouchAnywhere;

    [Authored] internal Camera? m_Camera;
    [Authored] internal int m_Priority;
    [Authored] internal bool m_PassTouchesThrough;

    /// <summary>The camera through which the area is seen; without one, nothing hits.</summary>
    public Camera? Camera { get => m_Camera.OrNull(); set => m_Camera = value; }

    /// <summary>Higher is asked first.</summary>
    public int Priority
    {
        get => m_Priority;
        set
        {
            if (m_Priority == value) return;
            m_Priority = value;
            Register();
        }
    }

    /// <summary>Whether what lies behind the area gets its touches too.</summary>
    public bool PassTouchesThrough
    {
        get => m_PassTouchesThrough;
        set
        {
            if (m_PassTouchesThrough == value) return;
            m_PassTouchesThrough = value;
            Register();
        }
    }

    /// <summary>Whether a touch is over the area.</summary>
    public bool HitTest(Touch touch) => HitTest(touch.Position);

    /// <summary>Whether a pixel is over the area or on its edge; never while the area is off.</summary>
    public virtual bool HitTest(Vector2 screenPoint)
    {
        if (!IsActiveAndEnabled) return false;
        if (TouchAnywhere) return true;
        if (Camera is not { } camera) return false;

        var bounds = Bounds;
        return bounds.Contains(CameraUtils.ScreenToScenePoint(screenPoint, Transform, camera).WithZ(bounds.Center.Z));
    }

    public virtual bool OnUnboundTouchBegan(Touch touch) => false;

    public virtual bool OnUnboundTouchMoved(Touch touch)
    {
        if (!UseUnboundTouches || !HitTest(touch)) return false;
        Tell(touch, static (observer, area, touch) => observer.OnTouchEnter(area, touch));
        return true;
    }

    public virtual bool OnUnboundTouchEnded(Touch touch) => false;

    public virtual bool OnUnboundTouchCancelled(Touch touch) => false;

    public virtual bool OnTouchBegan(Touch touch)
    {
        if (!HitTest(touch)) return false;
        Tell(touch, static (observer, area, touch) => observer.OnTouchDown(area, touch));
        return true;
    }

    public virtual void OnTouchMoved(Touch touch)
    {
        if (DetectTouchExit && !HitTest(touch) && HitTest(touch.PreviousPosition))
            Tell(touch, static (observer, area, touch) => observer.OnTouchExit(area, touch));
    }

    public virtual void OnTouchEnded(Touch touch) => Tell(touch, static (observer, area, touch) => observer.OnTouchUp(area, touch));

    public virtual void OnTouchCancelled(Touch touch) =>
        Tell(touch, static (observer, area, touch) => observer.OnTouchCancelled(area, touch));

    protected override void OnAuthored() => UseRendererBounds = true;

    protected override void OnEnabled() => Register();

    protected override void OnDisabled() => TouchDispatcher.Existing?.Remove(this);

    private void Register()
    {
        if (IsActiveAndEnabled) TouchDispatcher.Instance?.Add(this, m_Priority, !m_PassTouchesThrough);
    }

    private void Tell(Touch touch, Action<ITouchAreaObserver, TouchArea, Touch> news)
    {
        for (int i = 0, count = Object.Components.Length; i < count && i < Object.Components.Length; i++)
        {
            if (Object.Components[i] is ITouchAreaObserver observer) news(observer, this, touch);
        }
    }
}
