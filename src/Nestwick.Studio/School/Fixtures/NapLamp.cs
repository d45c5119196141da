using VantoPlayset.Toggles;
using static Nestwick.Studio.SchoolParts;

namespace Nestwick.Studio.Fixtures;

/// <summary>The lamp in the nap room, which a touch lights and puts out.</summary>
internal sealed class NapLamp : Fixture
{
    /// <summary>Dark and lit.</summary>
    public Toggle Shades { get; private set; } = null!;

    protected override void Make()
    {
        var dark = Picture(Art["shade-off"]).Announced(School.Sound("LightOff"));
        var lit = Picture(Art["shade-on"]).Announced(School.Sound("LightOn"));
        Root.Holding(Shadow(), Picture(Art["base"]), Rigging.Looks("Shade", out var shades, dark, lit), Picture(Art["cord"]))
            .Ducking(School, Art.Bounds, out _)
            .With<ToggleOnPassiveTouch>(it => it.m_Toggle = shades);
        Shades = shades;
    }
}
