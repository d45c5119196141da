namespace Nestwick.Studio.Synthesis;

/// <summary>A single oscillator with a pitch curve and a level curve.</summary>
/// <param name="Pitch">In hertz.</param>
/// <param name="Level">0 to 1.</param>
/// <param name="Rough">How much every turn of the wave differs in length from the one before: 0 is clean, 0.3 rattles.</param>
internal sealed record Tone(Curve Pitch, Curve Level, double Seconds, Wave Wave = Wave.Sine, double Rough = 0) : Part
{
    protected override void Play(Stage stage, Random random)
    {
        var samples = new float[Sampling.Samples(Seconds)];
        var wave = new Oscillator(Wave);
        double rough = 1, turns = 0;
        for (var i = 0; i < samples.Length; i++)
        {
            var t = (double)i / Sampling.Rate;
            samples[i] = (float)(wave.Next(Pitch.At(t) * rough) * Level.At(t));
            if (wave.Turns == turns) continue;
            turns = wave.Turns;
            rough = random.Around(Rough);
        }

        stage.AddPeak(samples);
    }
}
