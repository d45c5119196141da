namespace VantoSignalFlow;

/// <summary>Counts signals, and passes each on once it is counted.</summary>
public sealed class FrameCounter : SignalRelay, IIntProvider
{
    [Authored] internal int m_Count;

    /// <summary>The signals so far.</summary>
    public int Count { get => m_Count; set => m_Count = value; }

    public int Value => m_Count;

    protected override void OnSignal()
    {
        m_Count++;
        RaiseSignal();
    }
}
