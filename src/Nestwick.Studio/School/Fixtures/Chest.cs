using VantoPlayset.Core;
using VantoTouch;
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

        // Behind the lifted lid there may be a curtain, and somebody behind that. They must not get the finger too.
        var lifted = Picture(lid).Turned(LidAngle).Outlined(lid.Mesh)
            .With(out Grabbable hold).Handle<ColliderTouchArea>(School, lid.Bounds, hold);
        Hang(
            closed: (Layered("closed").Holding(Picture(lid)), Art),
            open: (Layered("open").Holding(lifted), Art.Without("lid")),
            beyond: Thing("Lid").At(lid.Origin).Turned(LidAngle).Outlined(lid.Mesh));
        Root.Holding(Picture(Art["body"]));
    }
}
