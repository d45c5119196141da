/*
 * Checks how pieces are handed out from an inventory and taken back. Stock.Of builds a manager
 * from entries, each a supply and the kinds that share it; Give puts a piece into a socket, and
 * StashPiece or PieceUtil.Stash returns it. The tests watch the supply, the set of active pieces
 * and the order of events, which matter because listeners can act in the middle of a stash.
 */
using VantoPlayset.Pieces;
using VantoPlayset.Sockets;

namespace Tests.Inventory;

public sealed class InventoryTests : GameTest
{
    private readonly Socket m_Table;

    public InventoryTests() => m_Table = Make.Socket("table");

    [Fact]
    public void The_kinds_of_an_entry_share_its_supply_and_are_handed_out_as_copies()
    {
        var manager = Stock.Of((3, "apple pear"));
        var entry = manager.Inventory!.Catalog["apple"];
        List<int> supplies = [];
        entry.OnSupplyUpdate += supplies.Add;

        IPiece[] given = [m_Table.Give("apple"), m_Table.Give("pear"), m_Table.Give("apple")];

        // Only one pear was handed out, but two apples used up the rest of the shared supply of 3.
        Assert.Null(manager.GetPiece("pear"));
        Assert.Equal([2, 1, 0], supplies);
        Assert.Equal(3, m_Table.Count);
        Assert.True(manager.ActivePieces.SetEquals(given));
        Assert.All(given, piece => Assert.True(piece.Moveable!.Object is { ActiveInHierarchy: true, Name: "apple" or "pear" }));
        // The source stays asleep in its pool, since copies are what is handed out.
        Assert.False(entry.Pools["apple"].SourcePieceObject!.ActiveInHierarchy);
    }

    [Fact]
    public void Stashed_pieces_leave_their_sockets_first_and_come_back_oldest_first()
    {
        var manager = Stock.Of((2, "apple"));
        var (first, second) = (m_Table.Give("apple"), m_Table.Give("apple"));
        List<string> heard = [];
        m_Table.OnDidDetach += (_, piece) => heard.Add($"left, awake: {piece.Moveable!.IsActiveAndEnabled}");
        manager.OnStashed += piece => heard.Add($"stashed, awake: {piece.Moveable!.IsActiveAndEnabled}");

        Assert.True(manager.StashPiece(second));
        // The detach is heard while the piece is still awake, and OnStashed only after it has been
        // put to sleep.
        Assert.Equal(["left, awake: True", "stashed, awake: False"], heard);
        manager.StashPiece(first);

        Assert.Empty(manager.ActivePieces);
        // The second piece was stashed first, so it is the first to be handed out again.
        Assert.Equal([second, first], [m_Table.Give("apple"), m_Table.Give("apple")]);
    }

    [Fact]
    public void A_single_is_itself_handed_out_even_to_somebody_who_asks_before_the_inventory_wakes()
    {
        // Kept asleep so that GetSupply below is asked before the inventory wakes and has to
        // prepare its stock by itself.
        var root = SceneObject.Asleep("inventory");
        var singles = Make.Place("singles", default, root.Transform);
        var teddy = Make.Piece("teddy").As("teddy", singles);
        var inventory = root.Author<PieceInventory>(it => it.m_Singles = singles.Transform);

        Assert.Equal(1, inventory.GetSupply("teddy"));
        root.Author<PieceManager>();
        World.Add("", root);

        // The teddy itself was moved into its pool's container, so the piece given next is the
        // same object and the supply of 1 is then used up.
        Assert.Equal("inventory/singles/teddy/teddyPool/Pool Container/teddy", teddy.Transform.ToString());
        Assert.Same(teddy, m_Table.Give("teddy"));
        Assert.False(PieceUtil.IsInStock("teddy"));
    }

    [Fact]
    public void Stashing_a_piece_that_is_back_already_changes_nothing()
    {
        var manager = Stock.Of((1, "teddy"));
        var teddy = m_Table.Give("teddy");
        var stashes = 0;
        manager.OnStashed += _ => stashes++;
        // Stashes the piece again from within its own detach, so the inner call finishes first and
        // the outer one finds the piece already back. Counting it twice would give a supply of 2.
        m_Table.OnDidDetach += (_, _) => manager.StashPiece(teddy);

        PieceUtil.Stash(teddy);
        PieceUtil.Stash(teddy);

        Assert.Equal((1, 1), (manager.GetInventorySupply("teddy"), stashes));
    }

    [Fact]
    public void A_piece_that_was_handed_out_but_never_moved_can_be_given_back()
    {
        var manager = Stock.Of((2, "apple"));

        // The piece is in no socket here, so stashing must not depend on a detach.
        Assert.True(manager.StashPiece(manager.GetPiece("apple")!));

        Assert.Equal(2, manager.GetInventorySupply("apple"));
    }

    [Fact]
    public void A_stack_is_stashed_piece_by_piece_from_its_base()
    {
        var manager = Stock.Of((3, "a b c"));
        var stack = m_Table.Give("a");
        // Builds the stack upwards, b on a and c on b. The three kinds share one supply, so all
        // must come back for it to read 3.
        stack.Socket.Give("b").Socket.Give("c");
        var order = "";
        manager.OnStashed += piece => order += piece.SKU;

        PieceUtil.Stash(stack);

        Assert.Equal(("abc", 3), (order, manager.GetInventorySupply("a")));
        // The base comes back alone: what it carried was taken off when the stack was stashed.
        Assert.Equal("a", m_Table.Give("a").Socketable!.Socket.Kinds());
    }

    [Fact]
    public void Faulty_content_is_named_and_passed_over()
    {
        var manager = Stock.Of((2, "apple apple"), (5, "apple"));
        // Differs from the stocked kind only by its capital letter, which is enough to make it
        // unknown.
        var stranger = Make.Piece("stranger").As("Apple", m_Table.Object);

        Assert.False(manager.StashPiece(stranger));

        // The first entry's supply of 2 stands and the later 5 is not added; an unknown or null
        // kind counts as 0 without a further warning.
        Assert.Equal([2, 0, 0], new[] { "apple", "Apple", null }.Select(manager.GetInventorySupply));
        Assert.Equal(
            [
                "entry (PieceInventoryEntry) already contains Piece with SKU apple",
                "Inventory already contains PieceSKU apple",
                "No PieceInventoryEntry found for SKU Apple",
            ],
            TakeWarnings().Select(text => text.Split('\n')[0]));
    }

    [Fact]
    public void Without_a_manager_nothing_is_in_stock_and_stashing_leaves_a_stack_alone()
    {
        var stack = Make.Piece("base");
        stack.Socket!.Attach(Make.Piece("top"));

        // With no manager to take the pieces, the stack must not be taken apart either, so the top
        // stays on its base.
        PieceUtil.Stash(stack);

        Assert.False(PieceUtil.IsInStock("apple"));
        Assert.Equal(1, stack.Socket.Count);
    }
}
