namespace Nestwick.Studio.Synthesis;

/// <summary>A body hit once with something between a fingernail and a pillow.</summary>
/// <param name="Pitch">Of the lowest mode, in hertz.</param>
/// <param name="Soft">0.3 is a stick, 1 a finger, 3 a felt hammer: softer things touch longer and wake fewer overtones.</param>
/// <param name="Ring">Longer (above 1) or more muffled (below 1) than the body alone.</param>
/// <param name="Loose">How much the place of the hit varies, so that no two hits are alike.</param>
internal sealed record Strike(Body Body, double Pitch, double Soft = 1, double Ring = 1, double Loose = 0.02) : Part
{
    /// <summary>Seconds for which a finger stays on the body.</summary>
    private const double Touch = 0.0004;

    protected override void Play(Stage stage, Random random)
    {
        double ring = Ring * Math.Pow(440 / Pitch, 0.35), longest = Body.Modes.Max(m => m.Ring) * ring;
        var samples = new float[Sampling.Samples(Math.Min(longest * 1.1, 6) + 0.01)];
        var touch = Math.Max(2, Sampling.Samples(Soft * Touch));
        foreach (var mode in Body.Modes)
        {
            var hz = Pitch * mode.Ratio * random.Around(Loose * (mode.Ratio == 1 ? 0.1 : 1));
            var level = mode.Level * random.Around(Loose * 12);
            if (hz > 12000) continue;
            double turn = Math.Tau * hz / Sampling.Rate, keep = Math.Pow(0.001, 1 / (mode.Ring * ring * Sampling.Rate));
            double back1 = 2 * keep * Math.Cos(turn), back2 = -keep * keep, y1 = 0, y2 = 0, push = level * Math.PI / 2 / touch;
            var end = Math.Min(samples.Length, Sampling.Samples(mode.Ring * ring * 1.2) + touch);
            for (var i = 0; i < end; i++)
            {
                double y = back1 * y1 + back2 * y2 + (i < touch ? push * Math.Sin(Math.PI * (i + 0.5) / touch) : 0);
                samples[i] += (float)(y * Math.Sin(turn));
                y2 = y1;
                y1 = y;
            }
        }

        stage.AddPeak(samples);
    }
}
