using VantoPlayset.Core;
using VantoPlayset.Effects.Force;

namespace VantoPlayset.Audio;

/// <summary>Plays a sound when it is pushed, if need be only from one side.</summary>
public class AudioOnForce : Component, IForceable
{
    [Authored] internal SceneObject? m_Audio;
    [Authored] internal ForceUtil.ForceDirection m_Direction = ForceUtil.ForceDirection.Up;
    [Authored] internal bool m_IgnoreDirection = true;
    [Authored] internal Moveable? m_Moveable;
    [Authored] internal float m_RolloffDistance = 5f;
    [Authored] internal Vector2 m_RolloffOrigin;

    /// <summary>The object that names the sound.</summary>
    public SceneObject? Audio => m_Audio;

    /// <summary>The body that places the sound; without one it is equally loud everywhere.</summary>
    public Moveable? Moveable => m_Moveable.OrNull();

    public void ApplyForce(Vector2 force)
    {
        if (m_IgnoreDirection || Vector2.Dot(force, ForceUtil.GetForceVector(m_Direction)) > 0f) PlayAudio();
    }

    /// <summary>Plays the sound, if <see cref="AudioOnEnable.IsEnabled"/> allows it.</summary>
    [SceneCallable]
    public void PlayAudio()
    {
        if (AudioOnEnable.IsEnabled) AudioUtil.PlayFrom(m_Audio, Moveable?.Position, m_RolloffOrigin, m_RolloffDistance);
    }
}
