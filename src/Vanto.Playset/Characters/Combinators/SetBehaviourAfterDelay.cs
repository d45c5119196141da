namespace VantoPlayset.Rigs.Behaviours;

/// <summary>Switches a driver to another behaviour when its own state has run for a while.</summary>
public sealed class SetBehaviourAfterDelay : RigBehaviour
{
    [Authored] internal RigBehaviourDriver? m_BehaviourDriver;
    [Authored] internal Component? m_Behaviour;
    [Authored] internal float m_Delay;

    /// <summary>The behaviour that comes next.</summary>
    public IRigBehaviour? Behaviour => m_Behaviour.As<IRigBehaviour>();

    /// <summary>The driver that is switched.</summary>
    public RigBehaviourDriver? BehaviourDriver => m_BehaviourDriver.OrNull();

    /// <summary>The frame time at which the wait began.</summary>
    public float TimeActivated { get; private set; }

    /// <summary>The seconds since then.</summary>
    public float TimeSinceActivated => FrameClock.Time - TimeActivated;

    public override void Activate() => TimeActivated = FrameClock.Time;

    public override void UpdateBehaviour()
    {
        if (TimeSinceActivated > m_Delay) BehaviourDriver?.Behaviour = Behaviour;
    }
}
