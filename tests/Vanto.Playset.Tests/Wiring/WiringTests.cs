/*
 * Tests components that are chained by signals: a button press runs the first link, and each link
 * listens to the one before it. Links pass on pieces, names and sockets by pointing at each other
 * as providers, so the order in which a test creates them is the order of the chain. Retriever and
 * Link build the chains, and Count tallies the signals of the last link. The other tests attach
 * and detach pieces directly and look at what a listening component has made of it.
 */
using VantoPlayset.Core;
using VantoPlayset.Pieces;
using VantoPlayset.Sockets;
using VantoSignalFlow;

namespace Tests.Wiring;

public sealed class WiringTests : GameTest
{
    private readonly SceneObject m_Fixture;
    private readonly Socket m_Socket;
    private readonly SocketProvider m_Place;
    private readonly Button m_Button;
    private int m_Signals;

    public WiringTests()
    {
        (m_Fixture, m_Socket) = (new("fixture"), Make.Socket("socket", new(3f, 2f)));
        (m_Place, m_Button) = (m_Fixture.Author<SocketProvider>(it => it.m_Socket = m_Socket), m_Fixture.Add<Button>());
    }

    [Fact]
    public void A_dispenser_puts_pieces_into_its_socket_until_they_run_out()
    {
        Stock.Of((2, "ball"));
        var retriever = Retriever(m_Fixture.Author<SerializedPieceSKU>(kind => kind.SKU = "ball"));
        Count(Link<PieceSocketer>(retriever, it =>
            (it.PieceProvider, it.SocketProvider, it.PositionProvider) = (retriever, m_Place, m_Place)));

        for (var i = 0; i < 3; i++) m_Button.Press();

        // Three presses meet two balls. The third finds no stock, so the retriever's piece becomes
        // null and the socketer stays silent.
        Assert.Equal((2, 2), (m_Socket.Count, m_Signals));
        Assert.Null(retriever.Piece);
        Assert.All(m_Socket.Contents, ball => Assert.Equal(m_Socket.Position, ball.Moveable!.Position));
    }

    [Fact]
    public void A_tap_swaps_an_empty_cup_for_a_full_one_under_what_it_carries()
    {
        var manager = Stock.Of((1, "empty"), (1, "full"), (1, "duck"));
        var cup = m_Socket.Give("empty");
        // Moved away from the socket at (3, 2), so that the check at the end can tell the old
        // cup's place from the socket's.
        cup.Moveable!.Position = new(4f, 5f);
        cup.Socket.Give("duck");
        var retriever = Retriever(m_Fixture.Author<MappedSKUProvider>(it =>
        {
            it.SKUProvider = m_Fixture.Author<SocketContentSKUProvider>(kind => kind.m_SocketProvider = m_Place);
            it.SKUMapProvider = m_Fixture.Author<SKUMapProvider>(maps => maps.Assign(Stock.Map(m_Fixture, ("empty", "full"))));
        }));
        var swapper = Link<SocketContentSwapper>(retriever, it => (it.SocketProvider, it.ContentProvider) = (m_Place, retriever));
        var old = m_Fixture.Author<SocketablePieceProvider>(it => it.SocketableObjectProvider = swapper);
        Count(Link<InventoryPieceStasher>(swapper, it => it.PieceProvider = old));

        m_Button.Press();
        // The socket now holds "full", for which the map has no entry. Nothing is swapped or
        // signalled, and the retriever keeps its piece.
        m_Button.Press();

        // The duck has moved over to the full cup, and the empty one went back to stock through
        // the stasher.
        Assert.Equal(("full duck", 1, 1), (m_Socket.Kinds(), m_Signals, manager.GetInventorySupply("empty")));
        Assert.Equal(new(4f, 5f), retriever.Piece!.Moveable!.Position);
    }

    [Fact]
    public void What_the_new_piece_cannot_carry_stays_on_the_old_one()
    {
        Stock.Of((1, "cup"), (1, "ball"), (1, "duck"));
        var cup = m_Socket.Give("cup");
        cup.Socket.Give("duck");
        var retriever = Retriever(m_Fixture.Author<SerializedPieceSKU>(kind => kind.SKU = "ball"));
        // Handlers run in the order they were added, so this must stand before the swapper is
        // linked: the ball has lost its own socket by the time the swap begins.
        retriever.Signal += () => retriever.Piece!.Socket.DestroyNow();
        Link<SocketContentSwapper>(retriever, it => (it.SocketProvider, it.ContentProvider) = (m_Place, retriever));

        m_Button.Press();

        // The swap still takes place, but the duck has nowhere to go and stays on the cup.
        Assert.Equal(("ball", "duck"), (m_Socket.Kinds(), cup.Socket.Kinds()));
    }

    [Fact]
    public void A_stasher_empties_every_stack_of_its_socket_and_is_silent_without_one()
    {
        var manager = Stock.Of((4, "block"));
        for (var i = 0; i < 2; i++) m_Socket.Give("block").Socket.Give("block");
        Count(Link<SocketContentsStasher>(m_Button, it => it.m_SocketProvider = m_Place));
        List<(Socket?, Socket?)> changes = [];
        m_Place.WillChangeSocket += (from, to) => changes.Add((from, to));

        // Assigning the socket it already has must not raise a change, so only the later step to
        // null is listed.
        m_Place.Socket = m_Socket;
        m_Button.Press();
        m_Place.Socket = null;
        m_Button.Press();

        // Two stacks of two make four blocks back in stock. The press without a socket adds no
        // signal.
        Assert.Equal((0, 4, 1), (m_Socket.Count, manager.GetInventorySupply("block"), m_Signals));
        Assert.Equal([(m_Socket, null)], changes);
    }

    [Theory]
    [InlineData(false, "a")]
    [InlineData(true, "acd")]
    public void A_contents_provider_follows_what_comes_and_goes(bool includesNested, string held)
    {
        Stock.Of((4, "a skipped c d"));
        var provider = m_Fixture.Author<SocketContentsProvider>(it =>
            (it.Sockets, it.Processor, it.IncludeNestedSockets) = ([null, m_Socket], m_Fixture.Add<ShortNames>(), includesNested));
        var stack = Make.Socket("elsewhere").Give("a");
        var top = stack.Socket.Give("skipped").Socket.Give("c");

        m_Socket.Attach(stack);
        // Given after the stack was attached, so the provider has to watch nested sockets and not
        // just read them once.
        top.Socket.Give("d");
        // The processor turns "skipped" into null, which leaves that piece out but not what it
        // carries.
        Assert.Equal(held, string.Concat(provider.Value.Order()));

        m_Socket.Detach(stack);
        Assert.Empty(provider.Value);
    }

    /// <summary>
    /// Without recursion only the first part found is switched; with it all three are, the inactive
    /// one included. In detach mode nothing may change when the piece arrives.
    /// </summary>
    [Theory]
    [InlineData(false, false, "TFF", "TFF")]
    [InlineData(false, true, "TTT", "TTT")]
    [InlineData(true, true, "FFF", "TTT")]
    public void A_component_switch_acts_on_pieces_that_come_or_go(bool onDetach, bool recursive, string afterComing, string afterGoing)
    {
        m_Fixture.Author<SetAttachedComponentTypeEnabled>(it =>
        {
            (it.m_Socket, it.m_SearchType, it.m_EnabledValue) = (m_Socket, m_Button, true);
            (it.m_IsDetachMode, it.m_IsSearchRecursive) = (onDetach, recursive);
        });
        var piece = Make.Piece("piece");
        Button[] parts = [Part(), Part(), Part()];
        parts[2].Object.SetActive(false);

        m_Socket.Attach(piece);
        Assert.Equal(afterComing, Switches());
        m_Socket.Detach(piece);
        Assert.Equal(afterGoing, Switches());

        Button Part() => new SceneObject("part", piece.Transform).Author<Button>(part => part.Enabled = false);
        string Switches() => string.Concat(parts.Select(part => part.Enabled ? 'T' : 'F'));
    }

    [Fact]
    public void A_rider_is_a_handle_of_its_wagon_for_the_first_finger_and_only_while_it_rides()
    {
        var box = new ToyBox();
        var seat = Make.Socket("seat", default, box.Fixtures);
        var wagon = seat.Object.Add<Grabbable>();
        m_Fixture.Author<SocketContentsGrabForwarder>(it => (it.m_Socket, it.m_Grabbable) = (seat, wagon));
        var (left, right) = (box.Toy(new(-2f, 0f), seat), box.Toy(new(2f, 0f), seat));
        Host.Step();

        var first = Host.Press(box.Pixel(left)).Hold(2);
        // A second finger on another rider must neither take over the wagon nor, by its release,
        // let go of it.
        Host.Press(box.Pixel(right)).Hold(2).Release();
        Host.Step();
        Assert.True(wagon.IsGrabbed);
        Assert.Same(left.Grabbable!.Touch, wagon.Touch);

        box.Hand.Attach(left);
        // The rider leaves its seat with the finger still down, so it is the leaving that ends the
        // grab.
        Assert.False(wagon.IsGrabbed);
        first.Release();
    }

    private InventoryPieceRetriever Retriever(ISKUProvider kind) => Link<InventoryPieceRetriever>(m_Button, it => it.SKUProvider = kind);

    /// <summary>
    /// Sets the signal source before the caller's own settings, so a test names only what is
    /// special to its link.
    /// </summary>
    private T Link<T>(Component after, Action<T> setUp) where T : SignalReceiver => m_Fixture.Author<T>(link =>
    {
        link.m_SignalProvider = after;
        setUp(link);
    });

    private void Count(ISignalProvider last) => last.Signal += () => m_Signals++;

    private sealed class Button : SignalSource
    {
        public void Press() => RaiseSignal();
    }

    private sealed class ShortNames : Component, ISocketContentsProcessor
    {
        /// <summary>
        /// A null result leaves the piece out of the provider's value; here that befalls names
        /// longer than one letter.
        /// </summary>
        public object? ProcessContent(ISocketable content) => content is IPiece { SKU.Length: 1 } piece ? piece.SKU : null;
    }
}
