namespace VantoTouch;

/// <summary>Is also offered, frame after frame, the touches that nobody has ever taken.</summary>
public interface IUnboundSingleTouchObserver : ISingleTouchObserver
{
    /// <summary>Offers a new touch that all observers refused; true binds it.</summary>
    bool OnUnboundTouchBegan(Touch touch);

    /// <summary>Offers a free touch that is still down; true binds it.</summary>
    bool OnUnboundTouchMoved(Touch touch);

    /// <summary>Offers a free touch that was let go; true counts it as handled.</summary>
    bool OnUnboundTouchEnded(Touch touch);

    /// <summary>Offers a free touch that was taken away; true counts it as handled.</summary>
    bool OnUnboundTouchCancelled(Touch touch);
}
