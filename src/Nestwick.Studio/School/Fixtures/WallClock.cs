using static Nestwick.Studio.SchoolParts;

namespace Nestwick.Studio.Fixtures;

/// <summary>The clock on the classroom wall.</summary>
internal sealed class WallClock : Fixture
{
    protected override void Make()
    {
        Root.Holding(Picture(Art), Places());
        AnswerTouch("ClockChime");
    }
}
