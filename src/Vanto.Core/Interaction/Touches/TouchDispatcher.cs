using VantoCore;

namespace VantoTouch;

/// <summary>Turns fingers and the mouse into touches and hands them out at the start of each frame; switched off, it cancels all.</summary>
public sealed class TouchDispatcher : AppSingleton<TouchDispatcher>
{
    /// <summary>Ends come first, so that a toy is free again before a new finger asks for it.</summary>
    private static readonly TouchPhase[] s_DispatchOrder =
        [TouchPhase.Cancelled, TouchPhase.Ended, TouchPhase.Stationary, TouchPhase.Moved, TouchPhase.Began];

    private static readonly PerRun<TouchDispatcherState> s_State = new();

    /// <summary>Whether a dispatcher may still be made.</summary>
    public enum TouchDispatcherState
    {
        /// <summary>The game runs.</summary>
        Unknown,

        /// <summary>The game has quit.</summary>
        Quit,
    }

    /// <summary>The one dispatcher; null while no game is playing, and never made anew once it quits.</summary>
    public static new TouchDispatcher? Instance =>
        !GameLoop.IsPlaying ? null : State == TouchDispatcherState.Quit ? Existing : AppSingleton<TouchDispatcher>.Instance;

    /// <inheritdoc cref="TouchDispatcherState"/>
    public static TouchDispatcherState State
    {
        get => s_State.Value;
        set => s_State.Value = value;
    }

    /// <summary>Serves the observers of single touches, who come first.</summary>
    public SingleTouchHandler SingleTouchHandler { get; } = new();

    /// <summary>Serves the observers of what is left over.</summary>
    public MultiTouchHandler MultiTouchHandler { get; } = new();

    /// <summary>The touches of this frame, oldest first.</summary>
    public List<Touch> Touches { get; } = [];

    /// <summary>The same touches by phase.</summary>
    public IReadOnlyDictionary<TouchPhase, List<Touch>> Phases { get; } =
        s_DispatchOrder.ToDictionary(phase => phase, _ => new List<Touch>(), new TouchPhaseComparer());

    /// <summary>The number of touches in this frame.</summary>
    public int TouchCount => Touches.Count;

    /// <inheritdoc cref="SingleTouchHandler.Add"/>
    public void Add(ISingleTouchObserver observer, int priority = 0, bool swallowsTouches = true) =>
        SingleTouchHandler.Add(observer, priority, swallowsTouches);

    /// <inheritdoc cref="MultiTouchHandler.Add"/>
    public void Add(IMultiTouchObserver observer, int priority = 0) => MultiTouchHandler.Add(observer, priority);

    /// <summary>Signs an observer out; it is not told how the touches that it holds end.</summary>
    public void Remove(ISingleTouchObserver observer) => SingleTouchHandler.Remove(observer);

    /// <summary>Signs an observer out.</summary>
    public void Remove(IMultiTouchObserver observer) => MultiTouchHandler.Remove(observer);

    /// <summary>Forgets all observers and touches.</summary>
    /// <exception cref="InvalidOperationException">A dispatch is running.</exception>
    public void Clear()
    {
        MultiTouchHandler.Clear();
        SingleTouchHandler.Clear();
        ClearPhases();
        Touches.Clear();
    }

    /// <summary>Hands touches of one phase to the single-touch observers, and what they leave to the multi-touch ones.</summary>
    public void Dispatch(TouchPhase phase, List<Touch> touches) =>
        MultiTouchHandler.Dispatch(phase, SingleTouchHandler.Dispatch(phase, touches));

    protected override void OnInput()
    {
        TouchReader.Update(Touches);
        ClearPhases();
        foreach (var touch in Touches) Phases[touch.Phase].Add(touch);
        foreach (var phase in s_DispatchOrder) Dispatch(phase, Phases[phase]);
    }

    protected override void OnDisabled()
    {
        // If an observer did this, the rest of the frame's dispatch must not begin touches that are cancelled here.
        ClearPhases();
        List<Touch> cancelled = [.. Touches];
        foreach (var touch in cancelled) touch.Phase = TouchPhase.Cancelled;
        try
        {
            Dispatch(TouchPhase.Cancelled, cancelled);
        }
        finally
        {
            Touches.Clear();
        }
    }

    protected override void OnQuit() => State = TouchDispatcherState.Quit;

    private void ClearPhases()
    {
        foreach (var phase in s_DispatchOrder) Phases[phase].Clear();
    }
}
