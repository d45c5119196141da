namespace VantoTouch;

/// <summary>Hands whole batches of touches to every active observer, for gestures of several fingers.</summary>
public sealed class MultiTouchHandler() : TouchHandler<IMultiTouchObserver, MultiTouchBinding>("Handler is locked.")
{
    /// <summary>Registers an observer; one that is registered keeps its first priority.</summary>
    public void Add(IMultiTouchObserver observer, int priority = 0)
    {
        if (KeepBinding(observer) is null) AddBinding(new(observer, priority));
    }

    /// <summary>Hands out touches of one phase, and returns the same list.</summary>
    public List<Touch> Dispatch(TouchPhase phase, List<Touch> touches)
    {
        if (touches.Count == 0 || Bindings.IsEmpty) return touches;

        // A dispatch from inside a callback may refill the list.
        Touch[] batch = [.. touches];
        IncreaseDispatchLock();
        try
        {
            foreach (var binding in Bindings)
            {
                if (binding.IsActive) Deliver(phase, [.. batch], binding.Observer);
            }
        }
        finally
        {
            DecreaseDispatchLock();
        }

        return touches;
    }

    private static void Deliver(TouchPhase phase, Touch[] touches, IMultiTouchObserver observer)
    {
        switch (phase)
        {
            case TouchPhase.Began: observer.OnTouchesBegan(touches); break;
            case TouchPhase.Ended: observer.OnTouchesEnded(touches); break;
            case TouchPhase.Cancelled: observer.OnTouchesCancelled(touches); break;
            default: observer.OnTouchesMoved(touches); break;
        }
    }
}
