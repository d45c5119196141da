namespace VantoPlayset.Effects;

/// <summary>Removes a played effect once it has stopped and the last particle of all its emitters is gone.</summary>
public sealed class WaitAndDestroyParticleSystem : Component, IParticleStopListener
{
    private ParticleEmitter? m_Stopped;

    public void OnParticlesStopped()
    {
        m_Stopped = this.Get<ParticleEmitter>();
        OnFrame();
    }

    // Not a routine: that would end for good when the piece is put away, and the effect would stay on it.
    protected override void OnFrame()
    {
        if (m_Stopped is { HasLife: false }) Object.Destroy();
    }
}
