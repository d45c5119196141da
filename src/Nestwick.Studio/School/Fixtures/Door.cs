using VantoPlayset.Sockets;
using static Nestwick.Studio.SchoolParts;

namespace Nestwick.Studio.Fixtures;

/// <summary>The doors of the house and of the cupboards: a drawing with the groups "closed" and "open".</summary>
internal sealed class Door : Doorway
{
    protected override void Make()
    {
        var (closed, open, leadsOut) = (Art.Only("closed"), Art.Only("open"), Art.HasGroup("outside"));

        // The path lies behind the shut door too, so that it is awake when night falls.
        if (leadsOut) Root.Holding(Picture(Art["outside"]).DarkAtNight());
        Hang((Picture(closed, "closed"), closed), (Picture(leadsOut ? open.Without("outside") : open, "open"), open));
        if (!leadsOut) return;

        // A visitor who has not come in yet takes nothing in hand, or it would leave with them when the door shuts.
        Root.Holding(Layered("Threshold")
            .With<BoxShape>(box => (box.Offset, box.Size) = (open.Bounds.Center, open.Bounds.Size + Pixels(160f, 0f)))
            .With<SocketBlocker>(blocker => blocker.m_AllowsEating = true));
    }
}
