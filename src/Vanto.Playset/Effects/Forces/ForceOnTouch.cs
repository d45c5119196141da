using VantoPlayset.Core;

namespace VantoPlayset.Effects.Force;

/// <summary>Pushes when a finger comes down on a sensor.</summary>
public class ForceOnTouch : RandomForceSource
{
    [Authored] internal PassiveTouchSensor? m_PassiveTouchSensor;

    /// <summary>The sensor: the authored one, or the one on the object.</summary>
    public PassiveTouchSensor? Sensor => this.Cached(ref m_PassiveTouchSensor);

    protected override void OnEnabled() => Sensor?.OnTrigger += ApplyTapForce;

    protected override void OnDisabled() => m_PassiveTouchSensor?.OnTrigger -= ApplyTapForce;
}
