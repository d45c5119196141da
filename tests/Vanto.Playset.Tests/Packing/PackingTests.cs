/*
 * Follows pieces as they are packed from the bottom of a stack into a store, and brought back from
 * it. Each tick of the Ticker drives a StackPacker, which changes the Progress kept in the shared
 * PackableStack. The packer then signals the scaler, and the scaler signals the mover, so size and
 * position follow in that order. StorePackedItem puts a fully packed piece away, while
 * AttachStoredItem takes one from the store on a tick and sets it under the stack. Frames are
 * counted by ticks alone, so the expected fractions are ticks divided by the packing duration.
 */
using VantoPlayset.Core;
using VantoPlayset.Pieces;
using VantoPlayset.Sockets;
using VantoSignalFlow;

namespace Tests.Packing;

public sealed class PackingTests : ToyBoxTest
{
    private readonly Socket m_Base;
    private readonly PackableStack m_Stack;
    private readonly StackedStorageSocket m_Pile;
    private readonly Ticker m_Tick;
    private readonly SceneObject m_Machine = new("machine");

    public PackingTests()
    {
        Stock.In(Box, (1, "a"), (1, "b"), (1, "c"));
        m_Base = Box.Shelf(0f, 0f);
        m_Tick = m_Machine.Add<Ticker>();
        m_Stack = m_Machine.Author<PackableStack>(it => it.m_Socket = m_Base);
        m_Pile = m_Machine.Author<StackedStorageSocket>(it => it.m_Socket = Make.Socket("pile"));
    }

    [Fact]
    public void The_bottom_piece_shrinks_and_sinks_into_the_store_while_the_rest_keeps_its_size_and_comes_down()
    {
        // The order inside the tuple matters: a has to be in the base before its top socket can be
        // looked up for b.
        var (a, b) = (m_Base.Give("a"), StackUtil.GetTopSocket(m_Base.GetFirstContent() as IPiece).Give("b"));
        b.Socket.Give("c");
        m_Machine.Author<StorePackedItem>(it => (it.m_Stack, it.m_Storage) = (m_Stack, m_Pile));
        Show(Packer(frames: 4, unpacks: false));

        m_Tick.Tick(2);
        // Two of four ticks pack half of the bottom piece. Its top is then at 0.5, and b, still
        // full size, has its origin half a unit above that, at 1.
        Assert.Equal(0.5f, Height(a), 0.001f);
        Assert.Equal(1f, Height(b), 0.001f);
        Assert.Equal(1f, b.Moveable!.Position.Y, 0.001f);

        m_Tick.Tick(2);
        // The fourth tick stores a and resets progress to 0, ready for the next piece. Then b
        // rests on the base at 0.5, and a has its full size again in the pile.
        Assert.Equal(("b c", "a", 0f), (m_Base.Kinds(), m_Pile.Socket.Kinds(), m_Stack.Progress));
        Assert.Equal(0.5f, b.Moveable.Position.Y, 0.001f);
        Assert.Equal(1f, Height(a), 0.001f);
        Assert.Equal(Vector3.One, a.Socket!.Transform.LocalScale);
    }

    [Fact]
    public void Stored_pieces_come_back_last_first_under_the_stack_and_grow_without_being_stored_again()
    {
        m_Pile.Socket.Give("a");
        var b = m_Pile.Socket.Give("b");
        m_Base.Give("c");
        m_Machine.Author<StorePackedItem>(it => (it.m_Stack, it.m_Storage) = (m_Stack, m_Pile));
        var isLow = m_Machine.Author<ChildCountCondition>(it => (it.Socket, it.ChildCount) = (m_Base, 1));
        Restorer(m_Pile).m_AttachingCondition = isLow;
        Show(Packer(frames: 4, unpacks: true));

        m_Tick.Tick(1);
        // Both steps fall in the same tick: b is placed under c, and a first quarter is unpacked,
        // 1 - 1/4 = 0.75, which leaves b a quarter of its height.
        Assert.Equal(("b c", 0.75f), (m_Base.Kinds(), m_Stack.Progress));
        Assert.Equal(0.25f, Height(b), 0.001f);

        m_Tick.Tick(9);
        // Extra ticks after unpacking ends must not store b again, although a StorePackedItem
        // listens to the same stack, nor fetch a past the attaching condition.
        Assert.Equal(("b c", "a", Vector2.Zero), (m_Base.Kinds(), m_Pile.Socket.Kinds(), m_Base.Position));
        Assert.Equal(1f, Height(b), 0.001f);
    }

    [Fact]
    public void The_inventory_is_a_store_that_signals_only_until_it_runs_dry()
    {
        var kinds = m_Machine.Author<ListSKUProvider>(it => it.List = Stock.List("a b"));
        var store = m_Machine.Author<PieceInventoryStorage>(it => it.SKUProvider = kinds);
        var signals = 0;
        Restorer(store).Signal += () => signals++;

        m_Tick.Tick(4);
        // There is one piece each of a and b, so the third and fourth ticks find nothing and raise
        // no signal.
        Assert.Equal((2, 2), (m_Base.NestedChildCount, signals));

        // Pushing the bottom piece returns the one standing on it to stock as well.
        store.Push(m_Base.GetFirstContent());
        Assert.True(m_Base.IsEmpty && PieceUtil.IsInStock("a") && PieceUtil.IsInStock("b"));
    }

    [Fact]
    public void A_stack_that_the_newcomer_cannot_carry_falls_instead_of_hanging_in_no_socket()
    {
        var (rider, ball) = (m_Base.Give("a"), m_Pile.Socket.Give("b"));
        // Without its own top socket the ball has nowhere to carry the rider, which must then end
        // up in Air rather than without a socket.
        ball.Socket!.Object.DestroyNow();
        Restorer(m_Pile);

        m_Tick.Tick(1);

        Assert.Same(m_Base, ball.Socketable!.Socket);
        Assert.Same(Box.Air, rider.Socketable!.Socket);
    }

    [Fact]
    public void A_piece_taken_out_half_packed_leaves_everything_as_it_was_and_the_packer_waits_for_trash()
    {
        var a = (Piece)m_Base.Give("a");
        var packer = Packer(frames: 4, unpacks: false);
        packer.m_PackingCondition = m_Machine.Author<TrashableContentCondition>(it => it.m_Socket = m_Base);
        Show(packer);
        m_Tick.Tick(2);
        // The piece is not yet trashable, so the packing condition holds progress at 0 despite two
        // ticks.
        Assert.Equal(0f, m_Stack.Progress);

        a.m_IsTrashable = true;
        m_Tick.Tick(2);
        Assert.Equal(0.5f, m_Stack.Progress);

        // Moving the piece out at half progress must undo the scaling and sinking at once, without
        // another tick.
        Box.Air.Attach(a);
        Assert.Equal((0f, 1f, Vector2.Zero), (m_Stack.Progress, m_Base.Scale, m_Base.Position));
        Assert.Equal(1f, a.Socket!.Scale);
    }

    /// <summary>
    /// Values closer to zero than 0.025 are pushed out to that size and keep their sign. Zero
    /// itself counts as positive, and -0.5 is far enough away to stay as it is.
    /// </summary>
    [Theory]
    [InlineData(0f, 0.025f)]
    [InlineData(-0.01f, -0.025f)]
    [InlineData(-0.5f, -0.5f)]
    public void A_scale_keeps_its_distance_from_zero(float scale, float kept) =>
        Assert.Equal(kept, m_Machine.Author<PackableStackScaler>().NonZeroScale(scale));

    /// <summary>
    /// The top socket is half a unit above the origin at full size, so twice that distance is the
    /// height. Reading live positions makes the result follow the current scale.
    /// </summary>
    private static float Height(IPiece piece) => 2f * (piece.Socket!.Position.Y - piece.Moveable!.Position.Y);

    private StackPacker Packer(int frames, bool unpacks) => m_Machine.Author<StackPacker>(it =>
    {
        (it.m_SignalProvider, it.m_Stack) = (m_Tick, m_Stack);
        (it.m_PackingDurationInFrames, it.m_IsUnpacker) = (frames, unpacks);
    });

    private AttachStoredItem Restorer(Component store) =>
        m_Machine.Author<AttachStoredItem>(it =>
        {
            it.m_SignalProvider = m_Tick;
            it.m_Stack = m_Stack;
            it.m_Storage = store;
        });

    private void Show(StackPacker packer)
    {
        // Packer, scaler and mover are chained through their signals, so the mover works with the
        // scale already set for this tick.
        var scaler = m_Machine.Author<PackableStackScaler>(it => (it.m_SignalProvider, it.m_PackableStack) = (packer, m_Stack));
        m_Machine.Author<PackableStackMover>(it => (it.m_SignalProvider, it.m_PackableStack) = (scaler, m_Stack));
    }

    private sealed class Ticker : SignalSource
    {
        public void Tick(int times)
        {
            for (var i = 0; i < times; i++) RaiseSignal();
        }
    }
}
