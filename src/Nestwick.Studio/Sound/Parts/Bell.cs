namespace Nestwick.Studio.Synthesis;

/// <summary>A soft bell: one sine bending another (frequency modulation), twice, a hair apart.</summary>
/// <param name="Half">Seconds in which it fades to half.</param>
/// <param name="Ratio">The bending sine's pitch beside the note: 3.5 is a toy bell, 1.41 a big one.</param>
/// <param name="Depth">How much it bends at the start.</param>
internal sealed record Bell(double Pitch, double Half = 0.25, double Ratio = 3.5, double Depth = 1.2) : Part
{
    protected override void Play(Stage stage, Random random)
    {
        var samples = new float[Sampling.Samples(Math.Min(Half * 9, 5))];
        for (var i = 0; i < samples.Length; i++)
        {
            double t = (double)i / Sampling.Rate, fade = Math.Pow(0.5, t / Half), bend = Depth * Math.Pow(0.5, t / Half * 2.5);
            var a = Math.Sin(Math.Tau * Pitch * t + bend * Math.Sin(Math.Tau * Pitch * Ratio * t));
            var b = Math.Sin(Math.Tau * (Pitch + 0.7) * t + 0.5 * bend * Math.Sin(Math.Tau * Pitch * 1.003 * t));
            samples[i] = (float)((a + 0.5 * b) * fade * Math.Min(1, t / 0.002));
        }

        stage.AddPeak(samples);
    }
}
