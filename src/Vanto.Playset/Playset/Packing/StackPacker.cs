using VantoSignalFlow;

namespace VantoPlayset.Sockets;

/// <summary>Packs or unpacks a stack by one step on each signal, and passes the signal on, while its condition holds.</summary>
public sealed class StackPacker : SignalRelay
{
    [Authored] internal Component? m_PackingCondition;
    [Authored] internal PackableStack? m_Stack;
    [Authored] internal int m_PackingDurationInFrames;
    [Authored] internal bool m_IsUnpacker;

    private float m_PackingSpeed;

    /// <summary>What has to be true, if anything.</summary>
    public IBoolProvider? PackingCondition => m_PackingCondition.As<IBoolProvider>();

    /// <summary>The stack.</summary>
    public PackableStack? Stack => m_Stack.OrNull();

    /// <summary>The progress of one step; unless set, what the duration asks for.</summary>
    public float PackingSpeed
    {
        get => m_PackingSpeed != 0f ? m_PackingSpeed : m_PackingSpeed = 1f / Math.Max(1, m_PackingDurationInFrames);
        set => m_PackingSpeed = value;
    }

    /// <summary>-1 for an unpacker, otherwise 1.</summary>
    public float Sign => m_IsUnpacker ? -1f : 1f;

    /// <summary>Whether a signal would be followed now.</summary>
    public bool IsPackingAllowed => Stack?.Socket is not null && PackingCondition is not { Value: false };

    protected override void OnAuthored() => m_PackingDurationInFrames = 30;

    protected override void OnSignal()
    {
        if (!IsPackingAllowed) return;
        Stack?.Progress += Sign * PackingSpeed;
        RaiseSignal();
    }
}
