using System.Runtime.CompilerServices;

namespace Engine;

/// <summary>A place in a clip that moves on at any speed, and reads between the samples along a cubic curve.</summary>
internal struct ClipReader
{
    // Places are fixed-point numbers, so that skipping a block ends on the very place that reading it would.
    private const int FractionBits = 32;
    private const double One = 1L << FractionBits;

    private readonly SoundClip m_Clip;
    private readonly long m_End;
    private long m_Place;
    private bool m_HasComeRound;

    public ClipReader(SoundClip clip, float seconds)
    {
        m_Clip = clip;
        m_End = (long)clip.Length << FractionBits;
        m_Place = Math.Clamp((long)(Math.Round((double)seconds * clip.SampleRate) * One), 0, m_End);
    }

    public bool Loop { get; set; }

    public readonly bool HasEnded => m_End == 0 || (m_Place >= m_End && !Loop);

    public readonly float Seconds => m_End == 0 ? 0f : (float)(m_Place / One / m_Clip.SampleRate);

    /// <summary>Moves on by one block.</summary>
    public void Skip(float pitch)
    {
        m_Place += StepAt(pitch) * Mixer.BlockLength;
        if (m_Place < m_End) return;
        m_Place = Loop ? m_Place % m_End : m_End;
        m_HasComeRound = true;
    }

    /// <summary>Fills a block with what lies ahead, in the clip's own 16-bit range, without moving on.</summary>
    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    public readonly void Peek(Span<Vector2> block, float pitch)
    {
        var samples = m_Clip.Samples;
        var (channels, length) = (m_Clip.Channels, m_Clip.Length);
        var (place, step) = (m_Place, StepAt(pitch));
        foreach (ref var sample in block)
        {
            var index = (int)(place >> FractionBits);
            var share = (uint)place * (float)(1 / One);
            sample = index >= 1 && index < length - 2
                ? Between(At(samples, channels, index - 1), At(samples, channels, index),
                    At(samples, channels, index + 1), At(samples, channels, index + 2), share)
                : Between(AtRim(index - 1), AtRim(index), AtRim(index + 1), AtRim(index + 2), share);
            place += step;
        }
    }

    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    private static Vector2 At(ReadOnlySpan<short> samples, int channels, int index) =>
        channels == 1 ? new(samples[index]) : new(samples[2 * index], samples[2 * index + 1]);

    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    private static Vector2 Between(Vector2 before, Vector2 from, Vector2 to, Vector2 after, float share)
    {
        var slope = 0.5f * (to - before);
        var bend = before - 2.5f * from + 2f * to - 0.5f * after;
        var twist = 0.5f * (after - before) + 1.5f * (from - to);
        return ((twist * share + bend) * share + slope) * share + from;
    }

    /// <summary>Beyond its ends a loop goes on with its other end, and any other clip with silence.</summary>
    private readonly Vector2 AtRim(int index)
    {
        var length = m_Clip.Length;
        var isSilence = index < 0 ? !m_HasComeRound : index >= length && !Loop;
        return isSilence ? default : At(m_Clip.Samples, m_Clip.Channels, (index + length) % length);
    }

    private readonly long StepAt(float pitch) => (long)((double)pitch * m_Clip.SampleRate / Mixer.SampleRate * One);
}
