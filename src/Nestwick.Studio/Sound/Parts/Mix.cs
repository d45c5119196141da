namespace Nestwick.Studio.Synthesis;

/// <summary>Several parts treated as one.</summary>
internal sealed record Mix(params Part[] Parts) : Part
{
    protected override void Play(Stage stage, Random random)
    {
        foreach (var part in Parts) part.AddTo(stage, random);
    }
}
