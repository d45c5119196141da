/*
 * Checks how pieces attach to and detach from sockets: the order of the events, the nested totals,
 * the scale and angle a piece takes on, and what happens when listeners interfere. Each test works
 * on the same two root sockets and one piece, which xUnit builds afresh because it makes a new
 * instance of the class per test. Most tests first put the piece into a socket and hook their
 * listeners or build a stack, then make one more attachment and compare the resulting state.
 */
using VantoPlayset.Pieces;
using VantoPlayset.Sockets;

namespace Tests.Sockets;

public sealed class SocketTests : GameTest
{
    private readonly Socket m_A = Make.Socket("A");
    private readonly Socket m_B = Make.Socket("B");
    private readonly Piece m_Piece = Make.Piece("piece");

    [Fact]
    public void A_move_between_sockets_is_told_in_order_with_the_holder_of_the_moment()
    {
        // Done before any listener is hooked, so that only the move from A to B is recorded.
        m_A.Attach(m_Piece);
        var heard = new List<string>();
        var own = m_Piece.Socketable!;
        // Reads the holder while the event runs, not afterwards. A piece in no socket leaves
        // nothing after the colon, as in "rehung:".
        void Hear(string what) => heard.Add($"{what}:{own.Socket?.Object.Name}");
        own.OnWillDetach += (_, _) => Hear("own will detach");
        own.OnDidDetach += (_, _) => Hear("own did detach");
        own.OnWillAttach += (_, _) => Hear("own will attach");
        own.OnDidAttach += (_, _) => Hear("own did attach");
        m_Piece.Moveable!.OnDidMoveInHierarchy += (_, _) => Hear("rehung");
        m_A.OnWillDetach += (_, _) => Hear("will detach");
        m_A.OnWillDetachInChildren += (_, _) => Hear("will detach below");
        m_A.OnDidDetach += (_, _) => Hear("did detach");
        m_A.OnDidDetachInChildren += (_, _) => Hear("did detach below");
        m_B.OnWillAttach += (_, _) => Hear("will attach");
        m_B.OnWillAttachInChildren += (_, _) => Hear("will attach below");
        m_B.OnContentAdded += (_, _) => Hear("added");
        m_B.OnDidAttach += (_, _) => Hear("did attach");
        m_B.OnDidAttachInChildren += (_, _) => Hear("did attach below");

        m_B.Attach(m_Piece);
        // Attaching to the socket that already holds the piece must raise no event, or the list
        // below would be longer.
        m_B.Attach(m_Piece);

        Assert.Equal(
        [
            "own will detach:A", "will detach:", "will detach below:", "rehung:", "own did detach:", "did detach:", "did detach below:",
            "own will attach:", "will attach:B", "will attach below:B", "rehung:B", "added:B", "own did attach:B", "did attach:B",
            "did attach below:B",
        ], heard);
    }

    [Fact]
    public void A_stack_carries_its_totals_and_its_events_to_its_new_base()
    {
        var (middle, top) = (Make.Piece("middle", 2f), Make.Piece("top", 4f));
        m_A.Attach(m_Piece);
        m_Piece.Socket!.Attach(middle);
        var heard = new List<(Socket, Socket)>();
        m_A.OnDidAttachInChildren += (where, _) => heard.Add((m_A, where));
        // The listener on B is added only after this move, so the arrival of the base itself is
        // not recorded. The one on A stays hooked and would show whether A still hears of the
        // stack it has lost.
        m_B.Attach(m_Piece);
        m_B.OnDidAttachInChildren += (where, _) => heard.Add((m_B, where));

        middle.Socket!.Attach(top);

        Assert.Equal([(m_B, middle.Socket)], heard);
        // B carries three pieces with a mass of 1 + 2 + 4 = 7, while A is back to nothing.
        Assert.Equal((0, 0f, 3, 7f), (m_A.NestedChildCount, m_A.NestedChildMass, m_B.NestedChildCount, m_B.NestedChildMass));
        Assert.Same(m_Piece.Socketable, top.Socketable!.Root);
        Assert.Same(m_B, top.Socket!.RootSocket);
        Assert.Same(top, StackUtil.GetTopPiece(m_Piece));
    }

    [Fact]
    public void A_piece_takes_on_its_sockets_scale_and_turn_and_leaves_them_behind()
    {
        (m_A.Scale, m_A.Transform.Angle, m_Piece.Transform.XY) = (-1f, 30f, new(2f, 1f));

        m_A.Attach(m_Piece);
        // The scale of -1 is raised to the minimum. The angle is rounded because it comes out of
        // float arithmetic.
        Assert.Equal((Socket.MIN_SCALE, 30f), (m_Piece.Transform.SceneScale.X, MathF.Round(m_Piece.Transform.Angle)));

        m_A.Detach(m_Piece);
        Assert.Equal((Vector3.One, 0f, null), (m_Piece.Transform.SceneScale, m_Piece.Transform.Angle, m_Piece.Transform.Parent));
        Assert.Equal(0f, Vector2.Distance(new(2f, 1f), m_Piece.Transform.XY), 1e-4f);
    }

    [Fact]
    public void A_piece_cannot_go_into_itself_or_onto_what_it_carries()
    {
        var rider = Make.Piece("rider");
        var hand = Make.Socket("hand", default, m_Piece.Transform);
        m_A.Attach(m_Piece);
        m_Piece.Socket!.Attach(rider);

        // Three ways to close a loop: a socket hung below the piece, the piece's own socket, and
        // the socket of its rider. Each call must leave the piece in A.
        foreach (var socket in new[] { hand, m_Piece.Socket, rider.Socket! }) socket.Attach(m_Piece);

        Assert.Same(m_A, m_Piece.Socketable!.Socket);
    }

    [Theory]
    [InlineData("will detach")]
    [InlineData("did detach")]
    [InlineData("will attach")]
    [InlineData("added")]
    [InlineData("did attach")]
    public void A_piece_that_a_listener_sends_elsewhere_ends_up_in_exactly_one_socket(string moment)
    {
        var elsewhere = Make.Socket("elsewhere");
        m_A.Attach(m_Piece);
        // Attaches again from inside the event, while the outer move is still under way. No
        // listener hangs on this third socket.
        void Divert(Socket socket, ISocketable piece) => elsewhere.Attach(piece);
        switch (moment)
        {
            case "will detach": m_A.OnWillDetach += Divert; break;
            case "did detach": m_A.OnDidDetach += Divert; break;
            case "will attach": m_B.OnWillAttach += Divert; break;
            case "added": m_B.OnContentAdded += Divert; break;
            default: m_B.OnDidAttach += Divert; break;
        }

        m_B.Attach(m_Piece);

        // Which socket wins is left open. What must hold is that just one contains the piece, and
        // that the piece's own socket and its transform parent both agree with it.
        var holder = Assert.Single([m_A, m_B, elsewhere], socket => socket.Contains(m_Piece));
        Assert.Equal((holder, holder.Transform), (m_Piece.Socketable!.Socket, m_Piece.Transform.Parent));
    }

    [Fact]
    public void What_is_stacked_on_a_piece_as_it_arrives_counts_once()
    {
        // The rider arrives while its carrier is between announcement and arrival. Counting it
        // both with the carrier and as an arrival of its own would give 3 instead of 2.
        m_A.OnWillAttach += (_, _) => m_Piece.Socket!.Attach(Make.Piece("rider"));

        m_A.Attach(m_Piece);

        Assert.Equal(2, m_A.NestedChildCount);
    }
}
