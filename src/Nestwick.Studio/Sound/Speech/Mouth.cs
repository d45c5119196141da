namespace Nestwick.Studio.Synthesis;

/// <summary>One position of the mouth: where it resonates, and what passes through it.</summary>
/// <param name="F1">First resonance of a grown man's mouth in hertz, then the second and the third.</param>
/// <param name="Voiced">How much of the voice is heard.</param>
/// <param name="Breath">How much air is heard.</param>
/// <param name="Flutter">How much lips or palate flap.</param>
/// <param name="Seconds">A fixed length for consonants; vowels (0) share what is left of the syllable.</param>
internal sealed record Mouth(double F1, double F2, double F3, double Voiced = 1, double Breath = 0, double Flutter = 0, double Seconds = 0)
{
    /// <summary>The mouth for a letter. Capital letters are noises rather than speech.</summary>
    public static Mouth Of(char letter) => letter switch
    {
        'a' => new(760, 1250, 2550),
        'e' => new(500, 1800, 2500),
        'i' => new(300, 2200, 2950),
        'o' => new(480, 860, 2450),
        'u' => new(330, 700, 2250),
        'y' => new(300, 1600, 2200), // between i and u
        '@' => new(520, 1400, 2450), // a mouth at rest
        'm' => new(250, 950, 2100, Voiced: 0.42, Seconds: 0.07),
        'M' => new(250, 950, 2100, Voiced: 0.6), // a long hum
        'n' => new(270, 1500, 2400, Voiced: 0.42, Seconds: 0.06),
        'w' => new(300, 620, 2200, Voiced: 0.55, Seconds: 0.06),
        'j' => new(270, 2250, 3000, Voiced: 0.6, Seconds: 0.06),
        'l' => new(340, 1100, 2700, Voiced: 0.55, Seconds: 0.05),
        'h' => new(560, 1450, 2500, Voiced: 0, Breath: 0.3, Seconds: 0.07),
        'b' => new(220, 700, 2100, Voiced: 0.03, Seconds: 0.045),
        'g' => new(250, 1700, 2000, Voiced: 0.03, Seconds: 0.05),
        'p' => new(300, 800, 2200, Voiced: 0, Breath: 0.35, Seconds: 0.03),
        'k' => new(400, 1800, 2300, Voiced: 0, Breath: 0.4, Seconds: 0.03),
        'r' => new(450, 1250, 1800, Voiced: 0.8, Flutter: 0.8, Seconds: 0.12),
        'R' => new(420, 1000, 2000, Voiced: 0.9, Flutter: 0.9), // a long purr or rasp
        'H' => new(520, 1250, 2400, Voiced: 0, Breath: 1), // a long breath out
        'X' => new(430, 1150, 2100, Voiced: 0.25, Breath: 2.2, Flutter: 0.95), // a snore
        'F' => new(350, 800, 1900, Voiced: 0, Breath: 0.9, Flutter: 0.3), // a puff through loose lips
        '\'' => new(520, 1400, 2450, Voiced: 0, Seconds: 0.05), // a stop in the throat
        _ => throw new ArgumentException($"No mouth for '{letter}'."),
    };

    /// <summary>The position a share of the way to another.</summary>
    public Mouth Towards(Mouth other, double share)
    {
        double Blend(double from, double to) => from + share * (to - from);
        return new(Blend(F1, other.F1), Blend(F2, other.F2), Blend(F3, other.F3),
            Blend(Voiced, other.Voiced), Blend(Breath, other.Breath), Blend(Flutter, other.Flutter));
    }
}
