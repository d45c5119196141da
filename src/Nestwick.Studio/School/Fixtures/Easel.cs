using static Nestwick.Studio.SchoolParts;

namespace Nestwick.Studio.Fixtures;

/// <summary>The easel with its trough of paint.</summary>
internal sealed class Easel : Fixture
{
    protected override void Make()
    {
        Root.Holding(Shadow(), Picture(Art.Only("easel", "sheet")), Place(0).Painting(School), PaintTrough.Make(this));
    }
}
