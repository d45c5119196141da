namespace VantoTouch;

/// <summary>The registration of one observer.</summary>
/// <typeparam name="TObserver">The kind of observer.</typeparam>
public abstract class TouchBinding<TObserver>(TObserver observer, int priority) where TObserver : class
{
    private static readonly PerRun<int> s_UniqueIdentifier = new();

    /// <summary>Counts the bindings in the order of their making.</summary>
    public int Identifier { get; } = s_UniqueIdentifier.Value++;

    /// <summary>Who is registered.</summary>
    public TObserver Observer => observer;

    /// <summary>Higher is asked first.</summary>
    public int Priority { get; internal set; } = priority;

    /// <summary>Whether the observer is anything but a component whose object is asleep or gone.</summary>
    internal bool IsActive => observer is not Component component || (component.IsAlive() && component.Object.ActiveInHierarchy);

    /// <summary>Whether it was removed during the dispatch that is running.</summary>
    internal bool IsLeaving { get; set; }

    /// <summary>Orders by falling priority, then by age.</summary>
    public static int Compare(TouchBinding<TObserver> binding, TouchBinding<TObserver> other) =>
        binding.Priority != other.Priority ? other.Priority.CompareTo(binding.Priority) : binding.Identifier.CompareTo(other.Identifier);
}

/// <summary>The registration of a single-touch observer, with the touches that it holds.</summary>
public sealed class SingleTouchBinding(ISingleTouchObserver observer, int priority = 0, bool swallowsTouches = true)
    : TouchBinding<ISingleTouchObserver>(observer, priority)
{
    /// <summary>Whether a touch that the observer handles is hidden from all after it.</summary>
    public bool SwallowsTouches { get; internal set; } = swallowsTouches;

    /// <summary>The touches that are bound to the observer.</summary>
    public List<Touch> Touches { get; } = [];

    internal IUnboundSingleTouchObserver? UnboundObserver { get; } = observer as IUnboundSingleTouchObserver;
}

/// <summary>The registration of a multi-touch observer.</summary>
public sealed class MultiTouchBinding(IMultiTouchObserver observer, int priority = 0)
    : TouchBinding<IMultiTouchObserver>(observer, priority);
