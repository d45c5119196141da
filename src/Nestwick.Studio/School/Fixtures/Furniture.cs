using static Nestwick.Studio.SchoolParts;

namespace Nestwick.Studio.Fixtures;

/// <summary>Shelves, benches, tables and chairs: they stand there and carry things.</summary>
internal sealed class Furniture : Fixture
{
    protected override void Make()
    {
        Root.Holding(Shadow(), Picture(Art), Places());
    }
}
