using VantoPlayset.Pieces;
using VantoPlayset.Sockets;
using VantoSignalFlow;
using static Nestwick.Studio.SchoolParts;

namespace Nestwick.Studio.Fixtures;

/// <summary>The doors of the house and of the cupboards: a drawing with the groups "closed" and "open".</summary>
internal sealed class Door : Doorway
{
    /// <summary>The longest that the next visitor waits for the last one to be put down.</summary>
    private const int PatienceFrames = 150;

    protected override void Make()
    {
        var (closed, open, leadsOut) = (Art.Only("closed"), Art.Only("open"), Art.HasGroup("outside"));

        // The path lies behind the shut door too, so that it is awake when night falls.
        if (leadsOut) Root.Holding(Picture(Art["outside"]).DarkAtNight());
        var offers = Hang((Picture(closed, "closed"), closed), (Picture(leadsOut ? open.Without("outside") : open, "open"), open));
        if (!leadsOut) return;
        Root.Holding(offers.Select(Waiting));

        // A visitor who has not come in yet takes nothing in hand, or it would leave with them when the door shuts.
        Root.Holding(Layered("Threshold")
            .With<BoxShape>(box => (box.Offset, box.Size) = (open.Bounds.Center, open.Bounds.Size + Pixels(160f, 0f)))
            .With<SocketBlocker>(blocker => blocker.m_AllowsEating = true));
    }

    // Or the next one would pop up right behind the one that is being lifted. A limit of no spawns is a stop while it is switched on.
    private Sketch Waiting(Socket offer) => Thing("Waiting")
        .With(out MinChildCountCondition isTaken, it => (it.m_Socket, it.m_MinChildCount) = (offer, 1))
        .With(out MinChildCountCondition isCarrying, it => (it.m_Socket, it.m_MinChildCount) = (School.Modes.HandSocket, 1))
        .Holding(Rigging.Lingering("Just taken", isTaken, PatienceFrames, out var wasTaken))
        .With(out AndOperator waits, it => it.m_Operands = [wasTaken, isCarrying])
        .With(out PieceSpawnCountCondition stop, it => it.m_PieceSpawner = offer.Get<PieceSpawner>())
        .EnablingWhile(waits, stop);
}
