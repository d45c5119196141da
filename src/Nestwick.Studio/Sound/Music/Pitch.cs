namespace Nestwick.Studio.Synthesis;

/// <summary>Names of notes: a letter, perhaps a sharp or flat, and an octave ("c4" is the middle of a piano).</summary>
internal static class Pitch
{
    /// <summary>The piano key of a name, 60 for c4.</summary>
    public static int Key(string name)
    {
        var letter = "c d ef g a b".IndexOf(name[0]);
        if (letter < 0 || !char.IsDigit(name[^1])) throw new ArgumentException($"'{name}' is no note.");
        var bend = name.Length < 3 ? 0 : name[1] == '#' ? 1 : -1;
        return 12 * (name[^1] - '0' + 1) + letter + bend;
    }

    /// <summary>The frequency of a piano key.</summary>
    public static double Hz(int key) => 440 * Math.Pow(2, (key - 69) / 12.0);

    /// <summary>The frequency of a name.</summary>
    public static double Hz(string name) => Hz(Key(name));
}
