namespace Engine;

/// <summary>For components on the object of a <see cref="ParticleEmitter"/> that <see cref="ParticleEmitter.ReportsStop"/>.</summary>
public interface IParticleStopListener
{
    /// <summary>Runs once the emitter has ceased to emit and its own last particle is gone; those of emitters below may live on.</summary>
    void OnParticlesStopped();
}
