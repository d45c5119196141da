namespace Nestwick.Studio.Synthesis;

/// <summary>
/// One ingredient of a sound. Simple parts always peak at 1, so <see cref="Gain"/> says how loud a part is beside the others.
/// Parts never change: <c>part.At(0.1).Gain(0.5)</c> is a new one.
/// </summary>
internal abstract record Part
{
    private double Start { get; init; }
    private double Level { get; init; } = 1;
    private double Place { get; init; }

    /// <summary>The same part, so many seconds later.</summary>
    public Part At(double seconds) => this with { Start = Start + seconds };

    /// <summary>The same part, louder or softer.</summary>
    public Part Gain(double level) => this with { Level = Level * level };

    /// <summary>The same part, moved to the left (-1) or right (1). Only heard in stereo recipes.</summary>
    public Part Pan(double place) => this with { Place = place };

    /// <summary>Only what lies below this frequency.</summary>
    public Part Low(Curve cut, double resonance = 0.7) => new Filtered(this, Pass.Low, cut, resonance);

    /// <summary>Only what lies above this frequency.</summary>
    public Part High(Curve cut, double resonance = 0.7) => new Filtered(this, Pass.High, cut, resonance);

    /// <summary>Only what lies around this frequency; the higher the resonance, the narrower.</summary>
    public Part Band(Curve centre, double resonance = 1) => new Filtered(this, Pass.Band, centre, resonance);

    /// <summary>Adds the part to a stage.</summary>
    public void AddTo(Stage stage, Random random) => Play(stage.Inside(Start, Level, Place), random);

    /// <summary>Makes the samples and adds them at the stage's own time 0.</summary>
    protected abstract void Play(Stage stage, Random random);
}
