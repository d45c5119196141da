namespace Nestwick.Studio.Synthesis;

/// <summary>The sample rate and the few conversions everything shares.</summary>
internal static class Sampling
{
    /// <summary>Samples per second.</summary>
    public const int Rate = 48000;

    /// <summary>How many samples last this long.</summary>
    public static int Samples(double seconds) => (int)Math.Round(seconds * Rate);

    /// <summary>Amplitude of decibels.</summary>
    public static double FromDb(double db) => Math.Pow(10, db / 20);

    /// <summary>The largest absolute sample.</summary>
    public static float Peak(ReadOnlySpan<float> samples)
    {
        float peak = 0;
        foreach (var x in samples) peak = Math.Max(peak, Math.Abs(x));
        return peak;
    }

    /// <summary>A random factor around 1, for example 0.9 to 1.1 for a spread of 0.1.</summary>
    public static double Around(this Random random, double spread) => 1 + spread * (2 * random.NextDouble() - 1);

    /// <summary>A random number between two others.</summary>
    public static double Between(this Random random, double low, double high) => low + (high - low) * random.NextDouble();

    /// <summary>White noise, -1 to 1.</summary>
    public static float Noise(this Random random) => 2 * random.NextSingle() - 1;
}
