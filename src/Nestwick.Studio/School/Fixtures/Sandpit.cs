using static Nestwick.Studio.SchoolParts;

namespace Nestwick.Studio.Fixtures;

/// <summary>The sandpit, out of which come castles and shells.</summary>
internal sealed class Sandpit : Fixture
{
    protected override void Make()
    {
        Root.Holding(Shadow(), Picture(Art.Without("front")), Places(NamedEffects.Grain), Picture(Art["front"]));
        AnswerTouch("SandDrop", gives: false, NamedEffects.Grain with { Count = 24, Area = new(4f, 0.2f) });
    }
}
