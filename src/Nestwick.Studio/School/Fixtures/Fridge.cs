using static Nestwick.Studio.SchoolParts;

namespace Nestwick.Studio.Fixtures;

/// <summary>The fridge.</summary>
internal sealed class Fridge : Fixture
{
    protected override void Make()
    {
        Root.Holding(Shadow(), Picture(Art.Only("body", "door-open")), Places());
    }
}
