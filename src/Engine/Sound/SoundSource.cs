namespace Engine;

/// <summary>Plays one clip at a time. It stops when it is switched off or its object goes inactive, and stays so on waking.</summary>
/// <remarks>
/// The mixer looks at a source when the frame ends. So whatever is written in the frame of <see cref="Play"/> holds from the first
/// sample, and later changes glide over one frame. There is no space in sound: a source is as loud wherever it stands.
/// </remarks>
public sealed class SoundSource : Component
{
    private const float HighestPitch = 4f;

    [Authored] internal SoundClip? m_Clip;
    [Authored] internal float m_Volume = 1f;
    [Authored] internal float m_Pitch = 1f;
    [Authored] internal float m_Pan;
    [Authored] internal bool m_Loop;
    [Authored] internal bool m_PlayOnEnable;

    private float m_PlaybackTime;

    /// <summary>What is played; choosing another clip stops the source.</summary>
    public SoundClip? Clip
    {
        get => m_Clip;
        set
        {
            if (m_Clip != value) Stop();
            m_Clip = value;
        }
    }

    /// <summary>How loud it plays, kept within 0 to 1.</summary>
    public float Volume { get => m_Volume; set => m_Volume = Within(value, 0f, 1f); }

    /// <summary>How fast, and so how high, it plays, kept within 0 to 4; 1 is as recorded.</summary>
    public float Pitch { get => m_Pitch; set => m_Pitch = Within(value, 0f, HighestPitch); }

    /// <summary>Where it is heard, from -1 (left) to 1 (right).</summary>
    public float Pan { get => m_Pan; set => m_Pan = Within(value, -1f, 1f); }

    /// <summary>Whether the clip starts again at its end; this may change while it plays.</summary>
    public bool Loop { get => m_Loop; set => m_Loop = value; }

    /// <summary>Whether the source starts by itself whenever it is enabled.</summary>
    public bool PlayOnEnable { get => m_PlayOnEnable; set => m_PlayOnEnable = value; }

    /// <summary>Whether it was started and has neither been stopped or paused nor run out. A pause of the app does not change it.</summary>
    public bool IsPlaying { get; private set; }

    /// <summary>The place in the clip, in seconds of its own pitch. Set on a silent source, it is where playing will begin.</summary>
    public float PlaybackTime
    {
        get => m_PlaybackTime;
        set
        {
            m_PlaybackTime = Within(value, 0f, m_Clip?.Seconds ?? 0f);
            if (IsPlaying) SoundSystem.Start(this);
        }
    }

    /// <summary>The voice that sounds for the source; none yet in the frame of its start.</summary>
    internal Voice? Voice { get; set; }

    /// <summary>Whether the source stands in line for a voice.</summary>
    internal bool IsStarting { get; set; }

    // Authored values have not been through the setters.
    internal VoiceSettings Settings => new(
        Within(m_Volume, 0f, 1f), Within(m_Pan, -1f, 1f), Within(m_Pitch, 0f, HighestPitch), LowPassFilter.MufflingOf(this), m_Loop);

    /// <summary>Starts the clip, over again if it is playing, and from where it was if it is paused. A sleeping source refuses.</summary>
    public void Play()
    {
        if (m_Clip is null || !IsActiveAndEnabled) return;
        if (IsPlaying) m_PlaybackTime = 0f;
        IsPlaying = true;
        SoundSystem.Start(this);
    }

    /// <summary>Falls silent and keeps the place in the clip.</summary>
    public void Pause() => (IsPlaying, Voice) = (false, null);

    /// <summary>Falls silent and goes back to the beginning.</summary>
    public void Stop()
    {
        IsPlaying = false;
        Voice = null;
        m_PlaybackTime = 0f;
    }

    /// <summary>Limits a value to a range. One that is not a number counts as 0, as it would poison the whole mix.</summary>
    internal static float Within(float value, float min, float max) => Maths.Clamp(float.IsNaN(value) ? 0f : value, min, max);

    /// <summary>Takes note of how far its voice has come.</summary>
    internal void Follow(Voice voice)
    {
        if (voice.HasEnded) Stop();
        else m_PlaybackTime = voice.Seconds;
    }

    protected override void OnEnabled()
    {
        if (m_PlayOnEnable) Play();
    }

    // A paused source keeps its place, so that music can go on where it was when its object comes back.
    protected override void OnDisabled()
    {
        if (IsPlaying) Stop();
    }
}
