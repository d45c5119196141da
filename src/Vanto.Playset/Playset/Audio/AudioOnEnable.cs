using VantoAudio;

namespace VantoPlayset.Audio;

/// <summary>Plays a sound once each time it is enabled. Authored disarmed, it keeps quiet the first time.</summary>
public sealed class AudioOnEnable : Component
{
    private static readonly PerRun<bool> s_IsEnabled = new();

    [Authored] internal SceneObject? m_Audio;
    [Authored] internal bool m_IsArmed;
    [Authored] internal bool m_StopOnDisable;

    private Playback m_Playback;

    /// <summary>Whether sounds of enabling and of forces may start; the scene's controller sets it.</summary>
    public static bool IsEnabled { get => s_IsEnabled.Value; set => s_IsEnabled.Value = value; }

    /// <summary>The object that names the sound.</summary>
    public SceneObject? Audio => m_Audio;

    /// <summary>Whether disabling cuts the sound off.</summary>
    public bool StopOnDisable => m_StopOnDisable;

    /// <summary>Whether the next enabling is heard.</summary>
    public bool IsArmed { get => m_IsArmed; set => m_IsArmed = value; }

    /// <summary>The player that it started last, until that plays for somebody else.</summary>
    public AudioPlayer? AudioPlayer { get => m_Playback.Player; set => m_Playback = new(value); }

    /// <summary>Plays a sound if armed, and disarms.</summary>
    public void PlayAudio(SceneObject? audio)
    {
        if (!IsEnabled || !m_IsArmed) return;
        m_IsArmed = false;
        AudioPlayer = AudioUtil.PlayAudio(audio);
    }

    protected override void OnAuthored() => m_IsArmed = true;

    protected override void OnEnabled() => PlayAudio(m_Audio);

    protected override void OnDisabled()
    {
        if (m_StopOnDisable) AudioPlayer?.Stop();
        m_IsArmed = true;
    }
}
