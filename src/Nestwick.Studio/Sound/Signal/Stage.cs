namespace Nestwick.Studio.Synthesis;

/// <summary>A spot on a <see cref="Tape"/>: where in time, how loud and how far to the side parts are added.</summary>
internal readonly record struct Stage(Tape Tape, double Start = 0, double Level = 1, double Place = 0)
{
    /// <summary>A stage later, softer or further aside on this one.</summary>
    public Stage Inside(double start, double level, double place) =>
        new(Tape, Start + start, Level * level, Math.Clamp(Place + place, -1, 1));

    /// <summary>Adds samples scaled so that they peak at this stage's level.</summary>
    public void AddPeak(float[] samples)
    {
        var peak = Sampling.Peak(samples);
        if (peak > 0) Tape.Add(samples, Start, Level / peak, Place);
    }

    /// <summary>Adds samples as they are.</summary>
    public void Add(float[] samples) => Tape.Add(samples, Start, Level, Place);
}
