/*
 * Moves an object's scale or rotation along a curve. Each frame the base class advances a timer
 * while playing, turns it into a position from 0 to 1, evaluates the curve there and passes the
 * result to the subclass's Drive, which blends between two limits. Manual callers give the
 * position themselves, bypassing the timer.
 */
namespace VantoKinlo.Utils;

/// <summary>The clock and the curve of an animator.</summary>
public abstract class CurveAnimator : Component, ICurveAnimator
{
    [Authored] internal KeyCurve? m_Curve;
    [Authored] internal bool m_IsLooping;
    [Authored] internal bool m_UseManualUpdate;
    [Authored] internal float m_AnimationTime;
    private float m_Timer;

    public KeyCurve? Curve => m_Curve;

    public bool UseManualUpdate => m_UseManualUpdate;

    public bool IsLooping => m_IsLooping;

    public float AnimationTime => m_AnimationTime;

    /// <summary>Whether time moves it.</summary>
    public bool IsPlaying { get; private set; }

    public void Play() => IsPlaying = true;

    public void Stop()
    {
        (m_Timer, IsPlaying) = (0f, false);
        ResetAnimation();
    }

    public void UpdateAnimation()
    {
        if (m_UseManualUpdate || !IsPlaying) return;
        m_Timer += FrameClock.Delta;
        UpdateAnimation(m_AnimationTime > 0f ? m_Timer / m_AnimationTime : 1f);
        if (m_Timer < m_AnimationTime) return;
        // Time past the end is dropped: with a pass of 1 second, 1.02 restarts at 0, not 0.02.
        m_Timer = 0f;
        // Stop draws the curve's start, so a single pass finishes there within this same frame.
        if (!m_IsLooping) Stop();
    }

    /// <summary>
    /// Only the position is clamped, not the curve's result; without a curve, Drive gets 0, the
    /// first limit.
    /// </summary>
    public void UpdateAnimation(float curveValue) => Drive(m_Curve?.Evaluate(Maths.Clamp01(curveValue)) ?? 0f);

    public void ResetAnimation() => UpdateAnimation(0f);

    protected override void OnFrame() => UpdateAnimation();

    private protected abstract void Drive(float value);
}

/// <summary>Scales its object between two limits, which the curve may overshoot.</summary>
public sealed class UniformScaleAnimator : CurveAnimator
{
    [Authored] internal Vector2 m_ScaleLimits = Vector2.One;

    /// <summary>
    /// With limits 1 and 2, a value of 1.2 gives scale 2.2.
    /// </summary>
    private protected override void Drive(float value) =>
        Transform.LocalScale = new(new Vector2(Maths.LerpUnclamped(m_ScaleLimits.X, m_ScaleLimits.Y, value)), 1f);
}

/// <summary>Turns its object between two limits, in degrees.</summary>
public sealed class RotationAnimator : CurveAnimator
{
    [Authored] internal Vector2 m_RotationLimits;

    private protected override void Drive(float value) =>
        Transform.LocalRotation = Turns.AboutZ(Maths.Lerp(m_RotationLimits.X, m_RotationLimits.Y, value));
}
