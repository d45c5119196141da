using static Nestwick.Studio.SchoolParts;

namespace Nestwick.Studio.Fixtures;

/// <summary>A heap of earth with a hole that somebody can look out of.</summary>
internal sealed class Molehill : Fixture
{
    protected override void Make()
    {
        Root.Holding(Shadow(), Picture(Art.Without("front")), Places(), Picture(Art.Only("front"), "Front"));
        AnswerTouch("SandDrop");
    }
}
