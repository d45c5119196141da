using static Nestwick.Studio.SchoolParts;

namespace Nestwick.Studio.Fixtures;

/// <summary>The big wheel with its four gondolas.</summary>
internal sealed class BigWheel : Fixture
{
    protected override void Make()
    {
        Root.Holding(Shadow(), Picture(Art.Without("seat-*")), Places(), Picture(Art.Only("seat-*"), "Front"));
    }
}
