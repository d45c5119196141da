namespace Nestwick.Studio.Synthesis;

/// <summary>Samples that grow as parts are added: one channel, or two for stereo.</summary>
internal sealed class Tape(int channels)
{
    /// <summary>One array a channel, all as long as each other.</summary>
    public float[][] Channels { get; } = [.. Enumerable.Range(0, channels).Select(_ => Array.Empty<float>())];

    /// <summary>Samples in each channel.</summary>
    public int Length => Channels[0].Length;

    /// <summary>The largest absolute sample of all channels.</summary>
    public float Peak => Channels.Max(samples => Sampling.Peak(samples));

    /// <summary>Adds samples at a time, with equal power wherever they are placed between left and right.</summary>
    public void Add(float[] samples, double start, double level, double place)
    {
        var at = Math.Max(0, Sampling.Samples(start));
        Resize(Math.Max(Length, at + samples.Length));
        var angle = Math.PI / 4 * (1 + place);
        for (var c = 0; c < Channels.Length; c++)
        {
            var side = Channels.Length == 1 ? 1 : Math.Sqrt(2) * (c == 0 ? Math.Cos(angle) : Math.Sin(angle));
            var gain = (float)(level * side);
            var to = Channels[c];
            for (var i = 0; i < samples.Length; i++) to[at + i] += samples[i] * gain;
        }
    }

    /// <summary>Cuts the tape or makes it longer with silence.</summary>
    public void Resize(int length)
    {
        for (var c = 0; c < Channels.Length; c++) Array.Resize(ref Channels[c], length);
    }

    /// <summary>The sum of all squared samples.</summary>
    public double Energy() => Channels.Sum(samples => samples.Sum(sample => (double)sample * sample));

    /// <summary>A copy with only what lies above a frequency, cut off steeply.</summary>
    public Tape Above(double hz)
    {
        var copy = new Tape(Channels.Length);
        for (var c = 0; c < Channels.Length; c++) copy.Channels[c] = [.. Channels[c]];
        copy.Sift(Pass.High, hz, 0.54);
        copy.Sift(Pass.High, hz, 1.3);
        return copy;
    }

    /// <summary>Runs every channel through a filter whose cut may move.</summary>
    public void Sift(Pass pass, Curve cut, double resonance = 0.7)
    {
        foreach (var samples in Channels)
        {
            var filter = new Filter();
            for (var i = 0; i < samples.Length; i++)
            {
                if (i % Filter.TuneEvery == 0) filter.Tune(cut.At((double)i / Sampling.Rate), resonance);
                samples[i] = filter.Next(samples[i], pass);
            }
        }
    }
}
