using VantoPlayset.Effects;

namespace Nestwick.Consumption;

/// <summary>Plays an effect while the station works; armed, it skips the first time, for a cup that fills as the scene opens.</summary>
public sealed class ParticlesWhileConsuming : Component, IPieceConsumer
{
    [Authored] internal ParallaxParticles? m_Particles;
    [Authored] internal bool m_IsArmed = true;

    public void BeginConsume()
    {
        if (m_IsArmed) m_IsArmed = false;
        else m_Particles.OrNull()?.Play();
    }

    public void EndConsume() => m_Particles.OrNull()?.Stop();
}
