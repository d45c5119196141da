using static Nestwick.Studio.SchoolParts;

namespace Nestwick.Studio.Fixtures;

/// <summary>The stage: its scenery, the places of the band, and the curtain.</summary>
internal sealed class StageCurtain : Fixture
{
    protected override void Make()
    {
        Root.Holding(
            Picture(DrawingDesk.Art.Get("fixtures/SceneryForest")).At(Pixels(0f, -46f)),
            Places(),
            Picture(Art["curtain-left"]).Scaled(0.26f, 1f),
            Picture(Art["curtain-right"]).Scaled(0.26f, 1f),
            Picture(Art["rail"]));
    }
}
