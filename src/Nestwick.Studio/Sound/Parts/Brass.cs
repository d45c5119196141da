namespace Nestwick.Studio.Synthesis;

/// <summary>A blown horn: the louder it gets, the brighter it gets, and it scoops up into the note.</summary>
/// <param name="Bright">0 is a hand in the bell, 1 a fanfare.</param>
internal sealed record Brass(double Pitch, double Seconds, double Bright = 0.4) : Part
{
    protected override void Play(Stage stage, Random random)
    {
        var samples = new float[Sampling.Samples(Seconds)];
        var wave = new Oscillator(Wave.Saw);
        Filter first = new(), second = new(), breath = new();
        breath.Tune(Pitch * 3, 1.5);
        var level = Curve.Swell(0.045, Seconds, 0.11) * Curve.Line((0, 1), (0.09, 1), (0.2, 0.8), (Seconds, 0.85));
        for (var i = 0; i < samples.Length; i++)
        {
            double t = (double)i / Sampling.Rate, loud = level.At(t);
            if (i % Filter.TuneEvery == 0)
            {
                var cut = Pitch * (1 + (2.5 + 5 * Bright) * loud * loud);
                first.Tune(cut, 0.8);
                second.Tune(cut * 1.5, 0.7);
            }

            var scoop = 1 - 0.045 * Math.Exp(-t * 45);
            var shake = 1 + 0.006 * Math.Clamp((t - 0.2) * 5, 0, 1) * Math.Sin(Math.Tau * 5.6 * t);
            var x = wave.Next(Pitch * scoop * shake) + 0.25f * breath.Next(random.Noise(), Pass.Band);
            samples[i] = (float)(second.Next(first.Next(x, Pass.Low), Pass.Low) * loud);
        }

        stage.AddPeak(samples);
    }
}
