using VantoPlayset.Audio;
using VantoPlayset.Core;

namespace Nestwick.Audio;

/// <summary>A sound for others to set off, quieter far from the view; it can also play on every enabling but the first.</summary>
public sealed class OneShotAudio : Component
{
    [Authored] internal bool m_PlayOnEnable;
    [Authored] internal Moveable? m_Moveable;
    [Authored] internal SceneObject? m_Audio;
    [Authored] internal float m_RolloffDistance = 5f;
    [Authored] internal Vector2 m_RolloffOrigin;
    [Authored] internal float m_Volume = 1f;
    [Authored] internal Component? m_AudioProximityPoint;

    /// <summary>Whether the next enabling may be heard; every disabling arms it.</summary>
    public bool IsArmed { get; set; }

    /// <summary>Plays the sound, if <see cref="AudioOnEnable.IsEnabled"/> allows it. Only with a body is its volume changed.</summary>
    [SceneCallable]
    public void PlayAudio()
    {
        if (!AudioOnEnable.IsEnabled) return;
        if (m_AudioProximityPoint.As<IAudioProximityPoint>() is { } point) m_Volume = point.Volume;
        if (AudioUtil.PlayAudio(m_Audio) is { } player && m_Moveable.IsAlive())
            player.Volume = m_Volume * AudioUtil.Falloff(m_Moveable.Position.X - m_RolloffOrigin.X, m_RolloffDistance);
    }

    /// <summary>Plays the sound if armed, and disarms.</summary>
    [SceneCallable]
    public void PlayOnEnable()
    {
        if (!IsArmed) return;
        IsArmed = false;
        PlayAudio();
    }

    protected override void OnEnabled()
    {
        if (m_PlayOnEnable) PlayOnEnable();
    }

    protected override void OnDisabled() => IsArmed = true;
}
