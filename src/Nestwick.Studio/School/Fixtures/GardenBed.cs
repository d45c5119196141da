using static Nestwick.Studio.SchoolParts;

namespace Nestwick.Studio.Fixtures;

/// <summary>The bed in which plants grow.</summary>
internal sealed class GardenBed : Fixture
{
    protected override void Make()
    {
        Root.Holding(Shadow(), Picture(Art.Without("soil", "front")), Places(), Picture(Art.Only("soil", "front"), "Front"));
    }
}
