using static Nestwick.Studio.SchoolParts;

namespace Nestwick.Studio.Fixtures;

/// <summary>The cake with its three candles.</summary>
internal sealed class BirthdayCake : Fixture
{
    protected override void Make()
    {
        Root.Holding(Picture(Art), Places());
    }
}
