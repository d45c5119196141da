using Nestwick.Audio;
using VantoPlayset.Core;
using VantoPlayset.Rigs.Behaviours;

namespace Nestwick.Rigs.Behaviours;

/// <summary>Ticks a sprung second hand on with the device's clock, whenever it is updated.</summary>
public sealed class TickMotion : RigBehaviour
{
    [Authored] internal RotationSpring? m_RotationSpring;
    [Authored] internal OneShotAudio? m_OneShotAudio;
    private int m_Second;

    public override void UpdateBehaviour()
    {
        var second = FrameClock.LocalNow.Second;
        if (second == (m_Second + 1) % 60)
        {
            m_OneShotAudio.OrNull()?.PlayAudio();
            m_RotationSpring.OrNull()?.RestAngle = AngleOf(second);
        }

        m_Second = second;
    }

    protected override void OnEnabled()
    {
        if (m_RotationSpring.OrNull() is not { } spring) return;

        spring.RestAngle = AngleOf(FrameClock.LocalNow.Second);
        spring.Rotatable?.Degrees = spring.RestAngle;
    }

    private static float AngleOf(int second) => -6f * second + (second > 30 ? 360f : 0f);
}
