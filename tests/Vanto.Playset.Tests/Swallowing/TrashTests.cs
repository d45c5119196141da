/*
 * Checks a bin that swallows trashable pieces: it waits, rises, sinks, returns the piece to the
 * inventory and goes home, while anything else only makes it dip. The constructor builds the bin
 * from a shelf, a movable body, a limited snapping force and the driver, and steps once before any
 * piece arrives. The tests count steps in Delay and Phase to look at the bin at the turning points
 * of its motion.
 */
using VantoPlayset.Core;
using VantoPlayset.Pieces;
using VantoPlayset.Sockets;
using VantoPlayset.Spots;
using VantoPlayset.Spots.Trash;

namespace Tests.Swallowing;

public sealed class TrashTests : ToyBoxTest
{
    // A delay of a second, then half a second each of rising, sinking and resting, in the default steps of 0.02 s.
    private const int Delay = 50, Phase = 25;

    private readonly Socket m_Bin;
    private readonly TrashDriver m_Driver;
    private readonly Stretchable m_Belly = new SceneObject("belly").Author<Stretchable>();

    public TrashTests()
    {
        Box.Root.Add<SpotManager>();
        // One piece of each kind, so a kind is in stock only while its single piece is not out in
        // the box.
        Stock.In(Box, (1, "peel"), (1, "core"), (1, "duck"));
        m_Bin = Box.Shelf(2f, 0f);
        m_Bin.Object.Add<Moveable>();
        // Limits the force on the bin.
        m_Bin.Object.Author<SnappingForce>(force => force.m_ForceClamp = 0.2f);
        m_Driver = m_Bin.Object.Author<TrashDriver>(it =>
        {
            (it.m_SpringStiffness, it.m_SpringDamping) = (0.15f, 0.25f);
            it.m_Mass = 1f;
            (it.m_Delay, it.m_AnticipationDistance) = (1f, 0.3f);
            it.m_AnticipationTime = it.m_PrincipalTime = it.m_RecoveryTime = 0.5f;
            (it.m_StretchResponse, it.m_StretchLimit) = (5f, 0.1f);
            it.m_Stretchable = m_Belly;
            it.m_TeeterResponse = 1f;
        });
        Host.Step();
    }

    [Fact]
    public void Trash_waits_rises_sinks_and_goes_home_and_what_stood_on_it_follows_without_waiting()
    {
        // The core goes onto the peel, not into the bin, and is marked as trash only once it lies
        // there.
        Trash(m_Bin, "peel").Socket.Give("core");
        ((Piece)PieceUtil.GetChild(m_Driver.Trashable)!).m_IsTrashable = true;

        // Step 49, the last one of the wait. The next check falls on step 75, when the rise of 0.3
        // is complete, and the one after it on step 124, at the bottom and just before the peel
        // goes.
        Host.Step(Delay - 1);
        Assert.Equal(0f, m_Driver.TargetPosition.Y);
        Host.Step(Phase + 1);
        Assert.Equal(0.3f, m_Bin.Position.Y, 0.03f);
        Host.Step(2 * Phase - 1);
        Assert.Equal(-0.5f, m_Bin.Position.Y, 0.01f);
        Assert.Equal("peel core", m_Bin.Kinds());

        // Step 126, just past the 50 + 3 * 25 = 125 steps of the first round. The core has dropped
        // into the bin.
        Host.Step(2);
        Assert.Equal(("core", true), (m_Bin.Kinds(), PieceUtil.IsInStock("peel")));
        // Three phases without the delay before them. Had the core waited for another 50 steps, it
        // would not be in stock yet.
        Host.Step(3 * Phase + 1);
        Assert.Equal((true, new Vector2(2f, 0f)), (PieceUtil.IsInStock("core"), m_Bin.Position));
    }

    [Fact]
    public void Anything_else_only_makes_the_bin_dip_within_its_limit_and_then_sits_still()
    {
        var (duck, lowest, stretch) = (Box.Air.Give("duck"), 0f, 0f);
        duck.Moveable!.Position = new(2f, 2f);
        m_Bin.Attach(duck);

        for (var frame = 0; frame < 300; frame++)
        {
            // The extremes are gathered at each step, because the dip is long over when the loop
            // ends.
            Host.Step();
            (lowest, stretch) = (MathF.Min(lowest, m_Bin.Position.Y), MathF.Max(stretch, MathF.Abs(m_Belly.StretchDistance)));
        }

        Assert.InRange(lowest, -0.5f, -0.1f);
        Assert.Equal(0.1f, stretch, 0.001f);
        Assert.Equal(("duck", Vector2.Zero), (m_Bin.Kinds(), m_Driver.Moveable!.Velocity));
    }

    [Fact]
    public void A_piece_that_is_taken_out_in_time_is_saved()
    {
        var peel = Trash(m_Bin, "peel");
        var sideways = 0f;
        peel.Moveable!.OnDidAccelerate += (_, push) => sideways += push.X;
        // Stops after the wait, the rise and the sinking, in the last phase in which the piece can
        // still be saved.
        Host.Step(Delay + 2 * Phase);
        Assert.True(sideways < -0.1f, "One piece teeters to the left.");

        Box.Ground.Attach(peel);
        // Checked without a step in between, so the bin must be home as soon as the piece is taken
        // out.
        Assert.Equal(0f, m_Bin.Position.Y);
        Host.Step(200);
        Assert.False(PieceUtil.IsInStock("peel"));
    }

    [Fact]
    public void Trash_that_the_inventory_does_not_know_is_removed_once()
    {
        // Made directly in the box and not by the inventory, so there is no stock it could go back
        // to. It is destroyed instead, with a single warning.
        var stranger = Box.Toy(0f);
        stranger.m_IsTrashable = true;
        m_Bin.Attach(stranger);

        Host.Step(300);

        Assert.False(stranger.IsAlive());
        Assert.Single(TakeWarnings());
    }

    private Piece Trash(Socket socket, string kind)
    {
        var piece = (Piece)Box.Air.Give(kind);
        piece.m_IsTrashable = true;
        // Half a unit above the socket is where a piece stands in it, so it arrives without a
        // fall. The mark as trash is set first, so the bin sees it on arrival.
        piece.Moveable!.Position = socket.Position + new Vector2(0f, 0.5f);
        socket.Attach(piece);
        return piece;
    }
}
