namespace VantoSignalFlow;

/// <summary>Sets a counter to 0 on a signal, and passes the signal on if it did.</summary>
public sealed class FrameCountResetter : SignalRelay
{
    [Authored] internal FrameCounter? m_FrameCounter;
    [Authored] internal Component? m_BoolProvider;

    /// <summary>The counter.</summary>
    public FrameCounter? FrameCounter { get => m_FrameCounter.OrNull(); set => m_FrameCounter = value; }

    /// <summary>A condition for the reset, if there is one.</summary>
    public IBoolProvider? BoolProvider { get => m_BoolProvider.As<IBoolProvider>(); set => m_BoolProvider = value as Component; }

    protected override void OnSignal()
    {
        if (BoolProvider is { Value: false } || FrameCounter is not { } counter) return;
        counter.Count = 0;
        RaiseSignal();
    }
}
