namespace VantoTouch;

/// <summary>Hears what happens to the touch area on its own object.</summary>
public interface ITouchAreaObserver
{
    /// <summary>A touch that the area held was taken away.</summary>
    void OnTouchCancelled(TouchArea touchArea, Touch touch);

    /// <summary>A touch came down on the area.</summary>
    void OnTouchDown(TouchArea touchArea, Touch touch);

    /// <summary>A free touch slid onto the area, which now holds it.</summary>
    void OnTouchEnter(TouchArea touchArea, Touch touch);

    /// <summary>A held touch slid off the area, which goes on holding it.</summary>
    void OnTouchExit(TouchArea touchArea, Touch touch);

    /// <summary>A held touch was let go, over the area or not.</summary>
    void OnTouchUp(TouchArea touchArea, Touch touch);
}
