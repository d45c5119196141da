using static Nestwick.Studio.SchoolParts;

namespace Nestwick.Studio.Fixtures;

/// <summary>The small tree on which apples grow, and now and then a sock.</summary>
internal sealed class AppleTree : Fixture
{
    protected override void Make()
    {
        Root.Holding(Shadow(), Picture(Art).DarkAtNight(), Places(NamedEffects.Leaf));
        AnswerTouch("PaperPickUp", effect: NamedEffects.Leaf);
    }
}
