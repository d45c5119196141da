using VantoPlayset.Core;
using VantoPlayset.Rigs;

namespace VantoPlayset.Walking;

/// <summary>Moves a cycle on by the way that a body covers; to the left is forwards.</summary>
public sealed class MotionBasedCycleDriver : RigPart
{
    [Authored] internal Moveable? m_MotionSource;
    [Authored] internal Component? m_Cycle;
    [Authored] internal float m_DistancePerCycle;

    /// <summary>The body that walks.</summary>
    public Moveable? MotionSource => m_MotionSource.OrNull();

    public override void UpdateDriver()
    {
        if (MotionSource is { } body && MathF.Abs(m_DistancePerCycle) > 0f)
            m_Cycle.As<ICycle>()?.Phase -= body.LocalVelocity.X / m_DistancePerCycle;
    }

    protected override void OnAuthored() => m_DistancePerCycle = 1f;
}
