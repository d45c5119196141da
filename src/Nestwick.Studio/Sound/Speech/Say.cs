namespace Nestwick.Studio.Synthesis;

/// <summary>Wordless talk: a buzzing throat and some breath, shaped by the moving resonances of a mouth.</summary>
internal sealed record Say(Throat Throat, params Syllable[] Syllables) : Part
{
    /// <summary>After so many samples the mouth moves again.</summary>
    private const int Step = 24;

    protected override void Play(Stage stage, Random random)
    {
        var speech = new Articulation(Syllables, Throat.Pace);
        var samples = new float[Sampling.Samples(speech.Seconds + 0.03)];
        var wave = new Oscillator(Throat.Source);
        Filter f1 = new(), f2 = new(), f3 = new(), f4 = new(), tilt = new(), dull = new(), air = new();
        f4.Tune(Math.Min(3500 / Throat.Size, 6000), 8);
        dull.Tune(Throat.Cut, 0.6);
        air.Tune(900 / Throat.Size, 0.6);
        double hz = 0, push = 1, wander = 0, flap = 0, flapRate = 24 / Math.Sqrt(Throat.Size);
        float voiced = 0, breath = 0, flutter = 0;
        for (var i = 0; i < samples.Length; i++)
        {
            if (i % Step == 0)
            {
                var t = (double)i / Sampling.Rate;
                var (mouth, force) = speech.At(t);
                wander += 0.02 * (random.Noise() - wander);
                var halfTones = speech.Melody.At(t) + Throat.Quiver * Math.Sin(Math.Tau * Throat.QuiverRate * t) + wander;
                hz = Throat.Pitch * Math.Pow(2, halfTones / 12);
                voiced = (float)(mouth.Voiced * force);
                breath = (float)((mouth.Breath + Throat.Breath * mouth.Voiced) * force);
                flutter = (float)mouth.Flutter;

                // A high voice opens its mouth with the note.
                var first = Math.Max(mouth.F1 / Throat.Size, hz * 1.02);
                f1.Tune(first, 5);
                f2.Tune(Math.Max(mouth.F2 / Throat.Size, first * 1.25), 8);
                f3.Tune(Math.Min(mouth.F3 / Throat.Size, 5200), 9);
                tilt.Tune(Math.Max(1800, hz * 3), 0.6);
                flap += flapRate * random.Around(0.25) * Step / Sampling.Rate;
            }

            var turns = wave.Turns;
            var buzz = wave.Next(hz);
            if (wave.Turns != turns) push = wave.Turns % 2 == 0 ? 1 : 1 - Throat.Growl * random.Between(0.6, 1);
            var rounded = 0.6f * tilt.Next(buzz, Pass.Low) + 0.4f * buzz;
            var flaps = 1 - flutter * (0.5 + 0.5 * Math.Cos(Math.Tau * flap));
            var source = (float)(flaps * (rounded * push * voiced + 0.5 * breath * air.Next(random.Noise(), Pass.Band)));

            // Every other resonance is upside down, or they would cancel out where they meet.
            var shaped = f1.Next(source, Pass.Band) - 1.2f * f2.Next(source, Pass.Band)
                + 0.6f * f3.Next(source, Pass.Band) - 0.3f * f4.Next(source, Pass.Band);
            samples[i] = dull.Next(shaped, Pass.Low);
        }

        stage.AddPeak(samples);
    }
}
