using static Nestwick.Studio.SchoolParts;

namespace Nestwick.Studio.Fixtures;

/// <summary>What hangs on the nap room's wall, such as the coat hooks.</summary>
internal sealed class Hanging : Fixture
{
    protected override void Make()
    {
        Root.Holding(Picture(Art).DimAtNapTime(), Places());
    }
}
