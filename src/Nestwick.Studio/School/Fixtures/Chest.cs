using static Nestwick.Studio.SchoolParts;

namespace Nestwick.Studio.Fixtures;

/// <summary>A chest whose lid lifts on a toy.</summary>
internal sealed class Chest : Doorway
{
    /// <summary>Far enough back for the latch to clear the toy's face.</summary>
    private const float LidAngle = 74f;

    protected override void Make()
    {
        var lid = Picture(Art["lid"]).Turned(LidAngle);
        Root.Holding(Shadow(), Picture(Art["inside"]));
        Hang(closed: (Layered("closed").Holding(Picture(Art["lid"])), Art), open: (Layered("open").Holding(lid), Art));
        Root.Holding(Picture(Art["body"]));
    }
}
