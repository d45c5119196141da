using static Nestwick.Studio.SchoolParts;

namespace Nestwick.Studio.Fixtures;

/// <summary>The bag that eats food and gives it back.</summary>
internal sealed class Bag : Fixture
{
    protected override void Make()
    {
        Root.Holding(Shadow(), Picture(Art.Without("body")), Places(), Picture(Art.Only("body"), "Front"));
        AnswerTouch("Gulp");
    }
}
