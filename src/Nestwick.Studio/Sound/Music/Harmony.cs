namespace Nestwick.Studio.Synthesis;

/// <summary>The chords of a tune: bars parted by "|", with one chord or two in each.</summary>
internal sealed class Harmony(string text, int beatsPerBar)
{
    private readonly Chord[][] m_Bars =
        [.. Notation.Bars(text).Select(bar => Notation.Words(bar).Select(name => new Chord(name)).ToArray())];

    /// <summary>How many bars there are.</summary>
    public int Bars => m_Bars.Length;

    /// <summary>The chord at a beat.</summary>
    public Chord At(double beat)
    {
        var bar = m_Bars[(int)(beat / beatsPerBar) % m_Bars.Length];
        return bar[Math.Min(bar.Length - 1, (int)(beat % beatsPerBar / beatsPerBar * bar.Length + 1e-9))];
    }
}
