using static Nestwick.Studio.SchoolParts;

namespace Nestwick.Studio.Fixtures;

/// <summary>The small tree on which apples grow.</summary>
internal sealed class AppleTree : Fixture
{
    protected override void Make()
    {
        Root.Holding(Shadow(), Picture(Art), Places());
        AnswerTouch("PaperPickUp", gives: false);
    }
}
