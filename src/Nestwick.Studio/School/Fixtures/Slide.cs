using static Nestwick.Studio.SchoolParts;

namespace Nestwick.Studio.Fixtures;

/// <summary>The slide.</summary>
internal sealed class Slide : Fixture
{
    protected override void Make()
    {
        Root.Holding(Shadow(), Picture(Art), Places());
    }
}
