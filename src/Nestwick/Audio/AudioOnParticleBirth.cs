using VantoPlayset.Spots;

namespace Nestwick.Audio;

/// <summary>Plays a sound in each frame in which an emitter has more particles than in the last.</summary>
public sealed class AudioOnParticleBirth : SpotDriver
{
    [Authored] internal OneShotAudio? m_OneShotAudio;
    [Authored] internal ParticleEmitter? m_ParticleSystem;

    private int m_NumParticles;

    public override void UpdateDriver()
    {
        var count = this.Cached(ref m_ParticleSystem)?.Count ?? 0;
        if (count > m_NumParticles) this.Cached(ref m_OneShotAudio)?.PlayAudio();
        m_NumParticles = count;
    }
}
