using Nestwick.Audio;
using VantoPlayset.Core;
using VantoPlayset.Rigs.Behaviours;

namespace Nestwick.Rigs.Behaviours;

/// <summary>Shakes a sprung part from side to side for a while, like a bell.</summary>
public sealed class RingMotion : RigBehaviour
{
    [Authored] internal RotationSpring? m_RotationSpring;
    [Authored] internal float m_AngleOffset = 10f;
    [Authored] internal float m_Duration = 1f;
    [Authored] internal float m_RingInterval = 0.05f;
    [Authored] internal OneShotAudio? m_OneShotAudio;
    private float m_IntervalTimer, m_DurationTimer;
    private float? m_InitialRestAngle;

    public override void Activate()
    {
        m_IntervalTimer = m_DurationTimer = 0f;
        LeanBy(0f);
        m_OneShotAudio.OrNull()?.PlayAudio();
    }

    [SceneCallable]
    public override void Deactivate()
    {
        (m_DurationTimer, m_IntervalTimer) = (m_Duration + 1f, m_RingInterval + 1f);
        LeanBy(0f);
    }

    public override void UpdateBehaviour()
    {
        if (m_DurationTimer > m_Duration)
        {
            LeanBy(0f);
            return;
        }

        m_DurationTimer += FrameClock.Delta;
        m_IntervalTimer += FrameClock.Delta;
        if (m_IntervalTimer <= m_RingInterval) return;

        LeanBy(m_AngleOffset);
        (m_IntervalTimer, m_AngleOffset) = (0f, -m_AngleOffset);
    }

    protected override void OnFirstFrame() => m_InitialRestAngle ??= m_RotationSpring.OrNull()?.RestAngle;

    // A rig deactivates its behaviour as it wakes, before the first frame: the rest angle has to be read by then.
    private void LeanBy(float degrees)
    {
        if (m_RotationSpring.OrNull() is { } spring) spring.RestAngle = (m_InitialRestAngle ??= spring.RestAngle) + degrees;
    }
}
