namespace VantoTouch;

/// <summary>Is offered each new touch, and follows those that it takes to their end.</summary>
public interface ISingleTouchObserver
{
    /// <summary>Offers a new touch; true binds it to this observer.</summary>
    bool OnTouchBegan(Touch touch);

    /// <summary>Tells of a bound touch in each frame that it stays down, moving or not.</summary>
    void OnTouchMoved(Touch touch);

    /// <summary>Tells that a bound touch was let go.</summary>
    void OnTouchEnded(Touch touch);

    /// <summary>Tells that a bound touch was taken away.</summary>
    void OnTouchCancelled(Touch touch);
}
