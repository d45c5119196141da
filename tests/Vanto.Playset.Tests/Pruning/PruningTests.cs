/*
 * Checks the rules that cut a stack when it lands on a socket: by size, by piece type, by the
 * camera's view and by blockers. Tower builds a stack on a socket off to the side and returns its
 * bottom piece. Attaching that piece to the socket under test brings the whole stack along and
 * sets off the pruning. The outcome is read as the kinds left on the socket and, where a
 * destination is set, the kinds in the air.
 */
using VantoPlayset.Core;
using VantoPlayset.Pieces;
using VantoPlayset.Sockets;

namespace Tests.Pruning;

public sealed class PruningTests : ToyBoxTest
{
    private readonly Socket m_Base;

    public PruningTests()
    {
        Stock.In(Box, (2, "a"), (2, "b"), (2, "c"), (2, "d"));
        m_Base = Box.Shelf(0f, 0f);
    }

    /// <summary>
    /// The preventer sits on b's socket and speaks only for the piece directly on it. Listing "c"
    /// therefore saves c but not d, listing "d" saves nothing, and an empty list saves whatever
    /// sits there.
    /// </summary>
    [Theory]
    [InlineData(null, "a b", "c d")]
    [InlineData("d", "a b", "c d")]
    [InlineData("c", "a b c", "d")]
    [InlineData("", "a b c", "d")]
    public void What_is_beyond_the_size_is_thrown_off_unless_a_preventer_keeps_it(string? spared, string stays, string falls)
    {
        m_Base.Object.Author<PruneStackSize>(it => (it.m_MaxSize, it.m_Destination) = (2, Box.Air));
        var tower = Tower("a b c d");
        if (spared is not null)
            PieceUtil.GetChild(tower)!.Socket!.Object.Author<SkuPrunePreventer>(it => it.m_SKUs = spared == "" ? [] : [spared]);

        m_Base.Attach(tower);

        Assert.Equal((stays, falls), (m_Base.Kinds(), Box.Air.Kinds()));
    }

    /// <summary>
    /// The limit is 2, so b, as the second piece, must not be offered as a place to stack on. Once
    /// b is on the ground, both sockets are open again.
    /// </summary>
    [Fact]
    public void A_full_stack_offers_no_top_until_a_piece_leaves_and_that_piece_can_carry_again()
    {
        m_Base.Object.Author<PruneStackSize>(it => it.m_MaxSize = 2);
        var a = m_Base.Give("a");
        var b = a.Socket.Give("b");
        Assert.False(IsOffered(b));

        Box.Ground.Attach(b);
        Assert.True(IsOffered(a) && IsOffered(b));

        static bool IsOffered(IPiece piece) => SocketProximityPoint.FindInstance(piece.Socket)!.Enabled;
    }

    /// <summary>
    /// In the second case c has the required type but falls all the same, because it stands on b,
    /// which has not. With nothing marked the sample stays null, and a null type prunes nothing.
    /// </summary>
    [Theory]
    [InlineData(PruneStackByType.Modes.PrunePieceType, "c", "a b")]
    [InlineData(PruneStackByType.Modes.RequirePieceType, "a c", "a")]
    [InlineData(PruneStackByType.Modes.RequirePieceType, "", "a b c")]
    public void The_first_piece_of_the_wrong_type_goes_with_all_above_it(PruneStackByType.Modes mode, string marked, string stays)
    {
        var (tower, sample) = (Tower("a b c"), default(Mark));
        // Marks the pieces named and keeps the last mark as the sample. Only its type matters: in
        // the second case the sample belongs to c, and a still passes.
        StackUtil.ForEachPiece(tower, piece => sample = marked.Contains(piece.SKU) ? piece.Moveable!.Object.Add<Mark>() : sample);
        m_Base.Object.Author<PruneStackByType>(it =>
        {
            (it.m_StackBase, it.m_Destination) = (m_Base, Box.Air);
            (it.m_Mode, it.m_PieceType) = (mode, sample);
        });

        m_Base.Attach(tower);

        Assert.Equal(stays, m_Base.Kinds());
    }

    [Theory]
    [InlineData(3f, "a b c")]
    [InlineData(3.1f, "a b")]
    public void What_would_stand_above_the_view_flies_on_from_where_it_was(float shelfY, string stays)
    {
        var shelf = Box.Shelf(3f, shelfY);
        shelf.Object.Author<PruneOffscreenStack>(it => (it.m_Camera, it.m_Destination) = (Box.Camera, Box.Air));
        var tower = Tower("a b c");
        // Remembers where c was before the stack jumps to the shelf. When cut, it has to be back
        // at that spot with the velocity of the tower's bottom piece, not left up at the shelf.
        var top = StackUtil.GetTopPiece(tower)!.Moveable!;
        var before = top.Position;
        tower.Moveable!.Velocity = new(0.1f, 0f);

        shelf.Attach(tower);

        Assert.Equal(stays, shelf.Kinds());
        // At height 3 the whole stack fits and nothing is thrown off, so there is no flight to
        // check.
        if (Box.Air.IsEmpty) return;
        Assert.True(Vector2.Distance(before, top.Position) < 0.001f);
        Assert.Equal(new(0.1f, 0f), top.Velocity);
    }

    [Fact]
    public void On_a_floor_it_is_the_stack_that_comes_which_is_cut_behind_a_blocker()
    {
        // The blocker is a box of side 1 around (0, 2), so it covers heights from 1.5 to 2.5,
        // where only c of the arriving tower is caught.
        var blocker = Make.Place("blocker", new(0f, 2f), Box.Hand.Transform);
        Box.Hand.Layer.Add(blocker.Add<VantoCore.Depth.Layer>());
        blocker.Author<BoxShape>(box => box.Size = new(1f, 1f));
        blocker.Add<SocketBlocker>();
        Box.Ground.Object.Author<PruneBlockedStack>(it => (it.m_StackBase, it.m_Destination) = (Box.Ground, Box.Air));
        // Another toy joins the box first; it must not be taken for the stack to cut.
        Box.Toy(-3f);
        var tower = Tower("a b c");
        tower.Moveable!.Position = new(0f, 0.5f);

        Box.Ground.Attach(tower);

        Assert.Equal("c", Box.Air.Kinds());
    }

    /// <summary>
    /// Stacks the kinds from bottom to top, each on the topmost socket so far. The returned piece
    /// is still attached to the side socket until a test moves it.
    /// </summary>
    private static IPiece Tower(string kinds)
    {
        var socket = Make.Socket("aside", new(-5f, -3f));
        foreach (var kind in kinds.Split(' ')) TopmostSocketProvider.GetTopmostSocket(socket).Give(kind);
        return (IPiece)socket.GetFirstContent()!;
    }

    private sealed class Mark : Component;
}
