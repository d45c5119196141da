using static Nestwick.Studio.SchoolParts;

namespace Nestwick.Studio.Fixtures;

/// <summary>A chest whose lid lifts on a toy.</summary>
internal sealed class Chest : Fixture
{
    protected override void Make()
    {
        Root.Holding(Shadow(), Picture(Art["inside"]), Picture(Art["lid"]).Turned(62f), Places(), Picture(Art["body"]));
        AnswerTouch("WoodKnock");
    }
}
