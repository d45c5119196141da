using static Nestwick.Studio.SchoolParts;

namespace Nestwick.Studio.Fixtures;

/// <summary>The cloud over the garden bed.</summary>
internal sealed class RainCloud : Fixture
{
    protected override void Make()
    {
        Root.Holding(Picture(Art), Places());
        AnswerTouch("Splash");
    }
}
