using VantoSignalFlow;

namespace VantoPlayset.Core;

/// <summary>On a signal, gives a stretch spring a new rest offset and passes the signal on.</summary>
public sealed class StretchSpringRestOffsetter : SignalRelay
{
    [Authored] internal Component? m_StretchSpringProvider;
    [Authored] internal Component? m_RestOffsetProvider;

    /// <summary>The provided offset, or 0.</summary>
    public float RestOffset => m_RestOffsetProvider.As<IFloatProvider>()?.Value ?? 0f;

    /// <summary>The provided spring.</summary>
    public StretchSpring? StretchSpring => m_StretchSpringProvider.As<IStretchSpringProvider>()?.Value.OrNull();

    protected override void OnSignal()
    {
        if (StretchSpring is not { } spring) return;
        spring.RestOffset = RestOffset;
        RaiseSignal();
    }
}
