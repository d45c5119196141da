using static Nestwick.Studio.SchoolParts;

namespace Nestwick.Studio.Fixtures;

/// <summary>A bed: the first place is the sleeper's, the second lies on the blanket.</summary>
internal sealed class Bed : Fixture
{
    protected override void Make()
    {
        Root.Holding(Shadow(), Picture(Art.Without("blanket", "rail")), Place(0), Picture(Art.Only("blanket", "rail"), "Front"), Place(1));
    }
}
