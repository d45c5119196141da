using VantoPlayset.Audio;
using VantoPlayset.Core;
using VantoPlayset.Effects;

namespace VantoPlayset.Spots.Vehicles;

/// <summary>Draws a vehicle's pipe in as it rolls, and lets go with a puff and a sound each time it has come far enough.</summary>
public sealed class VehiclePipeDriver : Component
{
    [Authored] internal ParallaxParticles? m_Particles;
    [Authored] internal SceneObject? m_Audio;
    [Authored] internal float m_AudioDelay;
    [Authored] internal float m_Freq;
    [Authored] internal float m_WindupDist;
    [Authored] internal StretchSpring? m_Spring;
    private float m_Phase;

    /// <summary>The puff.</summary>
    public ParallaxParticles? Particles => m_Particles.OrNull();

    /// <summary>The pipe's spring; unless authored, the first at or below the object.</summary>
    public StretchSpring? Spring => this.CachedInChildren(ref m_Spring);

    /// <summary>What that spring stretches.</summary>
    public Stretchable? Stretchable => Spring?.Stretchable;

    /// <summary>The seconds to a puff that is on its way; above 0 only while one is.</summary>
    public float TimeUntilAudio { get; set; }

    /// <summary>How far the pipe is wound up; writing 1 or more sets it off.</summary>
    public float Phase
    {
        get => m_Phase;
        set
        {
            m_Phase = value % 1f;
            if (m_Phase != value) Fire();
        }
    }

    /// <summary>Does one frame at the vehicle's velocity.</summary>
    public void UpdatePipe(Vector2 velocity)
    {
        Spring?.RestOffset = -m_WindupDist * MathF.Pow(m_Phase, 4f);
        UpdatePhase(velocity);
        if (TimeUntilAudio > 0f && (TimeUntilAudio -= FrameClock.FixedStep) <= 0f) Emit();
    }

    /// <summary>Only winds the pipe up by one frame.</summary>
    public void UpdatePhase(Vector2 velocity) => Phase += MathF.Abs(velocity.X) * m_Freq;

    /// <summary>Puffs, at once or after the delay.</summary>
    [SceneCallable]
    public void Fire()
    {
        if (m_AudioDelay > 0f) TimeUntilAudio = m_AudioDelay;
        else Emit();
    }

    private void Emit()
    {
        AudioUtil.PlayAudio(m_Audio);
        Particles?.Play();
    }
}
