namespace Nestwick.Studio.Synthesis;

/// <summary>A chord by name: "C", "Am", "Gs" (fourth in place of the third).</summary>
internal sealed record Chord(string Name)
{
    /// <summary>Half-tones above C of the root.</summary>
    public int Root => "C D EF G A B".IndexOf(Name[0]);

    /// <summary>Half-tones from the root to third and fifth.</summary>
    public int[] Steps => Name[1..] switch
    {
        "" => [0, 4, 7],
        "m" => [0, 3, 7],
        "s" => [0, 5, 7],
        _ => throw new ArgumentException($"'{Name}' is no chord."),
    };

    /// <summary>The n-th tone (1 is the root) going up from the lowest root at or above a piano key.</summary>
    public int Tone(int n, int from)
    {
        var step = n - 1;
        return AtOrAbove(Root, from) + Steps[step % 3] + 12 * (step / 3);
    }

    /// <summary>The n-th of the chord's three tones (0 is the lowest) as they lie closest above a piano key, whichever it is.</summary>
    public int Close(int n, int from) => Steps.Select(step => AtOrAbove(Root + step, from)).Order().ElementAt(n);

    private static int AtOrAbove(int tone, int key) => key + ((tone - key) % 12 + 12) % 12;
}
