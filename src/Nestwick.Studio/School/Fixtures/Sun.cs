using static Nestwick.Studio.SchoolParts;

namespace Nestwick.Studio.Fixtures;

/// <summary>The sun.</summary>
internal sealed class Sun : Fixture
{
    protected override void Make()
    {
        Root.Holding(Picture(Art), Places());
        AnswerTouch("Magic");
    }
}
