namespace Nestwick.Studio.Synthesis;

/// <summary>The body a voice comes from.</summary>
/// <param name="Pitch">Its middle pitch in hertz; syllables move in half-tones around it.</param>
/// <param name="Size">Length of throat and mouth: 1 is a grown man's, 0.5 a mouse's.</param>
/// <param name="Pace">How long its syllables last beside those written down.</param>
/// <param name="Breath">How much air is heard in the voice.</param>
/// <param name="Growl">How much every second push of the throat is weaker: 0 clear, 0.6 rattling.</param>
/// <param name="Quiver">How far the pitch trembles, in half-tones, and <paramref name="QuiverRate"/> how often a second.</param>
/// <param name="Source">Saw for a throat, Pulse for a beak, Triangle for a hollow chest.</param>
/// <param name="Cut">Above this the voice is muffled, in hertz.</param>
internal sealed record Throat(
    double Pitch, double Size, double Pace = 1, double Breath = 0.1, double Growl = 0,
    double Quiver = 0.15, double QuiverRate = 6, Wave Source = Wave.Saw, double Cut = 4500);
