namespace Nestwick.Studio.Synthesis;

/// <summary>A plucked string: one period of a bent string, going round and losing its edge (Karplus and Strong's loop).</summary>
/// <param name="Ring">Seconds until the note has lost 60 decibels.</param>
/// <param name="Bright">0 is a fingertip on nylon, 1 a nail on steel.</param>
/// <param name="Place">Where it is plucked, as a share of the string.</param>
internal sealed record Pluck(double Pitch, double Ring = 1.6, double Bright = 0.3, double Place = 0.24) : Part
{
    protected override void Play(Stage stage, Random random)
    {
        double damp = 0.5 - 0.35 * Bright, period = Sampling.Rate / Pitch - damp;
        var length = (int)(period - 0.2);
        double rest = period - length, slide = (1 - rest) / (1 + rest);
        var keep = Math.Pow(0.001, 1 / (Pitch * Ring));
        var loop = Bend(length);
        var samples = new float[Sampling.Samples(Math.Min(Ring, 4))];
        double last = 0, lastIn = 0, lastOut = 0;
        for (var i = 0; i < samples.Length; i++)
        {
            double x = loop[i % length], soft = keep * ((1 - damp) * x + damp * last);
            last = x;
            var y = slide * soft + lastIn - slide * lastOut;
            lastIn = soft;
            lastOut = y;
            loop[i % length] = y;
            samples[i] = (float)(x * Math.Min(1, i / 60.0));
        }

        stage.AddPeak(samples);
    }

    /// <summary>The speed of a string let go from a bend, with its corners rounded.</summary>
    private double[] Bend(int length)
    {
        var bend = new double[length];
        for (var i = 0; i < length; i++) bend[i] = i < Place * length ? 1 / Place : -1 / (1 - Place);
        double round = Math.Exp(-Math.Tau * (1200 + 6000 * Bright) / Sampling.Rate), y = 0, mean = bend.Average();
        for (var turn = 0; turn < 3; turn++)
        {
            for (var i = 0; i < length; i++)
            {
                y = round * y + (1 - round) * (bend[i] - (turn == 0 ? mean : 0));
                bend[i] = y;
            }
        }

        return bend;
    }
}
