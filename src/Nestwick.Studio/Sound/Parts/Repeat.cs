namespace Nestwick.Studio.Synthesis;

/// <summary>The same part again and again, each a little different by itself.</summary>
/// <param name="Every">Seconds from one to the next.</param>
/// <param name="Fade">Each one's level beside the one before.</param>
/// <param name="Hurry">Each gap beside the one before: below 1 for a bouncing ball.</param>
internal sealed record Repeat(int Count, double Every, Part Part, double Fade = 1, double Hurry = 1) : Part
{
    protected override void Play(Stage stage, Random random)
    {
        double at = 0, level = 1, gap = Every;
        for (var i = 0; i < Count; i++, at += gap, gap *= Hurry, level *= Fade) Part.At(at).Gain(level).AddTo(stage, random);
    }
}
