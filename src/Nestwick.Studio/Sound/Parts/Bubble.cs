namespace Nestwick.Studio.Synthesis;

/// <summary>An air bubble in water, or a pop of the lips: a short sine that climbs as it closes.</summary>
/// <param name="Pitch">At the start, in hertz.</param>
/// <param name="Rise">Its pitch after one half-life beside the start: above 1 climbs, below 1 sinks.</param>
/// <param name="Half">Seconds in which it fades to half.</param>
internal sealed record Bubble(double Pitch, double Rise = 1.3, double Half = 0.012) : Part
{
    protected override void Play(Stage stage, Random random)
    {
        var samples = new float[Sampling.Samples(Half * 9 + 0.002)];
        double phase = 0;
        for (var i = 0; i < samples.Length; i++)
        {
            double t = (double)i / Sampling.Rate, lives = t / Half;
            phase += Math.Tau * Math.Min(Pitch * (1 + (Rise - 1) * Math.Min(lives, 3.5)), 6000) / Sampling.Rate;
            samples[i] = (float)(Math.Sin(phase) * Math.Pow(0.5, lives) * Math.Min(1, t / 0.0015));
        }

        stage.AddPeak(samples);
    }
}
