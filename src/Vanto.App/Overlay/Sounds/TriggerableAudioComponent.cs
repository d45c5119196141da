using VantoAudio;

namespace VantoStore;

/// <summary>Plays a clip when a stored call asks for it, such as the click of a button.</summary>
public sealed class TriggerableAudioComponent : Component
{
    [Authored] internal SoundClip? m_AudioClip;
    [Authored] internal float m_Volume = 1f;

    /// <summary>Plays the clip once.</summary>
    [SceneCallable]
    public void OnPlayAudioClip()
    {
        if (m_AudioClip.IsAlive()) AudioManager.Instance?.Play(m_AudioClip)?.Volume = m_Volume;
    }
}
