using static Nestwick.Studio.SchoolParts;

namespace Nestwick.Studio.Fixtures;

/// <summary>A white cloud, which puffs when it is touched.</summary>
internal sealed class Cloud : Fixture
{
    protected override void Make()
    {
        Root.Holding(Picture(Art));
        AnswerTouch("ClothDrop", effect: NamedEffects.Puff.Scaled(1.3f));
    }
}
