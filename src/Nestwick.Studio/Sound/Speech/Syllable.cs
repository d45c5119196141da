namespace Nestwick.Studio.Synthesis;

/// <summary>A wordless syllable: letters of <see cref="Mouth"/>, a length, and the pitches it moves through.</summary>
/// <param name="Letters">Empty for a pause.</param>
/// <param name="Pitches">Half-tones above the voice's middle pitch, spread evenly over the syllable.</param>
internal sealed record Syllable(string Letters, double Seconds, params double[] Pitches);
