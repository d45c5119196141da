namespace Nestwick.Studio.Synthesis;

/// <summary>A tune: chords, and lines written out or made from the chords.</summary>
internal sealed record Score(double Tempo, int BeatsPerBar, string Chords) : Part
{
    /// <summary>How much off-beat half beats are held back: 0 is straight, 0.1 skips lightly.</summary>
    public double Swing { get; init; }

    /// <summary>The players.</summary>
    public IReadOnlyList<Staff> Staves { get; private init; } = [];

    /// <summary>The chords, bar by bar.</summary>
    public Harmony Harmony { get; } = new(Chords, BeatsPerBar);

    /// <summary>The length of the tune.</summary>
    public double Seconds => Harmony.Bars * BeatsPerBar * 60 / Tempo;

    /// <summary>Adds a written line.</summary>
    public Score Sing(Instrument player, string notes, double level = 1, double place = 0) =>
        With(new(player, Notation.Read(Notation.Bars(notes), BeatsPerBar, (name, _) => Pitch.Key(name)), level, place));

    /// <summary>
    /// Adds a line made from the chords. Bars of the pattern are used in turn; each word is a chord tone ("1" root, "3" fifth,
    /// "4" root above), or "a", "b", "c" for the chord's tones from low to high in whatever order lies closest; "a+b" sounds together,
    /// "r" rests, and lengths are written as in <see cref="Notation"/>.
    /// </summary>
    /// <param name="from">The lowest note the root may be.</param>
    public Score Accompany(Instrument player, string pattern, string from, double level = 1, double place = 0)
    {
        var bars = Notation.Bars(pattern);
        var lowest = Pitch.Key(from);
        var notes = Notation.Read(Enumerable.Range(0, Harmony.Bars).Select(bar => bars[bar % bars.Length]), BeatsPerBar, (tone, beat) =>
            char.IsDigit(tone[0]) ? Harmony.At(beat).Tone(tone[0] - '0', lowest) : Harmony.At(beat).Close(tone[0] - 'a', lowest));
        return With(new(player, notes, level, place));
    }

    protected override void Play(Stage stage, Random random)
    {
        var beat = 60 / Tempo;
        foreach (var staff in Staves)
        {
            foreach (var note in staff.Notes)
            {
                double late = note.Beat % 1 == 0.5 ? Swing : 0, human = random.Between(0, 0.009);
                var force = (note.Beat % BeatsPerBar == 0 ? 1.06 : note.Beat % 1 == 0 ? 0.96 : 0.86) * random.Around(0.07);
                staff.Player(Pitch.Hz(note.Key), note.Beats * beat, force)
                    .At((note.Beat + late) * beat + human).Gain(force * staff.Level).Pan(staff.Place).AddTo(stage, random);
            }
        }
    }

    private Score With(Staff staff) => this with { Staves = [.. Staves, staff] };
}
