namespace Tests;

/// <summary>Clips whose every sample is known, and ways to judge what was heard.</summary>
internal static class TestSounds
{
    /// <summary>How many samples are heard in a frame.</summary>
    public const int PerFrame = SoundRecorder.SampleRate / 60;

    /// <summary>A clip that holds one level for some frames, so that what is heard of it shows its volume.</summary>
    public static SoundClip Level(int frames, float level = 0.5f) =>
        new([.. Enumerable.Repeat((short)(level * 32768), frames * PerFrame)], 1, SoundRecorder.SampleRate);

    /// <summary>A tenth of a second of a sine, which loops cleanly at any multiple of 10 hertz.</summary>
    public static SoundClip Tone(int hertz, float level = 0.5f) => new(
        [.. Enumerable.Range(0, 2400).Select(i => (short)Math.Round(level * 32768 * Math.Sin(Math.Tau * hertz * i / 24000)))], 1, 24000);

    /// <summary>The amplitude of one frequency in what was heard.</summary>
    public static double Strength(ReadOnlySpan<float> samples, double hertz)
    {
        var sum = Complex.Zero;
        for (var i = 0; i < samples.Length; i++)
            sum += Complex.FromPolarCoordinates(samples[i], Math.Tau * hertz * i / SoundRecorder.SampleRate);
        return 2 * sum.Magnitude / samples.Length;
    }

    /// <summary>The sharpest kink in what was heard: a click is a kink far sharper than the sound's own.</summary>
    public static float SharpestKink(ReadOnlySpan<float> samples)
    {
        var sharpest = 0f;
        for (var i = 2; i < samples.Length; i++)
            sharpest = MathF.Max(sharpest, MathF.Abs(samples[i] - 2 * samples[i - 1] + samples[i - 2]));
        return sharpest;
    }
}
