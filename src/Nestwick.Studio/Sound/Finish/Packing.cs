namespace Nestwick.Studio.Synthesis;

/// <summary>Turns finished tapes into the game's 16-bit clips, at half the rate where that loses nothing.</summary>
internal static class Packing
{
    /// <summary>Above this, in hertz, the mixer cannot play a clip of half the rate cleanly.</summary>
    private const double Treble = 6000;

    /// <summary>The share of a clip's energy that its treble may have without being missed: 33 decibels down.</summary>
    private const double Negligible = 0.0005;

    private const int Reach = 11;

    /// <summary>A windowed sinc that passes the lower half of all frequencies.</summary>
    private static readonly float[] s_HalfBand =
    [
        .. Enumerable.Range(-Reach, 2 * Reach + 1).Select(i => i == 0
            ? 0.5f
            : (float)(Math.Sin(Math.PI * i / 2) / (Math.PI * i) * (0.5 + 0.5 * Math.Cos(Math.PI * i / (Reach + 1))))),
    ];

    /// <summary>Makes the clip of a tape.</summary>
    public static SoundClip Pack(Tape tape, bool isLoop)
    {
        var stride = tape.Above(Treble).Energy() < Negligible * tape.Energy() ? 2 : 1;
        var channels = tape.Channels.Length;
        var packed = new short[(tape.Length + stride - 1) / stride * channels];
        for (var i = 0; i < packed.Length; i++)
        {
            var (samples, at) = (tape.Channels[i % channels], i / channels * stride);
            packed[i] = short.CreateSaturating(MathF.Round(short.MaxValue * (stride == 1 ? samples[at] : Smoothed(samples, at, isLoop))));
        }

        return new(packed, channels, Sampling.Rate / stride);
    }

    private static float Smoothed(float[] samples, int centre, bool isLoop)
    {
        var sum = 0f;
        for (var tap = 0; tap < s_HalfBand.Length; tap++)
        {
            var at = centre + tap - Reach;
            if (at >= 0 && at < samples.Length) sum += s_HalfBand[tap] * samples[at];
            else if (isLoop) sum += s_HalfBand[tap] * samples[(at + samples.Length) % samples.Length];
        }

        return sum;
    }
}
