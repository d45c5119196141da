using VantoPlayset.Core;

namespace VantoPlayset.Rigs.Behaviours;

/// <summary>Lets a body feel a slow push to and fro, which its motion reactors turn into breath. It moves nothing itself.</summary>
public sealed class Breathe : RigBehaviour
{
    [Authored] internal Moveable? m_MotionTarget;
    [Authored] internal Vector2 m_Amp;
    [Authored] internal float m_AmpScale;
    [Authored] internal Vector2 m_Freq;
    [Authored] internal float m_FreqScale;
    [Authored] internal float m_StartPhase;
    [Authored] internal float m_PhaseSeparation;

    /// <summary>The body that feels it.</summary>
    public Moveable? MotionTarget { get => m_MotionTarget.OrNull(); set => m_MotionTarget = value; }

    /// <summary>The factor on the push along both axes.</summary>
    public float AmpScale => m_AmpScale;

    /// <summary>The factor on the rate along both axes.</summary>
    public float FreqScale => m_FreqScale;

    /// <summary>The share of a cycle by which the sideways push runs ahead.</summary>
    public float PhaseSeparation => m_PhaseSeparation;

    /// <summary>The strongest push along each axis.</summary>
    public Vector2 Amplitude => m_Amp * m_AmpScale;

    /// <summary>The breaths a second along each axis.</summary>
    public Vector2 Frequency => m_Freq * m_FreqScale;

    /// <summary>Where in its cycle each axis is; it rests while the state does not run.</summary>
    public Vector2 Phase { get; set => field = new(value.X % 1f, value.Y % 1f); }

    /// <summary>The present push.</summary>
    public Vector2 Force => new Vector2(MathF.Sin(MathF.Tau * Phase.X), MathF.Sin(MathF.Tau * Phase.Y)) * Amplitude;

    public override void UpdateBehaviour()
    {
        if (MotionTarget is not { } target) return;
        Phase += FrameClock.FixedStep * Frequency;
        Moveable.TriggerAccelerationEvent(target, Force);
    }

    protected override void OnAuthored()
    {
        (m_Amp, m_AmpScale) = (Vector2.UnitY, 0.01f);
        (m_Freq, m_FreqScale) = (Vector2.One, 0.5f);
    }

    protected override void OnEnabled() => Phase = new(m_StartPhase % 1f + m_PhaseSeparation, m_StartPhase);
}
