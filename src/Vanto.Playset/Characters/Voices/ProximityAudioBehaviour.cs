using VantoPlayset.Audio;

namespace VantoPlayset.Rigs.Behaviours;

/// <summary>Plays the sound that an object names, or else a clip, while its state runs.</summary>
public sealed class ProximityAudioBehaviour : PositionalSoundBehaviour
{
    [Authored] internal SceneObject? m_AudioSceneObject;
    [Authored] internal SoundClip? m_AudioClip;
    [Authored] internal bool m_IsLoop;

    /// <summary>The object that names the sound; it goes before the clip.</summary>
    public SceneObject? AudioSceneObject { get => m_AudioSceneObject.OrNull(); set => m_AudioSceneObject = value; }

    /// <summary>The clip.</summary>
    public SoundClip? AudioClip { get => m_AudioClip.OrNull(); set => m_AudioClip = value; }

    /// <summary>Whether the clip repeats.</summary>
    public bool IsLoop => m_IsLoop;

    private protected override void StartSound()
    {
        if (AudioSceneObject is { } audio) AudioPlayer = MusicManager.Instance?.PlayMusic(audio, this);
        else Play(AudioClip, m_IsLoop);
    }
}
