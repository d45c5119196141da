namespace Nestwick.Studio.Synthesis;

/// <summary>Syllables laid out in time: when the mouth is where, and how high the voice is.</summary>
internal sealed class Articulation
{
    /// <summary>Seconds from a consonant into a vowel.</summary>
    private const double Turn = 0.035;

    private static readonly Mouth s_Closed = Mouth.Of('@') with { Voiced = 0 };

    private readonly List<(double Time, Mouth Mouth, double Force)> m_Keys = [(0, s_Closed, 1)];
    private Mouth m_Last = s_Closed;

    /// <summary>Lays out syllables, each lasting its written length times the pace.</summary>
    public Articulation(Syllable[] syllables, double pace)
    {
        var pitches = new List<(double, double)>();
        var start = 0.0;
        foreach (var syllable in syllables)
        {
            var (length, count) = (syllable.Seconds * pace, syllable.Pitches.Length);
            pitches.AddRange(syllable.Pitches.Select((pitch, i) =>
                (start + length * (count == 1 ? 0.5 : 0.08 + 0.84 * i / (count - 1)), pitch)));
            if (syllable.Letters == "") Rest(start, length);
            else Speak(syllable.Letters, start, length);
            start += length;
        }

        m_Keys.Add((start + 0.05, Hushed, 0.8));
        Melody = pitches.Count == 0 ? 0 : Curve.Glide([.. pitches]);
    }

    /// <summary>The pitches of all syllables as one gliding curve of half-tones.</summary>
    public Curve Melody { get; }

    /// <summary>When the mouth has fallen silent.</summary>
    public double Seconds => m_Keys[^1].Time;

    private Mouth Hushed => m_Last with { Voiced = 0, Breath = 0 };

    /// <summary>Where the mouth is after so many seconds, and how firmly it speaks.</summary>
    public (Mouth Mouth, double Force) At(double seconds)
    {
        var key = 0;
        while (key < m_Keys.Count - 2 && m_Keys[key + 1].Time <= seconds) key++;
        var (from, to) = (m_Keys[key], m_Keys[key + 1]);
        var share = Math.Clamp((seconds - from.Time) / Math.Max(1e-4, to.Time - from.Time), 0, 1);
        share = share * share * (3 - 2 * share);
        return (from.Mouth.Towards(to.Mouth, share), from.Force + share * (to.Force - from.Force));
    }

    private void Rest(double start, double length)
    {
        m_Keys.Add((start + Math.Min(0.05, length * 0.4), Hushed, 1));
        m_Keys.Add((start + length, s_Closed, 1));
    }

    /// <summary>Holds each position for a while, so that the ways between them are short.</summary>
    private void Speak(string letters, double start, double length)
    {
        var mouths = letters.Select(Mouth.Of).ToArray();
        var consonantTime = mouths.Sum(mouth => mouth.Seconds);
        var squeeze = Math.Min(1, length * 0.55 / Math.Max(1e-6, consonantTime));
        var vowels = Math.Max(1, mouths.Count(mouth => mouth.Seconds == 0));
        foreach (var mouth in mouths)
        {
            var isVowel = mouth.Seconds == 0;
            var time = isVowel ? (length - consonantTime * squeeze) / vowels : mouth.Seconds * squeeze;
            var edge = isVowel && vowels > 1 ? time * 0.35 : Math.Min(Turn / 2, time * 0.2);
            m_Keys.Add((start + edge, mouth, 1));
            m_Keys.Add((start + time - edge, mouth, isVowel ? 0.75 : 1));
            start += time;
        }

        m_Last = mouths[^1];
    }
}
