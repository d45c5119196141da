using static Nestwick.Studio.SchoolParts;

namespace Nestwick.Studio.Fixtures;

/// <summary>The pond.</summary>
internal sealed class Pond : Fixture
{
    protected override void Make()
    {
        Root.Holding(Picture(Art.Without("wave-front", "bank")), LilyPad.Make(School).At(Art.Point("socket", "lily")))
            .Holding(Places(), Picture(Art.Only("wave-front", "bank"), "Front"));
        AnswerTouch("Splash", gives: false);
    }
}
