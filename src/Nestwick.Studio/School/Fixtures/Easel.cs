using static Nestwick.Studio.SchoolParts;

namespace Nestwick.Studio.Fixtures;

/// <summary>The easel with its trough of paint. A finger on its sheet makes blots.</summary>
internal sealed class Easel : Fixture
{
    protected override void Make()
    {
        var sheet = Art.Only("sheet").Bounds;
        var blots = NamedEffects.Splat.Make(out var splat).At(sheet.Center);
        var touch = Layered("Sheet").Sensing(School, out _, sheet).Sounding(School.Sound("PaintSplat")).Scattering(splat);
        Root.Holding(Shadow(), Picture(Art.Only("easel", "sheet")), touch, blots, Place(0).Painting(School), PaintTrough.Make(this));
    }
}
