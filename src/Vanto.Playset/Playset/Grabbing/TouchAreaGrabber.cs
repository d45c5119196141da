using VantoTouch;

namespace VantoPlayset.Core;

/// <summary>Turns the touches of the touch area on its object into grabs.</summary>
public sealed class TouchAreaGrabber : Component, ITouchAreaObserver
{
    [Authored] internal Grabbable? m_Grabbable;
    [Authored] internal GrabberMode m_Mode;

    /// <summary>Which of two fingers keeps the hold.</summary>
    public enum GrabberMode
    {
        /// <summary>A second finger is ignored.</summary>
        FirstTouch,

        /// <summary>A second finger takes over.</summary>
        LastTouch,
    }

    /// <summary>What is grabbed.</summary>
    public Grabbable? Grabbable => this.CachedInChildren(ref m_Grabbable);

    /// <summary>Lets a finger take hold, if the mode allows it.</summary>
    public void Grab(Camera? camera, Touch touch)
    {
        if (Grabbable is { } grabbable && (m_Mode == GrabberMode.LastTouch || !grabbable.IsGrabbed)) grabbable.Grab(camera, touch);
    }

    /// <summary>Lets go, if this is the finger that holds.</summary>
    public void Release(Touch touch) => Grabbable?.Release(touch);

    public void OnTouchDown(TouchArea touchArea, Touch touch) => Grab(touchArea.Camera, touch);

    public void OnTouchEnter(TouchArea touchArea, Touch touch) => Grab(touchArea.Camera, touch);

    public void OnTouchExit(TouchArea touchArea, Touch touch) { }

    public void OnTouchUp(TouchArea touchArea, Touch touch) => Release(touch);

    public void OnTouchCancelled(TouchArea touchArea, Touch touch) => Release(touch);
}
