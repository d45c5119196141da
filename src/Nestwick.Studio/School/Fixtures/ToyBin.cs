using static Nestwick.Studio.SchoolParts;

namespace Nestwick.Studio.Fixtures;

/// <summary>The bin that swallows toys and gives them back.</summary>
internal sealed class ToyBin : Fixture
{
    protected override void Make()
    {
        Root.Holding(Shadow(), Picture(Art.Without("body")), Places(), Picture(Art.Only("body"), "Front"));
        AnswerTouch("Gulp");
    }
}
