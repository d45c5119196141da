using VantoPlayset.Core;
using VantoPlayset.Rigs;

namespace VantoPlayset.PeriodicMotion;

/// <summary>Poses a part of a rig by a wave, and then moves the wave on.</summary>
/// <typeparam name="TTarget">The kind of part.</typeparam>
public abstract class RunningWaveDriver<TTarget> : RigPart where TTarget : Component
{
    [Authored] internal Component? m_Source;
    [Authored] internal TTarget? m_Target;
    [Authored] internal float m_Amplitude;

    /// <summary>The wave.</summary>
    public IRunningWave? Source => m_Source.As<IRunningWave>();

    /// <summary>What is moved.</summary>
    public TTarget? Target { get => m_Target.OrNull(); set => m_Target = value; }

    /// <summary>What the wave's value is multiplied by.</summary>
    public float Amplitude { get => m_Amplitude; set => m_Amplitude = value; }

    public sealed override void UpdateDriver()
    {
        if (Source is not { } wave || Target is not { } target) return;

        Pose(target, wave.Evaluate() * m_Amplitude);
        wave.Advance();
    }

    private protected abstract void Pose(TTarget target, float value);
}

/// <summary>Bobs a body about the driver's own position, so the driver must not stand on or below that body.</summary>
public sealed class RunningWaveBobDriver : RunningWaveDriver<Moveable>
{
    private protected override void Pose(Moveable target, float value) =>
        target.Position = Transform.XY + target.TransformVector(new(0f, value));
}

/// <summary>Swings a joint about the angle 0, in degrees, whatever else turns it.</summary>
public sealed class RunningWaveRotationDriver : RunningWaveDriver<Rotatable>
{
    private protected override void Pose(Rotatable target, float value) => target.Degrees = value;
}

/// <summary>Stretches a part about the driver's own upright scale, so the driver must not stand on that part.</summary>
public sealed class RunningWaveStretchDriver : RunningWaveDriver<Stretchable>
{
    private protected override void Pose(Stretchable target, float value) => target.StretchScale = Transform.LocalScale.Y + value;
}
