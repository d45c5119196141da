namespace VantoPlayset.Effects;

/// <summary>Plays, pauses or stops an effect on some occasion.</summary>
public abstract class ParticleSwitch : Component
{
    [Authored] internal ParallaxParticles? m_ParallaxParticles;

    /// <summary>What an occasion does to the effect.</summary>
    public enum TriggerType { None = 0, Play = 1, Pause = 2, Stop = 3 }

    /// <summary>The effect.</summary>
    public ParallaxParticles? ParallaxParticles => m_ParallaxParticles.OrNull();

    private protected void Apply(TriggerType trigger)
    {
        switch (trigger)
        {
            case TriggerType.Play: ParallaxParticles?.Play(); break;
            case TriggerType.Pause: ParallaxParticles?.Pause(); break;
            case TriggerType.Stop: ParallaxParticles?.Stop(); break;
        }
    }
}
