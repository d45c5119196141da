using static Nestwick.Studio.SchoolParts;

namespace Nestwick.Studio.Fixtures;

/// <summary>A chest whose lid lifts on a toy.</summary>
internal sealed class Chest : Doorway
{
    /// <summary>Far enough back for the latch to clear the toy's face.</summary>
    private const float LidAngle = 74f;

    protected override void Make()
    {
        var lid = Art["lid"];
        Root.Holding(Shadow(), Picture(Art["inside"]));

        // The stage's curtain hangs behind the lifted lid of its chest.
        Hang(
            closed: (Layered("closed").Holding(Picture(lid)), Art),
            open: (Layered("open").Holding(Picture(lid).Turned(LidAngle).Holding(Sliders.Screen(lid))), Art.Without("lid")),
            beyond: Thing("Lid").At(lid.Origin).Turned(LidAngle).Outlined(lid.Mesh));
        Root.Holding(Picture(Art["body"]));
    }
}
