namespace VantoTouch;

/// <summary>Decides who gets each touch: its first frame goes by priority, the rest to whoever took it.</summary>
public sealed class SingleTouchHandler() : TouchHandler<ISingleTouchObserver, SingleTouchBinding>("Dispatcher is locked.")
{
    /// <summary>One list for each depth to which dispatches have nested.</summary>
    private readonly List<List<Touch>> m_UnswallowedTouches = [];

    /// <summary>Registers an observer, or gives one that is registered new settings and leaves it its touches.</summary>
    public void Add(ISingleTouchObserver observer, int priority = 0, bool swallowsTouches = true)
    {
        if (KeepBinding(observer) is not { } binding)
        {
            AddBinding(new(observer, priority, swallowsTouches));
            return;
        }

        Dirty |= binding.Priority != priority;
        (binding.Priority, binding.SwallowsTouches) = (priority, swallowsTouches);
    }

    /// <summary>Hands out touches of one phase, and returns those that nobody swallowed in a list that the next call reuses.</summary>
    public List<Touch> Dispatch(TouchPhase phase, List<Touch> touches)
    {
        if (m_UnswallowedTouches.Count == DispatchLockCount) m_UnswallowedTouches.Add([]);
        var unswallowed = m_UnswallowedTouches[DispatchLockCount];
        unswallowed.Clear();

        IncreaseDispatchLock();
        try
        {
            for (var i = 0; i < touches.Count; i++)
            {
                var touch = touches[i];
                var isSwallowed = RunBoundPass(phase, touch) || (!touch.HasEverBeenBound && RunUnboundPass(phase, touch));
                if (!isSwallowed) unswallowed.Add(touch);
            }
        }
        finally
        {
            DecreaseDispatchLock();
        }

        return unswallowed;
    }

    private static bool Deliver(TouchPhase phase, Touch touch, SingleTouchBinding binding)
    {
        switch (phase)
        {
            case TouchPhase.Began:
                return binding.IsActive && !touch.IsCancelled && binding.Observer.OnTouchBegan(touch) && Bind(touch, binding);

            case TouchPhase.Moved or TouchPhase.Stationary when binding.Touches.Contains(touch):
                binding.Observer.OnTouchMoved(touch);
                return true;

            case TouchPhase.Ended or TouchPhase.Cancelled when binding.Touches.Remove(touch):
                if (phase == TouchPhase.Ended) binding.Observer.OnTouchEnded(touch);
                else binding.Observer.OnTouchCancelled(touch);
                touch.IsBound = false;
                return true;

            default:
                return false;
        }
    }

    private static bool Offer(TouchPhase phase, Touch touch, SingleTouchBinding binding) =>
        binding is { UnboundObserver: { } observer, IsActive: true } && phase switch
        {
            TouchPhase.Began => observer.OnUnboundTouchBegan(touch) && Bind(touch, binding),
            TouchPhase.Ended => observer.OnUnboundTouchEnded(touch) && Settle(touch),
            TouchPhase.Cancelled => observer.OnUnboundTouchCancelled(touch) && Settle(touch),
            _ => observer.OnUnboundTouchMoved(touch) && Bind(touch, binding),
        };

    private static bool Bind(Touch touch, SingleTouchBinding binding)
    {
        binding.Touches.Add(touch);
        touch.HasEverBeenBound = touch.IsBound = true;

        // An observer that switched dispatch off while it took the touch would otherwise hold it for ever.
        if (touch.IsCancelled) Deliver(TouchPhase.Cancelled, touch, binding);
        return true;
    }

    private static bool Settle(Touch touch)
    {
        (touch.HasEverBeenBound, touch.IsBound) = (true, false);
        return true;
    }

    private bool RunBoundPass(TouchPhase phase, Touch touch)
    {
        foreach (var binding in Bindings)
        {
            if (!binding.IsLeaving && Deliver(phase, touch, binding) && binding.SwallowsTouches) return true;
        }

        return false;
    }

    private bool RunUnboundPass(TouchPhase phase, Touch touch)
    {
        foreach (var binding in Bindings)
        {
            if (Offer(phase, touch, binding) && binding.SwallowsTouches) return true;
        }

        return false;
    }
}
