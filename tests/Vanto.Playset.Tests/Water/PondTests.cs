/*
 * Tests a pond that catches pieces dropped by the hand and keeps them afloat on clones of a raft.
 * The constructor builds the scene in order: stock, a sleeping raft with a seat, the pond with its
 * water, the pond's driver, and the hand that is tied to that driver. A test then carries a piece
 * over the water, lets go and steps the host until the piece has floated, sunk or been fished out.
 * The outcome is read from positions, the piece's socket, the stock and the number of rafts.
 */
using VantoCore.Depth;
using VantoPlayset.Core;
using VantoPlayset.Pieces;
using VantoPlayset.Sockets;
using VantoPlayset.Spots;
using VantoPlayset.Spots.Water;

namespace Tests.Water;

public sealed class PondTests : ToyBoxTest
{
    private const float WaterLine = -1f;

    private readonly PondSocketDriver m_Water;
    private readonly PieceManager m_Stock;

    public PondTests()
    {
        Box.Root.Author<SpotManager>();
        m_Stock = Stock.In(Box, (3, "stone"), (3, "cork"));
        var raft = SceneObject.Asleep("raft").Add<Layer>().Object;
        var seat = Make.Socket("seat", default, raft.Transform).Object;
        seat.Add<Moveable>();
        seat.Author<SocketSnapper>(it => it.m_AnchorType = typeof(FootAnchor).FullName);
        seat.Author<DetachOnGrab>();

        var pond = Make.Place("pond", new(3f, WaterLine), Box.Fixtures).Add<Layer>().Object;
        m_Water = Make.Place("water", default, pond.Transform).Author<PondSocketDriver>(it =>
        {
            (it.m_Gravity, it.m_FloatStiffness, it.m_FloatDamping) = (0.01f, 0.1f, 0.1f);
            (it.m_SinkDelay, it.m_SinkDamping, it.m_SubmergedDepth) = (2f, 0.2f, 1f);
            (it.m_ImpartVelocityOnAttach, it.m_VelocityLimit) = (true, 0.3f);
            (it.m_ClonablePondSocket, it.m_SubmergedSocket) = (raft, Make.Socket("deep", new(0f, -0.5f), pond.Transform));
        });
        // The bounds count from the pond's own place at x = 3, so the water spans x = 1 to 5. A
        // drop at x = 3 lands in it, while one at x = 0 reaches the ground.
        var driver = pond.Author<PondDriver>(it => (it.m_LeftBound, it.m_RightBound, it.m_WaterHeight) = (-2f, 2f, 0.5f));
        Box.Hand.Object.Author<AttachToPond>(it => (it.m_PondDriver, it.m_PassThroughSocket) = (driver, Box.Air));
    }

    private int Rafts => m_Water.Transform.ChildCount;

    [Fact]
    public void What_is_dropped_in_floats_lower_the_heavier_it_is_and_can_be_fished_out()
    {
        var cork = Box.Toy(-3f, mass: 2f);
        // Trashable pieces sink after a delay, so this must be off for the cork to last 400 steps.
        cork.m_IsTrashable = false;

        LetGo(Carry(cork, 3f, 2f));
        Host.Step(400);
        // The surface lies 0.5 above the pond's origin. The cork rests where lift equals weight: 2
        // * 0.01 / 0.1 = 0.2 below it, so y = -0.7.
        AssertAt(3f, WaterLine + 0.5f - 0.2f, cork);
        // Once at rest, ten further steps must allocate nothing.
        Assert.Equal(0, AllocatedBy(() => Host.Step(10)));

        LetGo(Carry(cork, 0f, 2f));
        Host.Step(60);
        Assert.Equal((Box.Ground, 0), (SocketOf(cork), Rafts));
    }

    [Theory]
    [InlineData(false, 2)]
    [InlineData(true, 3)]
    public void Rubbish_sinks_after_a_while_and_goes_home_and_its_rider_floats_on_or_follows(bool riderSinks, int corksAtHome)
    {
        var stone = (Piece)Box.Air.Give("stone");
        var rider = (Piece)stone.Socket.Give("cork");
        (stone.m_IsTrashable, rider.m_IsTrashable) = (true, riderSinks);
        Host.Step(60);

        LetGo(Carry(stone, 3f, 1f));
        Host.Step(120);
        Assert.InRange(stone.Transform.XY.Y, WaterLine, WaterLine + 0.6f);

        Host.Step(400);
        // Stock starts at three of each and one of each was taken. The stone is back in both
        // cases, but the cork only if it sank too.
        Assert.Equal((3, corksAtHome), (m_Stock.GetInventorySupply("stone"), m_Stock.GetInventorySupply("cork")));
        Assert.Equal(riderSinks ? 0 : 1, Rafts);
        // Sinking turns off the point that attracts riders, so a stone that goes home must have it
        // on again.
        Assert.True(stone.Socket!.Get<SocketProximityPoint>()!.Enabled);
        if (!riderSinks) AssertAt(3f, WaterLine + 0.5f - 0.1f, rider);
    }

    [Fact]
    public void Rubbish_that_is_rescued_from_the_depths_takes_riders_again()
    {
        // Lets the hand take the stone out of the deep socket.
        m_Water.SubmergedSocket.Object.Author<DetachOnGrab>();
        var stone = (Piece)Box.Air.Give("stone");
        var top = stone.Socket!.Get<SocketProximityPoint>()!;
        stone.m_IsTrashable = true;
        Host.Step(60);
        LetGo(Carry(stone, 3f, 1f));
        Host.StepUntil(() => SocketOf(stone) == m_Water.SubmergedSocket);
        Assert.False(top.Enabled);
        m_Water.m_SubmergedDepth = 100f;

        LetGo(Carry(stone, -3f, 2f));
        Host.Step(60);

        Assert.Equal((Box.Ground, true), (SocketOf(stone), top.Enabled));
    }

    [Fact]
    public void Rubbish_that_the_inventory_does_not_know_is_removed_rather_than_tried_for_ever()
    {
        var stray = Box.Toy(-3f);
        stray.m_IsTrashable = true;

        LetGo(Carry(stray, 3f, 1f));
        Host.Step(400);

        Assert.False(stray.IsAlive());
        // Exactly one warning after 400 steps shows that the failed return is not repeated.
        Assert.Single(TakeWarnings());
    }
}
