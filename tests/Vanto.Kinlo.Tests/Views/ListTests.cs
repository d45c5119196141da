/*
 * Exercises the scrolling controls with simulated touches and direct calls. Most tests fill a
 * ScrollView with squares through Filled, move it by finger or by ScrollTo, step the host until it
 * rests, and compare positions. Tiles stand 1.1 apart with the first centred at x 0.5, and three
 * whole columns fit the window, so the expected numbers follow from these. The last test covers
 * Scroller, which spaces its items by their size instead.
 */
using VantoKinlo.Creator.Views;
using VantoKinlo.Creator.Views.Controls;
using static VantoKinlo.Creator.Views.Controls.ScrollView;

namespace Tests.Views;

public sealed class ListTests : ViewTest
{
    /// <summary>
    /// The end is the number of columns beyond the three that fit, times 1.1. Ten tiles in one row
    /// give 7 * 1.1 = 7.7, and ten in two rows make five columns, so 2 * 1.1 = 2.2. With three
    /// columns or fewer the end is 0. Jumping to the last tile must stop there as well and not at
    /// the tile's own position.
    /// </summary>
    [Theory]
    [InlineData(1, 10, 7.7f)]
    [InlineData(2, 8, 1.1f)]
    [InlineData(2, 10, 2.2f)]
    [InlineData(2, 4, 0f)]
    [InlineData(1, 1, 0f)]
    public void Neither_a_flick_nor_a_jump_parks_a_list_beyond_its_last_full_window(int rows, int count, float end)
    {
        var list = Filled(List(rows), count, out var items);

        Host.Press(Pixel(4f, 0f)).Hold(1).DragTo(Pixel(-8f, 0f), 2).Hold(20).Release();
        Host.Step(300);
        Assert.Equal(end, list.ScrollPosition, 1e-3f);

        list.ScrollTo(items[0], animated: false);
        Assert.Equal(0f, list.ScrollPosition);
        list.ScrollTo(items[^1], animated: false);
        Assert.Equal(end, list.ScrollPosition, 1e-3f);
    }

    /// <summary>
    /// The finger moves 2 units and the list follows to 2. A quicker drag of 2 more and a release
    /// must carry it past 4 by its own momentum.
    /// </summary>
    [Fact]
    public void A_list_follows_the_finger_coasts_on_and_rests_on_a_stop_without_allocating()
    {
        var list = Filled(List(), 20, out var items);

        var finger = Host.Press(Pixel(3f, 0f)).Hold(1).DragTo(Pixel(1f, 0f), 10).Hold(40);
        Assert.Equal(2f, list.ScrollPosition, 0.01f);
        finger.DragTo(Pixel(-1f, 0f), 8).Release();
        Host.Step(300);

        Assert.InRange(list.ScrollPosition, 5f, 10f);
        // IEEERemainder gives the signed distance to the nearest multiple of 1.1, so a stop
        // slightly short of a multiple passes as well as one slightly past it.
        Assert.Equal(0f, MathF.IEEERemainder(list.ScrollPosition, 1.1f), 1e-3f);
        Assert.Equal(5, items.Count(item => item.ActiveInHierarchy));
        // Measured after the list has come to rest, over 30 further frames.
        Assert.Equal(0, AllocatedBy(() => Host.Step(30)));
    }

    /// <summary>
    /// Four units of drag move the list by at most 0.3 beyond its start, and letting go brings it
    /// back to 0.
    /// </summary>
    [Fact]
    public void Before_its_start_a_list_loses_its_grip_and_springs_back()
    {
        var list = Filled(List(), 10, out _);

        var finger = Host.Press(Pixel(0f, 0f)).Hold(1).DragTo(Pixel(4f, 0f), 80);
        Assert.InRange(list.ScrollPosition, -0.3f, -0.15f);
        finger.Release();
        Host.Step(100);

        Assert.Equal(0f, list.ScrollPosition, 1e-3f);
    }

    /// <summary>
    /// Tiles fill column by column, so the first tap hits item 2, the upper tile of the second
    /// column, and the second tap hits item 7, the lower one of the fourth. Item 2 is already
    /// selected, so its tap raises no event, and neither does selecting it from code. Item 7 lies
    /// partly outside the window and must be scrolled in, with the highlight on it.
    /// </summary>
    [Fact]
    public void A_tap_selects_once_moves_the_highlight_and_pulls_a_cut_off_tile_into_the_window()
    {
        var list = Filled(List(rows: 2), 12, out var items);
        var highlight = list.m_SelectedStateObject = new("Highlight", list.m_ElementsMoveable!.Transform);
        var heard = new List<SceneObject?>();
        list.SelectionDidChange += heard.Add;

        list.SetSelectedObject(items[2], isAnimated: false);
        Tap(new(1.6f, 0.6f));
        Tap(new(3.6f, -0.4f), thenFrames: 100);

        Assert.Equal([items[7]], heard);
        Assert.Equal(items[7].Transform.XY, highlight.Transform.XY);
        Assert.InRange(items[7].Transform.XY.X, 0.4f, 2.8f);
    }

    /// <summary>
    /// Later cards need a smaller Z. The list is laid out once, cleared and filled again, so depths
    /// carried over from the first filling would break the order.
    /// </summary>
    [Fact]
    public void Each_card_lies_behind_the_next_also_when_the_list_is_filled_again()
    {
        var list = Filled(List(rows: 2), 8, out _);
        Host.Step();
        list.Clear();
        Filled(list, 8, out var items);
        Host.Step();

        var cards = items.Where(item => item.ActiveInHierarchy).Select(item => item.Transform.Position.Z).ToList();
        Assert.Equal(cards.OrderDescending(), cards);
    }

    /// <summary>
    /// The tile is 2 wide with its centre at (1, 3), so at scale 0.4 it is 0.8 wide. In a cell from
    /// 0 to 1 across and -0.5 to 0.5 in height, left and top give the centre (0.4, 0.1). Aligning
    /// by origin keeps the scaled offset instead: 0.5 + 0.4 = 0.9 and 0.4 * 3 = 1.2.
    /// </summary>
    [Theory]
    [InlineData(AlignmentHorizontal.Left, AlignmentVertical.Top, 0.4f, 0.1f)]
    [InlineData(AlignmentHorizontal.Center, AlignmentVertical.Bottom, 0.5f, -0.1f)]
    [InlineData(AlignmentHorizontal.Origin, AlignmentVertical.Origin, 0.9f, 1.2f)]
    public void A_tile_that_comes_switched_off_from_anywhere_is_sized_aligned_and_masked(
        AlignmentHorizontal across, AlignmentVertical height, float x, float y)
    {
        var list = Filled(List(), 1, out var placeholders);
        (list.m_ElementsHorizontalAlignment, list.m_ElementsVerticalAlignment, list.m_ElementsScale) = (across, height, 0.4f);
        list.Object.Add<Masker>().m_MaskBit = 2;
        var tile = Square("Tile", 2f, new(1f, 3f));
        // The inactive child is far larger than the tile. It must not count when the tile is
        // measured, yet its material must still get the mask, or it would draw outside the list
        // once switched on.
        var hidden = Square("Hidden hair", 9f);
        hidden.Transform.SetParent(tile.Transform);
        hidden.SetActive(false);
        // Replace has to discard this position and scale, since the expected results depend on the
        // cell alone.
        tile.Transform.SetLocalPose(new(7f, 7f, 0f), Quaternion.Identity, new(3f));
        tile.SetActive(false);

        list.Replace(placeholders[0], tile);
        tile.SetActive(true);
        Host.Step();

        var drawn = tile.Get<MeshRenderer>()!.Bounds;
        Assert.True(Vector2.Distance(new(x, y), drawn.Center.XY()) < 1e-3f, $"{drawn}");
        Assert.Equal(0.8f, drawn.Size.X, 1e-3f);
        Assert.Equal(2, hidden.Get<MeshRenderer>()!.SharedMaterial!.Properties.GetInt(ShaderProperty.StencilReadMask));
        Assert.False(placeholders[0].IsAlive());
    }

    /// <summary>
    /// Tile 9 is selected while it lies outside the window, and the list does not scroll to it, so
    /// the tap at 1.6 hits tile 1. ActiveSelf reads a mesh's own switch, which shows a selected
    /// look even on a tile that is out of sight.
    /// </summary>
    [Fact]
    public void A_tile_loses_its_selected_look_also_while_it_is_out_of_sight()
    {
        var list = List();
        list.m_UseSelectedStateObject = false;
        var tiles = Squares(10).Select(item => item.Author<MeshToggle>(toggle =>
            (toggle.m_OnMesh, toggle.m_OffMesh) = (new("On", item.Transform), new("Off", item.Transform)))).ToList();
        foreach (var tile in tiles) list.Add(tile.Object);

        list.SetSelectedObject(tiles[9].Object, isAnimated: false);
        Tap(new(1.6f, 0f));

        Assert.Equal([tiles[1]], tiles.Where(tile => tile.OnMesh!.ActiveSelf));
    }

    /// <summary>
    /// Dragging the lower list by 2.2 moves both by two tiles. The first place in the window is
    /// then index 2 and the second is index 3, so the two taps must leave different selections in
    /// the two lists.
    /// </summary>
    [Fact]
    public void Coupled_lists_scroll_together_but_select_apart()
    {
        var (upper, lower) = (Filled(List(y: 2f), 10, out _), Filled(List(), 10, out _));
        new SceneObject("Coupling").Author<MultiScrollViewCoordinator>(coupling => coupling.m_ScrollViews = [upper, lower]);

        Host.Press(Pixel(3f, 0f)).Hold(1).DragTo(Pixel(0.8f, 0f), 10).Hold(40).Release();
        Host.Step(100);
        Tap(new(0.5f, 0f));
        Tap(new(1.6f, 2f));

        Assert.Equal(2.2f, upper.ScrollPosition, 1e-3f);
        Assert.Equal((3, 2), (upper.SelectedIndex, lower.SelectedIndex));
    }

    [Fact]
    public void A_scroller_spaces_items_by_their_size_and_rests_on_the_nearest_which_it_selects()
    {
        var scroller = new SceneObject("Scroller").Author<Scroller>();
        SceneObject[] items = [Square("Small", 1f), Square("Big", 2f)];
        scroller.Object.Author<TestScroller>(filler => (filler.m_Scroller, filler.m_TestSceneObjects) = (scroller, items));
        Host.Step(100);
        // Items of size 1 and 2 have their centres at 0.5 and at 1 + 0.2 + 1 = 2.2, which makes
        // the gap 0.2.
        Assert.Equal(new(0.5f, 2.2f), scroller.ElementsRange);

        scroller.ScrollTo(items[1], animated: true);
        Host.Step(100);

        Assert.Equal(0f, items[1].Transform.XY.Y, 1e-3f);
        // Coming to rest selects the nearest item, so the small one is reported before ScrollTo
        // has been called.
        Assert.Equal(["Selection change: Small", "Selection change: Big"], TakeInfos());
    }

    /// <summary>
    /// Adds count squares in order, so a square's index in items is its index in an empty list. It
    /// also works on a list that has just been cleared.
    /// </summary>
    private static ScrollView Filled(ScrollView list, int count, out SceneObject[] items)
    {
        items = Squares(count);
        foreach (var item in items) list.Add(item);
        return list;
    }
}
