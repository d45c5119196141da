using static Nestwick.Studio.SchoolParts;

namespace Nestwick.Studio.Fixtures;

/// <summary>A heap of earth with a hole that somebody can look out of.</summary>
internal sealed class Molehill : Fixture
{
    protected override void Make()
    {
        Root.Holding(Shadow(), Picture(Art["inside"]), Places(), Picture(Art["front"]));
        AnswerTouch("SandDrop", gives: false, NamedEffects.Grain.In(Palette.Cocoa) with { Area = new(2.4f, 0.2f) });
    }
}
