namespace Nestwick.Studio.Synthesis;

/// <summary>A chord by name: "C", "Am", "F7+" (major seventh), "Gs" (fourth in place of the third).</summary>
internal sealed record Chord(string Name)
{
    /// <summary>Half-tones above C of the root.</summary>
    public int Root => "C D EF G A B".IndexOf(Name[0]);

    /// <summary>Half-tones from the root to third and fifth (and seventh).</summary>
    public int[] Steps => Name[1..] switch
    {
        "" => [0, 4, 7],
        "m" => [0, 3, 7],
        "s" => [0, 5, 7],
        "7+" => [0, 4, 7, 11],
        "m7" => [0, 3, 7, 10],
        _ => throw new ArgumentException($"'{Name}' is no chord."),
    };

    /// <summary>Whether a piano key belongs to the chord.</summary>
    public bool Has(int key) => Steps.Contains(((key - Root) % 12 + 12) % 12);

    /// <summary>The n-th tone (1 is the root) going up from the lowest root at or above a piano key.</summary>
    public int Tone(int n, int from)
    {
        int root = from + ((Root - from) % 12 + 12) % 12, step = n - 1, count = 3;
        return root + Steps[step % count] + 12 * (step / count);
    }

    /// <summary>The n-th of the chord's three tones (0 is the lowest) as they lie closest above a piano key, whichever it is.</summary>
    public int Close(int n, int from) =>
        Steps.Take(3).Select(step => from + ((Root + step - from) % 12 + 12) % 12).Order().ElementAt(n);
}
