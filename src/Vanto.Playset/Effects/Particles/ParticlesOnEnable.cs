namespace VantoPlayset.Effects;

/// <summary>Plays, pauses or stops an effect as it is enabled and disabled.</summary>
public sealed class ParticlesOnEnable : ParticleSwitch
{
    /// <summary>What enabling does.</summary>
    [Authored] public TriggerType TriggerOnEnable;

    /// <summary>What disabling does.</summary>
    [Authored] public TriggerType TriggerOnDisable;

    protected override void OnEnabled() => Apply(TriggerOnEnable);

    protected override void OnDisabled() => Apply(TriggerOnDisable);
}
