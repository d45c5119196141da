using VantoPlayset.Core;

namespace VantoPlayset.Rigs.Behaviours;

/// <summary>Gives two pulses a cycle, one each way. The phase rests while the state does not run.</summary>
public abstract class PulsingBehaviour : RigBehaviour
{
    [Authored] internal float m_Amp;
    [Authored] internal float m_Freq;
    [Authored] internal float m_DutyCycle;
    [Authored] internal float m_StartPhase;
    [Authored] internal bool m_RandomizePhase;

    /// <summary>Where in its cycle it is, 0 to 1.</summary>
    public float Phase { get; set; }

    public override void UpdateBehaviour()
    {
        Phase += FrameClock.FixedStep * m_Freq;
        Phase -= MathF.Floor(Phase);
        if (Phase % 0.5f < m_DutyCycle) Pulse(Phase <= 0.5f ? m_Amp : -m_Amp);
    }

    protected override void OnEnabled() => Phase = m_StartPhase * (m_RandomizePhase ? Dice.Value : 1f);

    private protected abstract void Pulse(float strength);
}

/// <summary>Pushes to and fro along an axis, through the routings at and below it.</summary>
public sealed class PeriodicForce : PulsingBehaviour
{
    [Authored] internal float m_AxisAngle;
    [Authored] internal Vector2 m_Axis;

    private ForceRouting[]? m_Targets;

    /// <summary>The direction of the first pulse; unless set, that of the authored angle.</summary>
    public Vector2 Axis { get => m_Axis.IsNearZero() ? m_Axis = Vector2.UnitX.Rotated(m_AxisAngle) : m_Axis; set => m_Axis = value; }

    /// <summary>The routings, as they were when first asked for.</summary>
    public IReadOnlyList<ForceRouting> Targets => m_Targets ??= [.. Object.GetAllInChildren<ForceRouting>()];

    private protected override void Pulse(float strength)
    {
        for (var i = 0; i < Targets.Count; i++) Targets[i].ApplyForce(strength * Axis);
    }
}

/// <summary>Twists to and fro, through the routings at and below it.</summary>
public sealed class PeriodicTorque : PulsingBehaviour
{
    private TorqueRouting[]? m_Targets;

    /// <summary>The routings, as they were when first asked for.</summary>
    public IReadOnlyList<TorqueRouting> Targets => m_Targets ??= [.. Object.GetAllInChildren<TorqueRouting>()];

    private protected override void Pulse(float strength)
    {
        for (var i = 0; i < Targets.Count; i++) Targets[i].ApplyTorque(strength);
    }
}
