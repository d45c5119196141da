using VantoPlayset.Core;

namespace VantoPlayset.Effects.Particles;

/// <summary>Plays an effect when it is pushed, however hard.</summary>
public class ParticlesOnForce : Component, IForceable
{
    [Authored] internal ParallaxParticles? m_ParallaxParticles;

    public void ApplyForce(Vector2 force) => m_ParallaxParticles.OrNull()?.Play();
}
