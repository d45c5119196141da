using static Nestwick.Studio.SchoolParts;

namespace Nestwick.Studio.Fixtures;

/// <summary>The seesaw.</summary>
internal sealed class Seesaw : Fixture
{
    protected override void Make()
    {
        Root.Holding(Shadow(), Picture(Art["base"]), Picture(Art["plank"]).Turned(-8f), Places());
        AnswerTouch("SeesawThud", gives: false);
    }
}
