namespace Nestwick.Studio.Synthesis;

/// <summary>Noise around a frequency: breath, cloth, water, sand, paper.</summary>
/// <param name="Centre">Where most of the noise lies, in hertz.</param>
/// <param name="Level">0 to 1.</param>
/// <param name="Focus">How narrow the noise is: 0.4 is wide, 6 nearly whistles.</param>
/// <param name="Grains">0 is smooth; otherwise so many crumbs a second (30 cloth, 150 paper, 600 sand).</param>
internal sealed record Hiss(Curve Centre, Curve Level, double Seconds, double Focus = 0.7, double Grains = 0) : Part
{
    protected override void Play(Stage stage, Random random)
    {
        var samples = new float[Sampling.Samples(Seconds)];
        Filter first = new(), second = new();
        double crumb = 0, fade = Math.Pow(0.5, Grains / Sampling.Rate * 2.5), soft = 0;
        for (var i = 0; i < samples.Length; i++)
        {
            var t = (double)i / Sampling.Rate;
            if (i % Filter.TuneEvery == 0)
            {
                var hz = Centre.At(t);
                first.Tune(hz, Focus);
                second.Tune(hz * 1.6, 0.6);
            }

            var texture = 1.0;
            if (Grains > 0)
            {
                crumb *= fade;
                if (random.NextDouble() < Grains / Sampling.Rate) crumb = Math.Max(crumb, random.Between(0.25, 1));
                soft += (crumb - soft) * 0.03;
                texture = soft;
            }

            samples[i] = (float)(second.Next(first.Next(random.Noise(), Pass.Band), Pass.Low) * texture * Level.At(t));
        }

        stage.AddPeak(samples);
    }
}
