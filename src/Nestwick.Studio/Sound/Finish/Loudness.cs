namespace Nestwick.Studio.Synthesis;

/// <summary>Loudness as ears weigh it (ITU-R BS.1770), in LUFS.</summary>
internal static class Loudness
{
    private const double Block = 0.4, Hop = 0.1;

    /// <summary>
    /// The integrated loudness of clips of three seconds and more; of shorter ones, that of their loudest 0.4 seconds.
    /// A mono clip counts double, as it comes out of both speakers.
    /// </summary>
    public static double Of(Tape tape)
    {
        int block = Sampling.Samples(Block), hop = Sampling.Samples(Hop), count = Math.Max(1, (tape.Length - block) / hop + 2);
        var power = new double[count];
        foreach (var samples in tape.Channels)
        {
            var sums = Weigh(samples);
            for (var b = 0; b < count; b++)
            {
                var energy = sums[Math.Min(tape.Length, b * hop + block)] - sums[Math.Min(tape.Length, b * hop)];
                power[b] += energy / block * 2 / tape.Channels.Length;
            }
        }

        if (tape.Length < Sampling.Samples(3)) return Level(power.Max());
        var heard = power.SkipLast(1).Where(p => Level(p) > -70).DefaultIfEmpty(1e-12).ToArray();
        var gate = Level(heard.Average()) - 10;
        return Level(heard.Where(p => Level(p) > gate).DefaultIfEmpty(1e-12).Average());
    }

    private static double Level(double power) => -0.691 + 10 * Math.Log10(power + 1e-12);

    /// <summary>Running sums of the weighted samples' squares.</summary>
    private static double[] Weigh(float[] samples)
    {
        var sums = new double[samples.Length + 1];
        double x1 = 0, x2 = 0, y1 = 0, y2 = 0, z1 = 0, z2 = 0;
        for (var i = 0; i < samples.Length; i++)
        {
            var x = samples[i];
            var y = 1.53512485958697 * x - 2.69169618940638 * x1 + 1.19839281085285 * x2
                + 1.69065929318241 * y1 - 0.73248077421585 * y2;
            var z = y - 2 * y1 + y2 + 1.99004745483398 * z1 - 0.99007225036621 * z2;
            (x2, x1, y2, y1, z2, z1) = (x1, x, y1, y, z1, z);
            sums[i + 1] = sums[i] + z * z;
        }

        return sums;
    }
}
