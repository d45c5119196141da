/*
 * Touches only flip a flag; UpdateDriver reads it, keeps the speed here in degrees, and overwrites
 * the wheel's own velocity with it, in radians, before each turn.
 */
using VantoPlayset.Core;
using VantoPlayset.Spots;

namespace Nestwick.Spots;

/// <summary>A wheel that a touch switches on and off: it gathers speed, and runs down.</summary>
public sealed class ToggleableRotation : SpotDriver
{
    private const float Standstill = 1e-4f;

    [Authored] internal float m_Force;
    [Authored] internal float m_MaxAngularVelocity;
    [Authored] internal float m_Damping;
    [Authored] internal bool m_Active;
    private Rotatable? m_Rotatable;
    private PassiveTouchSensor? m_Sensor;
    private float m_AngularVelocity;

    /// <summary>The share of its speed that it keeps each frame.</summary>
    public float Damping => 1f - m_Damping;

    public override void UpdateDriver()
    {
        // Decay alone would only near zero, so a tiny speed is cut to rest.
        var coasting = m_AngularVelocity < Standstill ? 0f : m_AngularVelocity * Damping;
        // With force 2 and damping 0.1 the speed goes 2, 3.8, 5.42 and levels off towards 20, or
        // at the maximum if that is lower.
        m_AngularVelocity = Maths.Clamp(coasting + (m_Active ? m_Force : 0f), 0f, m_MaxAngularVelocity);
        if (this.CachedInChildren(ref m_Rotatable) is not { } wheel) return;
        wheel.AngularVelocity = m_AngularVelocity * Maths.RadiansPerDegree;
        wheel.ApplyVelocity();
    }

    protected override void OnEnabled()
    {
        base.OnEnabled();
        this.CachedInChildren(ref m_Sensor)?.OnTrigger += Switch;
    }

    protected override void OnDisabled()
    {
        base.OnDisabled();
        // Uses the sensor already found, without starting a new search on the way out.
        m_Sensor?.OnTrigger -= Switch;
    }

    private void Switch() => m_Active = !m_Active;
}
