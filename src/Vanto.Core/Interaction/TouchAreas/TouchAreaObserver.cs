namespace VantoTouch;

/// <summary>Passes the events of a touch area on to callbacks while it is switched on.</summary>
public class TouchAreaObserver : Component, ITouchAreaObserver
{
    /// <summary>A callback for any of the five events.</summary>
    public delegate void Delegate(TouchArea touchArea, Touch touch);

    /// <inheritdoc cref="ITouchAreaObserver.OnTouchCancelled"/>
    public Delegate? TouchCancelledDelegate { get; set; }

    /// <inheritdoc cref="ITouchAreaObserver.OnTouchDown"/>
    public Delegate? TouchDownDelegate { get; set; }

    /// <inheritdoc cref="ITouchAreaObserver.OnTouchEnter"/>
    public Delegate? TouchEnterDelegate { get; set; }

    /// <inheritdoc cref="ITouchAreaObserver.OnTouchExit"/>
    public Delegate? TouchExitDelegate { get; set; }

    /// <inheritdoc cref="ITouchAreaObserver.OnTouchUp"/>
    public Delegate? TouchUpDelegate { get; set; }

    public virtual void OnTouchCancelled(TouchArea touchArea, Touch touch) => Pass(TouchCancelledDelegate, touchArea, touch);

    public virtual void OnTouchDown(TouchArea touchArea, Touch touch) => Pass(TouchDownDelegate, touchArea, touch);

    public virtual void OnTouchEnter(TouchArea touchArea, Touch touch) => Pass(TouchEnterDelegate, touchArea, touch);

    public virtual void OnTouchExit(TouchArea touchArea, Touch touch) => Pass(TouchExitDelegate, touchArea, touch);

    public virtual void OnTouchUp(TouchArea touchArea, Touch touch) => Pass(TouchUpDelegate, touchArea, touch);

    private void Pass(Delegate? callback, TouchArea touchArea, Touch touch)
    {
        if (Enabled) callback?.Invoke(touchArea, touch);
    }
}
