using static Nestwick.Studio.SchoolParts;

namespace Nestwick.Studio.Fixtures;

/// <summary>The toilet.</summary>
internal sealed class Toilet : Fixture
{
    protected override void Make()
    {
        Root.Holding(Shadow(), Picture(Art), Places());
        AnswerTouch("ToiletFlush", gives: false);
    }
}
