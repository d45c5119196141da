using static Nestwick.Studio.SchoolParts;

namespace Nestwick.Studio.Fixtures;

/// <summary>The panel before the nook of the nap room.</summary>
internal sealed class NapPanel : Fixture
{
    protected override void Make()
    {
        Root.Holding(Places(), Picture(Art));
        AnswerTouch("WoodKnock", gives: false);
    }
}
