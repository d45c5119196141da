using System.Runtime.CompilerServices;

namespace Engine;

/// <summary>One run through a clip. It outlives the stop of its source by the moment that fading out takes.</summary>
internal sealed class Voice
{
    private const float FullScale = 32768f;

    private ClipReader m_Reader;
    private LowPass m_Filter;
    private Ramp m_Left, m_Right, m_Pitch, m_Muffling;
    private SoundSource? m_Source;
    private bool m_IsReleased;

    /// <summary>The source that steers the voice, until it lets go. Not for the mixing thread.</summary>
    public SoundSource? Source => m_Source?.Voice == this ? m_Source : null;

    public float Seconds => m_Reader.Seconds;

    public bool HasEnded => m_Reader.HasEnded || (m_IsReleased && IsSilent);

    private bool IsSilent => m_Left.RestsAtZero && m_Right.RestsAtZero;

    /// <summary>Starts with settings that hold from the first sample; only a start in the middle of the clip fades in.</summary>
    public void Start(SoundSource source, SoundClip clip)
    {
        var (seconds, settings) = (source.PlaybackTime, source.Settings);
        m_Source = source;
        m_Reader = new(clip, seconds);
        m_Filter = default;
        m_IsReleased = false;
        var gain = seconds > 0f ? Vector2.Zero : GainOf(settings);
        m_Left.Jump(gain.X);
        m_Right.Jump(gain.Y);
        m_Pitch.Jump(settings.Pitch);
        m_Muffling.Jump(settings.Muffling);
        Aim(settings);
    }

    /// <summary>Glides to new settings.</summary>
    public void Aim(in VoiceSettings settings)
    {
        var gain = GainOf(settings);
        m_Left.Aim(gain.X);
        m_Right.Aim(gain.Y);
        m_Pitch.Aim(settings.Pitch);
        m_Muffling.Aim(settings.Muffling);
        m_Reader.Loop = settings.Loop;
    }

    /// <summary>Fades out and ends.</summary>
    public void Release()
    {
        var blocks = m_Reader.Loop ? Mixer.BlocksPerLoopCut : Mixer.BlocksPerCut;
        m_IsReleased = true;
        m_Left.Aim(0f, blocks);
        m_Right.Aim(0f, blocks);
    }

    /// <summary>Lets go of clip and source, which a spare voice would otherwise keep in memory.</summary>
    public void Clear() => (m_Reader, m_Source) = (default, null);

    /// <summary>Moves on by one block and adds it to the sum, unless that is empty.</summary>
    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    public void Advance(Span<Vector2> sum, Span<Vector2> scratch)
    {
        if (HasEnded) return;
        var isHeard = !sum.IsEmpty && !IsSilent;
        var gain = new Vector2(m_Left.Value, m_Right.Value);
        var slope = (new Vector2(m_Left.Step(), m_Right.Step()) - gain) / Mixer.BlockLength;
        var (pitch, mufflingFrom, mufflingTo) = (m_Pitch.Step(), m_Muffling.Value, m_Muffling.Step());
        if (isHeard)
        {
            m_Reader.Peek(scratch, pitch);
            m_Filter.Run(scratch, mufflingFrom, mufflingTo);
            for (var i = 0; i < sum.Length; i++, gain += slope) sum[i] += scratch[i] * gain;
        }

        m_Reader.Skip(pitch);
    }

    // A clip that stands still would hold one sample for ever, which is a push on the speaker and no sound.
    private static Vector2 GainOf(in VoiceSettings settings) => settings.Pitch == 0f
        ? Vector2.Zero
        : settings.Volume / FullScale * Vector2.Min(Vector2.One, new(1f - settings.Pan, 1f + settings.Pan));
}
