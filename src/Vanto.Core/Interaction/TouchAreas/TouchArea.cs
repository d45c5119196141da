using VantoUtils;

namespace VantoTouch;

/// <summary>Makes a region of an object touchable, and tells every <see cref="ITouchAreaObserver"/> on it what happens.</summary>
public class TouchArea : Component, IUnboundSingleTouchObserver
{
    /// <summary>Whether the area takes fingers that came down elsewhere and slide onto it.</summary>
    [Authored] public bool UseUnboundTouches;

    /// <summary>Whether observers hear when a held touch leaves the area.</summary>
    [Authored] public bool DetectTouchExit;

    /// <summary>Whether every point of the screen hits.</summary>
    [Authored] public bool TouchAnywhere;

    /// <summary>Whether the area covers what is drawn, instead of its own rectangle.</summary>
    [Authored] public bool UseRendererBounds;

    /// <summary>Where what is drawn is looked for; the area's own object if none.</summary>
    [Authored] public Transform? RendererSearchRoot;

    /// <summary>The middle of the rectangle in the object's space.</summary>
    [Authored] public Vector2 Center;

    /// <summary>Half the size of the rectangle in the object's space.</summary>
    [Authored] public Vector2 Extents;

    [Authored] internal Camera? m_Camera;
    [Authored] internal int m_Priority;
    [Authored] internal bool m_PassTouchesThrough;

    private List<Drawable>? m_Renderers;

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

    /// <summary>The upright, flat box around the area in the scene, worked out at each call. Setting it sets the rectangle.</summary>
    public Box3 Bounds
    {
        get => UseRendererBounds ? RendererBounds() : RectangleBounds();
        set => LocalBounds = ToLocal(value);
    }

    /// <summary><see cref="Bounds"/> in the object's space. Setting it sets the rectangle.</summary>
    public Box3 LocalBounds
    {
        get => ToLocal(Bounds);
        set => (Center, Extents) = (value.Center.XY(), value.Extents.XY());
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

    /// <summary>Fits the rectangle to what is drawn now.</summary>
    public void MatchRendererBounds() => Bounds = RendererBounds();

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

    private Box3 RectangleBounds()
    {
        var box = new Box3(Center.WithZ(0f), (Vector2.Abs(Extents) * 2f).WithZ(0f)).Placed(Transform.LocalToScene);
        return new(box.Center.WithZ(Transform.Position.Z), box.Size.WithZ(0f));
    }

    private Box3 RendererBounds() =>
        RendererExtensions.GetFlatBounds(RendererSearchRoot.OrNull() ?? Transform, Transform.Position, ref m_Renderers);

    private Box3 ToLocal(Box3 box) => new(Transform.PointToLocal(box.Center), Transform.VectorToLocal(box.Size));
}
