using VantoSignalFlow;

namespace VantoPlayset.Walking;

/// <summary>On a signal, moves a cycle on by a provided distance, and always passes the signal on.</summary>
public sealed class CycleDriver : SignalRelay
{
    [Authored] internal Component? m_Cycle;
    [Authored] internal Component? m_DistanceProvider;
    [Authored] internal float m_DistancePerCycle = 1f;

    /// <summary>What is moved on.</summary>
    public ICycle? Cycle { get => m_Cycle.As<ICycle>(); set => m_Cycle = value as Component; }

    /// <summary>What says how far.</summary>
    public IFloatProvider? DistanceProvider
    {
        get => m_DistanceProvider.As<IFloatProvider>();
        set => m_DistanceProvider = value as Component;
    }

    /// <summary>The length of a step.</summary>
    public float DistancePerCycle { get => m_DistancePerCycle; set => m_DistancePerCycle = value; }

    /// <summary>The provided distance, or 0.</summary>
    public float Distance => DistanceProvider?.Value ?? 0f;

    protected override void OnSignal()
    {
        if (m_DistancePerCycle != 0f) Cycle?.Phase += Distance / m_DistancePerCycle;
        RaiseSignal();
    }
}
