/*
 * Checks the views a user sees in a step: lists that ask for their tiles, a colour wheel, grouped
 * rows, tabs, and the mover that slides views in and out. Requests for tiles are caught by Note
 * and kept in m_Requests, so a test can answer them late, out of order or with null. Events are
 * written to m_Heard and compared as one sequence, which fixes their order as well as their
 * number. Touches use the same tile spacing as the list tests, 1.1 apart from x 0.5.
 */
using VantoKinlo.Creator;
using VantoKinlo.Creator.Views;
using VantoKinlo.Creator.Views.Controls;
using VantoPlayset.Core;

namespace Tests.Views;

public sealed class StepViewTests : ViewTest
{
    private readonly List<(int Index, OptionCompletion Answer)> m_Requests = [];
    private readonly List<string> m_Heard = [];

    /// <summary>
    /// The view slides in, and its observer holds requests back until it comes into sight, so two
    /// frames are too early. At rest tiles 0 to 3 are asked for. Dragging by 2.2, two tiles, and
    /// back adds 4 and 5 and repeats none, not even tile 1, which was answered with null.
    /// </summary>
    [Fact]
    public void Tiles_are_asked_for_once_each_and_only_when_they_are_about_to_be_seen()
    {
        var view = View<PlainItemStepView>(slides: true);
        view.m_VisibilityObserver = new SceneObject("Chest", view.Transform).Author<ViewVisibilityObserver>();
        view.RequestItemOption = Note;

        view.Show(animated: true);
        view.InitializeItemOptions(new CreatorOptionDetail[20], selectedIndex: 0);
        Host.Step(2);
        Assert.Empty(m_Requests);
        Host.Step(60);
        Assert.Equal([0, 1, 2, 3], m_Requests.Select(request => request.Index));

        m_Requests[1].Answer(1, null);
        Host.Press(Pixel(3f, 0f)).Hold(1).DragTo(Pixel(0.8f, 0f), 10).Hold(40).DragTo(Pixel(3f, 0f), 10).Hold(40);

        Assert.Equal([0, 1, 2, 3, 4, 5], m_Requests.Select(request => request.Index));
    }

    /// <summary>
    /// The first new option, 12, decides where the list opens, while the selection stays at 1.
    /// Requests cover one tile before it and three after, 11 to 15, and tile 12 lands in the first
    /// place at x 0.5.
    /// </summary>
    [Fact]
    public void A_list_opens_at_its_first_new_option_and_a_tile_that_comes_too_late_is_destroyed()
    {
        var view = View<PlainItemStepView>();
        view.RequestItemOption = Note;
        view.Show(animated: false);
        view.InitializeItemOptions(new CreatorOptionDetail[2], selectedIndex: 0);
        var late = m_Requests[0];
        m_Requests.Clear();
        var details = new CreatorOptionDetail[20];
        details[12].IsNew = details[15].IsNew = true;

        view.InitializeItemOptions(details, selectedIndex: 1);
        Host.Step(2);
        var (stray, tile) = (Square("Stray"), Square("Tile"));
        // This answers a request from the list that has since been replaced. The index exists in
        // the new list too, so the tile must be recognised as outdated and destroyed rather than
        // put in place 0.
        late.Answer(0, stray);
        m_Requests[1].Answer(12, tile);
        Host.Step();

        Assert.Equal([11, 12, 13, 14, 15], m_Requests.Select(request => request.Index));
        Assert.Equal(1, view.SelectedObjectIndex);
        Assert.False(stray.IsAlive());
        Assert.Equal(0.5f, tile.Transform.XY.X, 1e-3f);
    }

    /// <summary>
    /// The palette is repeated whole: 3 colours three times make 9 places, 5 twice make 10, and 8
    /// stay as they are. The reported index is the place modulo the number of colours, so place 7
    /// of 3 colours means 7 - 6 = 1.
    /// </summary>
    [Theory]
    [InlineData(3, 9, 7, 1)]
    [InlineData(5, 10, 9, 4)]
    [InlineData(8, 8, 7, 7)]
    public void A_short_palette_is_repeated_and_every_repeat_means_its_colour(int colors, int places, int place, int picked)
    {
        var view = View<ColoredItemStepView>();
        var hair = view.Object.Add<HairStepView>();
        hair.m_ColoredItemView = view;
        hair.Show(animated: false);
        hair.HairColorOptionDidChange += (_, index) => m_Heard.Add($"{index}");

        // A palette of one colour goes in first, so the count of samples below, which includes
        // inactive ones, also shows that the second call cleared it away.
        hair.InitializeHairColorOptions([Rgba.White], selectedIndex: 0);
        hair.InitializeHairColorOptions([.. Enumerable.Range(0, colors).Select(i => new Rgba(i / 10f, 0f, 0f, 1f))], selectedIndex: 0);
        hair.SelectHairColorOption(place, animated: true);
        // This index is one past the last place. It must be ignored, because a single event is
        // expected.
        hair.SelectHairColorOption(places, animated: true);
        Host.Step();

        Assert.Equal([$"{picked}"], m_Heard);
        Assert.Equal(places, view.Object.GetAllInChildren<ColorSample>(includeInactive: true).Count);
        Assert.Equal(picked / 10f, view.ColorWheel.SelectedSceneObject!.Get<ColorSample>()!.Color.R);
    }

    /// <summary>
    /// The second row alone gets a request handler, so the first row must cope without one. The tap
    /// at y 0 hits the second row, and the event names it as row 1. Hiding is expected to be
    /// reported twice, both times with the outer view as sender.
    /// </summary>
    [Fact]
    public void Rows_come_and_go_together_and_a_pick_names_its_row()
    {
        var root = new SceneObject("Accessories");
        root.SetActive(false);
        var rows = root.Add<MultiPlainItemStepView>();
        rows.m_PlainItemStepViews = [View<PlainItemStepView>(root.Transform, y: 2f), View<PlainItemStepView>(root.Transform)];
        rows.m_WaypointMover = Mover(root, 20f, 0f);
        var view = root.Add<AccessoriesStepView>();
        view.m_MultiPlainItemStepView = rows;
        view.DidHide += sender => m_Heard.Add($"gone {sender == view}");
        view.AccessoryOptionDidChange += (row, index) => m_Heard.Add($"row {row} option {index}");
        view.SetRequestAccessoryOption(1, (row, index, _) => m_Heard.Add($"tile {row} {index}"));

        view.Show(animated: false);
        view.GetInitializeAccessoryOptions(0)!(new CreatorOptionDetail[2], 0);
        view.GetInitializeAccessoryOptions(1)!(new CreatorOptionDetail[2], 0);
        Tap(new(1.6f, 0f));
        view.Hide(animated: true);
        Host.Step(60);

        Assert.Equal(["tile 1 0", "tile 1 1", "row 1 option 1", "gone True", "gone True"], m_Heard);
        Assert.False(root.ActiveSelf);
    }

    /// <summary>
    /// Tab 1 is the default. Tapping the open tab does nothing, the first opening of tab 0 says
    /// "show", and the return to tab 1 says "back" because it was already shown during this visit.
    /// Hiding ends the visit for both tabs, so the next Show starts with "show 1" again.
    /// </summary>
    [Fact]
    public void A_tab_is_shown_afresh_once_a_visit_and_only_switched_back_on_after_that()
    {
        var root = new SceneObject("Costume");
        root.SetActive(false);
        var pages = root.Add<MultiTabColoredItemStepView>();
        pages.m_ColoredItemStepViews = [View<ColoredItemStepView>(root.Transform), View<ColoredItemStepView>(root.Transform)];
        pages.m_TabSelector = Tabs(root.Transform, defaultTab: 1);
        var view = root.Add<CostumeStepView>();
        view.m_MultiTabColoredItemStepView = pages;
        view.CostumeTabWillShow += (_, tab) => m_Heard.Add($"show {tab}");
        view.CostumeTabWillHide += (_, tab) => m_Heard.Add($"hide {tab}");
        view.LoadedCostumeViewWasEnabled += (_, tab) => m_Heard.Add($"back {tab}");

        view.Show(animated: true);
        foreach (var x in new[] { 2f, 0f, 0f, 2f }) Tap(new(x, 4f));
        // A press held for 40 frames is no tap, so tab 1 must stay open.
        Host.Press(Pixel(0f, 4f)).Hold(40).Release();
        Host.Step();
        Assert.Equal([false, true], pages.ColoredItemStepViews.Select(page => page.Object.ActiveSelf));
        view.Hide(animated: true);
        view.Show(animated: true);

        Assert.Equal(["show 1", "show 0", "back 1", "hide 0", "hide 1", "show 1"], m_Heard);
    }

    /// <summary>
    /// The mover is sent on to waypoint 2 before it reaches 1, so 1 is never reported. MoveToNext
    /// counts from the target, not from the place reached, and wraps from 2 to 0. Waypoint 7 does
    /// not exist: it is reported as -1 and the mover stays where it is.
    /// </summary>
    [Fact]
    public void A_mover_reports_its_arrival_once_and_only_where_it_was_last_sent()
    {
        var mover = Mover(new("Body"), 0f, 10f, -5f);
        mover.DidReachWaypoint += (index, _) => m_Heard.Add($"{index}");

        mover.MoveTo(1, animated: true);
        Host.Step();
        Assert.Equal(0.6f, mover.Transform.XY.X, 1e-4f);
        mover.MoveToNext(animated: true);
        Host.Step(200);
        mover.MoveToNext(animated: false);
        mover.MoveTo(7, animated: true);

        Assert.Equal(["2", "0", "-1"], m_Heard);
        Assert.Equal(0f, mover.Transform.XY.X, 1e-4f);
    }

    /// <summary>
    /// Keeps the completion without calling it, which leaves the time and content of the answer to
    /// the test.
    /// </summary>
    private void Note(int index, OptionCompletion? completed) => m_Requests.Add((index, completed!));

    /// <summary>
    /// Builds two touchable tabs at x 0 and 2, both at y 4, where the taps are aimed. The order in
    /// which they are added gives their indices, 0 and 1.
    /// </summary>
    private TabSelector Tabs(Transform parent, int defaultTab)
    {
        var selector = new SceneObject("Tabs", parent).Add<TabSelector>();
        selector.DefaultTab = defaultTab;
        foreach (var x in new[] { 0f, 2f })
        {
            var tab = new SceneObject("Tab", selector.Transform) { Transform = { XY = new(x, 4f) } };
            Area(tab, 1f, 1f);
            tab.Add<Grabbable>();
            tab.Add<TouchAreaGrabber>();
            selector.m_ActiveTabs = [.. selector.m_ActiveTabs, new("Marker", tab.Transform)];
        }

        return selector;
    }
}
