namespace Nestwick.Studio.Synthesis;

/// <summary>Turns recipes into finished clips.</summary>
internal static class Mastering
{
    /// <summary>46 decibels below its peak, a clip has ended.</summary>
    private const double Silence = 0.005;

    /// <summary>How far beyond its ceiling the limiter may be driven.</summary>
    private const float Overshoot = 1.25f;

    /// <summary>The samples of rise that a trimmed clip keeps in front: half a millisecond.</summary>
    private const int Rise = 24;

    /// <summary>Below this, in hertz, there is only rumble.</summary>
    private const double Rumble = 55;

    /// <summary>Parts, room, soft top, loop or clean ends, loudness. The same recipe always gives the same samples.</summary>
    public static Tape Render(Recipe recipe)
    {
        var tape = new Tape(recipe.Kind.Channels);
        var random = new Random(Seed(recipe.Name));
        foreach (var part in recipe.Parts) part.AddTo(new Stage(tape), random);
        recipe.Room?.AddTo(tape);
        tape.Resize(tape.Length + Sampling.Samples(0.03));
        tape.Sift(Pass.Low, recipe.Cut);
        tape.Sift(Pass.High, Rumble);
        if (recipe.Loop > 0) Looper.Wrap(tape, recipe.Loop);
        else Trim(tape);
        Level(tape, recipe.Kind.Lufs);
        return tape;
    }

    /// <summary>Cuts silence off both ends and lets the last moment fade.</summary>
    private static void Trim(Tape tape)
    {
        var quiet = tape.Peak * Silence;
        bool Heard(int i) => tape.Channels.Any(c => Math.Abs(c[i]) > quiet);
        int end = tape.Length - 1, start = 0;
        while (end > 0 && !Heard(end)) end--;
        while (start < end && !Heard(start)) start++;
        start = Math.Max(0, start - Rise);
        int length = end + 1 - start, fall = Math.Min(length / 4, Sampling.Samples(0.05));
        foreach (var samples in tape.Channels)
        {
            Array.Copy(samples, start, samples, 0, length);
            for (var i = 0; i < Rise; i++) samples[i] *= (float)i / Rise;
            for (var i = 0; i < fall; i++) samples[length - 1 - i] *= (float)i / fall;
        }

        tape.Resize(length);
    }

    private static void Level(Tape tape, double target)
    {
        var gain = Sampling.FromDb(target - Loudness.Of(tape));
        gain = Math.Min(gain, Limiter.Ceiling * Overshoot / tape.Peak);
        foreach (var samples in tape.Channels)
        {
            foreach (ref var sample in samples.AsSpan()) sample = Limiter.Soften(sample * (float)gain);
        }
    }

    /// <summary>A number that is the same for a name on every machine.</summary>
    private static int Seed(string name) => name.Aggregate(17, (sum, letter) => unchecked(sum * 31 + letter));
}
