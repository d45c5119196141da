using static Nestwick.Studio.SchoolParts;

namespace Nestwick.Studio.Fixtures;

/// <summary>A door with something on offer behind it.</summary>
internal sealed class Door : Fixture
{
    protected override void Make()
    {
        Root.Holding(Picture(Art.Only("open")), Places());
    }
}
