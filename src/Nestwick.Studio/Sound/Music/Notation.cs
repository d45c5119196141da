namespace Nestwick.Studio.Synthesis;

/// <summary>
/// Reads written music. "c5" lasts a beat, "c5/" half of one, "c5_" two; each further sign halves or doubles again and a dot
/// adds half. "c4+e4" sounds together, "r" is a rest, "|" ends a bar.
/// </summary>
internal static class Notation
{
    /// <summary>The notes of some bars. Throws where a bar is too short or too long, as that is always a slip.</summary>
    /// <param name="key">Gives the piano key that a name stands for at a beat.</param>
    public static List<Note> Read(IEnumerable<string> bars, int beatsPerBar, Func<string, double, int> key)
    {
        var notes = new List<Note>();
        var beat = 0.0;
        foreach (var (index, bar) in bars.Index())
        {
            foreach (var word in Words(bar))
            {
                var names = word.TrimEnd('/', '_', '.');
                var beats = word[names.Length..].Aggregate(1.0, (sum, sign) => sum * sign switch { '/' => 0.5, '_' => 2, _ => 1.5 });
                if (names != "r") notes.AddRange(names.Split('+').Select(name => new Note(beat, beats, key(name, beat))));
                beat += beats;
            }

            if (beat != (index + 1) * beatsPerBar) throw new ArgumentException($"Bar {index + 1} has not {beatsPerBar} beats: {bar}");
        }

        return notes;
    }

    /// <summary>The bars of a text.</summary>
    public static string[] Bars(string text) => text.Split('|', StringSplitOptions.TrimEntries | StringSplitOptions.RemoveEmptyEntries);

    /// <summary>The words of a bar.</summary>
    public static string[] Words(string bar) => bar.Split(' ', StringSplitOptions.RemoveEmptyEntries);
}
