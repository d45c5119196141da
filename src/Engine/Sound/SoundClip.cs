namespace Engine;

/// <summary>A recorded sound, mono or stereo, at a sample rate of its own.</summary>
/// <remarks>The mixer reads the 16-bit samples as they are stored: even a long tune costs its loader one copy, no decoding.</remarks>
public sealed class SoundClip : Asset
{
    [Authored] internal short[]? m_Samples;
    [Authored] internal int m_Channels;
    [Authored] internal int m_SampleRate;

    /// <summary>Makes an empty clip, for a content file to fill.</summary>
    public SoundClip() { }

    /// <summary>Makes a clip that takes over the samples; in stereo they alternate, left first.</summary>
    public SoundClip(short[] samples, int channels, int sampleRate)
    {
        if (channels is not (1 or 2)) throw new ArgumentOutOfRangeException(nameof(channels), "A clip is mono or stereo.");
        ArgumentOutOfRangeException.ThrowIfNegativeOrZero(sampleRate);
        m_Samples = samples;
        m_Channels = channels;
        m_SampleRate = sampleRate;
    }

    /// <summary>The samples; in stereo they alternate, left first.</summary>
    public ReadOnlySpan<short> Samples => m_Samples;

    /// <summary>1 for mono, 2 for stereo.</summary>
    public int Channels => m_Channels;

    /// <summary>How many samples of each channel last a second.</summary>
    public int SampleRate => m_SampleRate;

    /// <summary>How many samples each channel has; 0 for a clip whose stored data make no sense.</summary>
    public int Length => m_Channels is 1 or 2 && m_SampleRate > 0 ? Samples.Length / m_Channels : 0;

    /// <summary>How long the clip lasts at its own pitch.</summary>
    public float Seconds => Length == 0 ? 0f : (float)Length / m_SampleRate;
}
