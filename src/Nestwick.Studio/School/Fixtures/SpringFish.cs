using static Nestwick.Studio.SchoolParts;

namespace Nestwick.Studio.Fixtures;

/// <summary>The fish on a spring.</summary>
internal sealed class SpringFish : Fixture
{
    protected override void Make()
    {
        Root.Holding(Shadow(), Picture(Art.Without("side")), Places(), Picture(Art.Only("side"), "Front"));
        AnswerTouch("BoingSmall", gives: false);
    }
}
