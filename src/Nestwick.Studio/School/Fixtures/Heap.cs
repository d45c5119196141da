using static Nestwick.Studio.SchoolParts;

namespace Nestwick.Studio.Fixtures;

/// <summary>A basket or a sandpit that always has one more to pull out.</summary>
internal sealed class Heap : Fixture
{
    protected override void Make()
    {
        Root.Holding(Shadow(), Picture(Art.Without("front")), Places(), Picture(Art.Only("front"), "Front"));
        AnswerTouch("SandDrop", gives: false);
    }
}
