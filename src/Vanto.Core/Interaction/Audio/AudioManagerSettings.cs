namespace VantoAudio;

/// <summary>Says whether the <see cref="AudioManager"/> brings the listener, or the scenes do.</summary>
public sealed class AudioManagerSettings : Asset
{
    private static readonly PerRun<AudioManagerSettings?> s_Instance = new();

    [Authored] internal bool m_ShouldCreateAudioListener = true;

    /// <summary>The packaged settings of this game, else the packaged defaults, else the plain ones.</summary>
    public static AudioManagerSettings Instance => s_Instance.Value = s_Instance.Value.OrNull()
        ?? Packaged.Load<AudioManagerSettings>("VantoAudio/AudioManagerSettings")
        ?? Packaged.Load<AudioManagerSettings>("VantoAudio/DefaultAudioManagerSettings")
        ?? new();

    /// <summary>Whether the manager adds a listener to its own object.</summary>
    public bool ShouldCreateAudioListener => m_ShouldCreateAudioListener;
}
