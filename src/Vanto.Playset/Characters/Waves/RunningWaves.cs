namespace VantoPlayset.PeriodicMotion;

/// <summary>A wave with a phase of its own.</summary>
public abstract class RunningWave : Component, IRunningWave
{
    /// <summary>How far the wave is through its cycle, from 0 to 1.</summary>
    [Authored] public float Phase;

    /// <summary>The share of a cycle that one step covers.</summary>
    [Authored] public float PhaseStep;

    public void Advance() => Phase = Maths.Wrap(Phase + PhaseStep, 1f);

    public abstract float Evaluate();
}

/// <summary>A sine.</summary>
public sealed class RunningSine : RunningWave
{
    /// <summary>The height of the crests.</summary>
    [Authored] public float Amplitude;

    public override float Evaluate() => Amplitude * MathF.Sin(MathF.Tau * Phase);
}

/// <summary>A curve that is run through from its first key to its last, over and over.</summary>
public sealed class RunningAnimationCurve : RunningWave
{
    /// <summary>One cycle of the wave.</summary>
    [Authored] public KeyCurve? Curve;

    /// <summary>The time of the first key.</summary>
    public float CurveStartTime => Curve is { Keys: [var first, ..] } ? first.Time : 0f;

    /// <summary>The time of the last key.</summary>
    public float CurveEndTime => Curve is { Keys: [.., var last] } ? last.Time : 0f;

    public override float Evaluate() => Curve?.Evaluate(Maths.LerpUnclamped(CurveStartTime, CurveEndTime, Phase)) ?? 0f;
}
