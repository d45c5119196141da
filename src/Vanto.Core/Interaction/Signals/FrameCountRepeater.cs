namespace VantoSignalFlow;

/// <summary>Sends a counter back to 0 each time it reaches an interval, and signals then.</summary>
public sealed class FrameCountRepeater : SignalSource, IFloatProvider, IIntProvider
{
    [Authored] internal FrameCounter? m_FrameCounter;
    [Authored] internal int m_RepeatInterval;

    /// <summary>The counter; setting it subscribes at once.</summary>
    public FrameCounter? FrameCounter
    {
        get => m_FrameCounter.OrNull();
        set
        {
            m_FrameCounter.Unsubscribe(OnCounted);
            m_FrameCounter = value;
            m_FrameCounter.Subscribe(OnCounted);
        }
    }

    /// <summary>The counts in one round; with 0 or less the counter is left alone.</summary>
    public int RepeatInterval { get => m_RepeatInterval; set => m_RepeatInterval = value; }

    /// <summary>How far the round has come, from 0 to 1.</summary>
    public float Progress => m_RepeatInterval > 0 && FrameCounter is { } counter ? counter.Count / (float)m_RepeatInterval : 0f;

    float IFloatProvider.Value => Progress;

    int IIntProvider.Value => m_RepeatInterval;

    protected override void OnEnabled() => m_FrameCounter.Subscribe(OnCounted);

    protected override void OnDisabled() => m_FrameCounter.Unsubscribe(OnCounted);

    private void OnCounted()
    {
        if (m_RepeatInterval <= 0 || FrameCounter is not { } counter) return;
        var wrapped = (int)Maths.Wrap(counter.Count, m_RepeatInterval);
        if (wrapped == counter.Count) return;
        counter.Count = wrapped;
        RaiseSignal();
    }
}
