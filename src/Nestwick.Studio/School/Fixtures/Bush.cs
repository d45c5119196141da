using static Nestwick.Studio.SchoolParts;

namespace Nestwick.Studio.Fixtures;

/// <summary>The bush, which rustles.</summary>
internal sealed class Bush : Fixture
{
    protected override void Make()
    {
        Root.Holding(Shadow(), Picture(Art), Places());
        AnswerTouch("PaperPickUp");
    }
}
