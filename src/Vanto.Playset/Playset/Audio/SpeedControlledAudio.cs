using VantoAudio;
using VantoPlayset.Core;

namespace VantoPlayset.Audio;

/// <summary>A loop whose volume and pitch follow a speed, quieter far from the view.</summary>
public abstract class SpeedControlledAudio : Component
{
    [Authored] internal SceneObject? m_Audio;
    [Authored] internal Rotatable? m_Rotatable;
    [Authored] internal float m_MinSpeed, m_MaxSpeed;
    [Authored] internal float m_MinVolume, m_MaxVolume, m_VolumeResponse;
    [Authored] internal float m_VolumeFalloffDistance;
    [Authored] internal Vector2 m_VolumeFalloffOrigin;
    [Authored] internal float m_MinPitch, m_MaxPitch, m_PitchResponse;

    private AudioPlayer? m_AudioPlayer;
    private Playback m_Playback;

    /// <summary>The turning thing whose speed at the end of its arm is heard.</summary>
    public Rotatable? Rotatable { get => m_Rotatable.OrNull(); set => m_Rotatable = value; }

    /// <summary>The player of the loop, started on first use and again if it has been lost or stopped.</summary>
    public AudioPlayer? AudioPlayer => m_AudioPlayer.OrNull() is { IsPlaying: true } ? m_AudioPlayer : CreateAudioPlayer();

    /// <summary>The sound's own volume.</summary>
    public float BaseVolume { get; private set; }

    /// <summary>Where on the x axis the thing is and how fast it goes; null without a thing.</summary>
    private protected virtual (float X, float Speed)? Motion =>
        Rotatable is { } rotatable ? (rotatable.Position.X, rotatable.LinearVelocity.Length()) : null;

    /// <summary>Starts the loop in silence.</summary>
    public AudioPlayer? CreateAudioPlayer()
    {
        m_Playback.Player?.Stop();
        m_AudioPlayer = AudioUtil.PlayAudio(m_Audio);
        m_Playback = new(m_AudioPlayer);
        BaseVolume = m_AudioPlayer?.Volume ?? 0f;
        m_AudioPlayer?.Source.Loop = true;
        m_AudioPlayer?.Volume = 0f;
        return m_AudioPlayer;
    }

    /// <summary>Brings volume and pitch one frame closer to what the speed asks for.</summary>
    public void UpdateAudio()
    {
        if (Motion is not var (x, speed) || AudioPlayer is not { } player) return;

        var share = Maths.InverseLerp(m_MinSpeed, m_MaxSpeed, speed);
        var falloff = AudioUtil.Falloff(x - m_VolumeFalloffOrigin.X, m_VolumeFalloffDistance);
        var volume = BaseVolume * Maths.Lerp(m_MinVolume, m_MaxVolume, share) * falloff;
        player.Approach(volume, m_VolumeResponse, Maths.Lerp(m_MinPitch, m_MaxPitch, share), m_PitchResponse);
    }

    protected override void OnAuthored()
    {
        m_MaxSpeed = m_MaxVolume = m_MinPitch = m_MaxPitch = 1f;
        m_VolumeResponse = m_PitchResponse = 0.3f;
    }

    protected override void OnFrame() => UpdateAudio();

    // Nobody would turn the loop down any more: a toy that is put away at full speed would hum for ever.
    protected override void OnDisabled()
    {
        m_Playback.Player?.Stop();
        (m_AudioPlayer, m_Playback) = (null, default);
    }
}

/// <summary>The whirr of something that spins or swings.</summary>
public sealed class RotationControlledAudio : SpeedControlledAudio;

/// <summary>The hum of a body that moves, of a part that turns, or of both together.</summary>
public sealed class MotionControlledAudio : SpeedControlledAudio
{
    [Authored] internal Moveable? m_Moveable;

    /// <summary>The body whose speed is heard, and which places the sound.</summary>
    public Moveable? Moveable => m_Moveable.OrNull();

    private protected override (float X, float Speed)? Motion =>
        Moveable is { } body ? (body.Position.X, body.Velocity.Length() + (base.Motion?.Speed ?? 0f)) : base.Motion;
}
