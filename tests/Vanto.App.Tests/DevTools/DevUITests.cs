/*
 * Drives the developer overlay as a user would, with holds, clicks and drags on a screen of 1280
 * by 720 pixels, and reads the result from the drawn texts and the overlay's state. The
 * constructor makes the overlay, which starts hidden, and Open brings up a page by name. A
 * recurring question is who gets a press: Toy listens to the touch dispatcher and Pressed to a
 * canvas, and both must stay untouched while a part of the overlay lies under the pointer. Pointer
 * positions count y from the bottom.
 */
using System.IO;
using VantoDebug;
using VantoTouch;
using static VantoDebug.DevUI.DevUIState;

namespace Tests.DevTools;

public sealed class DevUITests : GameTest
{
    /// <summary>
    /// The upper left corner, where a long hold calls up the overlay.
    /// </summary>
    private static readonly Vector2 s_Corner = new(20f, 700f);

    private readonly DevUI m_Overlay;

    public DevUITests()
    {
        m_Overlay = DevUI.Instance;
        Host.Step(2);
    }

    [Fact]
    public void The_first_hold_takes_twenty_unbroken_seconds_and_later_ones_a_moment()
    {
        Assert.Equal(Hidden, StateAfterHold(19.9f));
        // The two holds add up to 20.9 seconds, yet the overlay stays hidden, because letting go
        // starts the count again.
        Assert.Equal(Hidden, StateAfterHold(1f));
        Assert.Equal(Button, StateAfterHold(20.1f));
        // Three seconds without a click make the button vanish.
        Host.Step(180);
        Assert.Equal(Hidden, m_Overlay.State);

        // The long hold has been passed once, so 0.8 seconds are now enough.
        Assert.Equal(Button, StateAfterHold(0.8f));
        Host.Click(":-)", "Minimize");
        Assert.Equal(Minimized, m_Overlay.State);
        Host.Click("Restore", "Close");
        Assert.Equal(Hidden, m_Overlay.State);

        DevUI.DevUIState StateAfterHold(float seconds)
        {
            // Seconds become frames at 60 a second: 19.9 gives 1194.
            Host.PressMouse(s_Corner).Hold((int)(seconds * 60f)).Release();
            Host.Step(2);
            return m_Overlay.State;
        }
    }

    /// <summary>
    /// Docked at the top, the window fills the upper half, so its edge lies at y = 360: a press at
    /// 370 is kept and one at 350 goes through. The button ends between x = 80 and x = 100.
    /// </summary>
    [Theory]
    [InlineData(Hidden, DevUI.WindowLocation.Top, 20f, 700f, true)]
    [InlineData(Button, DevUI.WindowLocation.Top, 80f, 640f, false)]
    [InlineData(Button, DevUI.WindowLocation.Top, 100f, 640f, true)]
    [InlineData(Visible, DevUI.WindowLocation.Top, 900f, 370f, false)]
    [InlineData(Visible, DevUI.WindowLocation.Top, 900f, 350f, true)]
    [InlineData(Visible, DevUI.WindowLocation.Right, 900f, 100f, false)]
    [InlineData(Minimized, DevUI.WindowLocation.Bottom, 600f, 710f, false)]
    [InlineData(Minimized, DevUI.WindowLocation.Bottom, 600f, 340f, true)]
    public void A_press_on_the_overlay_reaches_neither_toys_nor_canvases(
        DevUI.DevUIState state, DevUI.WindowLocation side, float x, float y, bool reaches)
    {
        // The image covers the whole screen and the toy asks for no position, so either would
        // notice a press anywhere that the overlay lets through.
        var (toy, canvas) = (new Toy(), TestCanvas.Overlay().Child<CanvasImage>(1280f, 720f).Object.Add<Pressed>());
        (m_Overlay.State, m_Overlay.WindowDockLocation) = (state, side);
        Host.Step();

        Host.Click(new Vector2(x, y));

        Assert.Equal((reaches, reaches), (toy.WasTouched, canvas.WasPressed));
    }

    [Fact]
    public void An_entry_that_hangs_out_of_the_window_is_chosen_and_keeps_the_press_from_the_toys()
    {
        var toy = new Toy();
        Open("Settings");

        // Index 1 is the second "None" on the page, the button of the second group.
        Host.Click(TestGui.PixelOf("None", 1));
        // The window ends at y = 360, so this entry is drawn below it, where a press would reach
        // the toy if the open list did not keep it.
        Assert.True(TestGui.PixelOf("Messages").Y < 360f);
        Host.Click("Messages");

        Assert.Equal(DevUI.ConsoleMessageLevel.Messages, m_Overlay.ConsoleMessageGroups[1].m_ToastLevel);
        // The other entries are gone, so the choice has closed the list.
        Assert.DoesNotContain("Warnings", TestGui.Texts);
        Assert.False(toy.WasTouched);
    }

    [Fact]
    public void Popups_open_one_after_the_other_at_any_side_and_scale_and_close_on_a_click_elsewhere()
    {
        var lone = Popup.Create<DayOfWeek>(new(0f, 0f, 100f, 24f), "");
        // The popup is drawn twice: its button within the page's layout, and its open list from
        // the second callback, outside the container.
        DevUI.AddPage("Days", m_Overlay, page => lone.DrawInLayout(page.LastRect), page => lone.DrawOutsideContainer(page.LastRect),
            availableInRelease: true);
        Open("Settings");

        // The clicks come in pairs, each opening a popup and choosing from it: side, scale, page,
        // then day. The last "Friday" is the button again and leaves the list open. Sunday is 0,
        // hence index 5.
        Host.Click("Top", "Right", "Default", "1.5x", "Settings", "Days", "Sunday", "Friday", "Friday");
        Assert.Equal((DevUI.WindowLocation.Right, 1.5f, 5, true),
            (m_Overlay.WindowDockLocation, m_Overlay.Scale, lone.SelectedIndex, lone.IsOpen));

        // This point lies to the left of the window, which is now docked on the right.
        Host.Click(new Vector2(100f, 100f));
        Assert.False(lone.IsOpen);
    }

    [Fact]
    public void A_list_without_room_below_opens_upwards_and_is_heard_before_the_controls_under_it()
    {
        Open("Settings");
        Host.Click("Default", "1.5x", "Top", "Bottom");

        Host.Click(TestGui.PixelOf("None", 1));
        // With the window at the bottom a list going down would leave the screen, so each entry
        // must lie between 0 and 720.
        Assert.All(Enum.GetNames<DevUI.ConsoleMessageLevel>(), entry => Assert.InRange(TestGui.PixelOf(entry).Y, 0f, 720f));
        Host.Click("Messages");

        // The open list covers the controls above its button. The first group keeping None shows
        // that the click went to the list and not to what lies beneath.
        Assert.Equal([DevUI.ConsoleMessageLevel.None, DevUI.ConsoleMessageLevel.Messages],
            m_Overlay.ConsoleMessageGroups.Select(group => group.m_ToastLevel));
        Assert.DoesNotContain("Warnings", TestGui.Texts);
    }

    [Fact]
    public void A_graph_grows_with_the_overlay_and_keeps_presses_from_the_toys()
    {
        var (toy, graph) = (new Toy(), Graph.Create("Speed", () => 1f));
        Open("Settings");
        // Closing the overlay leaves the graph alone to keep the press at (600, 560), which lies
        // inside the expected rectangle from y = 536 to 684.
        Host.Click("Default", "2.0x", "Close");

        Host.Click(new Vector2(600f, 560f));

        Assert.Equal((new Rect(16f, 536f, 1248f, 148f), false), (graph.GraphRect, toy.WasTouched));
    }

    [Fact]
    public void A_narrow_window_can_still_be_closed()
    {
        Open("Settings");

        // A window docked at the side and doubled in scale has the least room for its buttons, and
        // "Close" must still be within reach.
        Host.Click("Top", "Left", "Default", "2.0x", "Close");

        Assert.Equal(Hidden, m_Overlay.State);
    }

    [Fact]
    public void A_popup_announces_real_changes_only_and_moves_its_selection_into_a_shorter_list()
    {
        var (popup, changes) = (Popup.Create(default, "", ["a", "b", "c"]), new List<(int, int)>());
        popup.OnSelectionDidChange += (from, to) => changes.Add((from, to));

        popup.SelectedIndex = 2;
        popup.SelectedIndex = 2;
        popup.ListContent = ["x", "y"];

        // Setting 2 a second time announces nothing. The list of two has no index 2, so the
        // selection moves to its last entry, 1.
        Assert.Equal([(0, 2), (2, 1)], changes);
        Assert.Equal("y", popup.ButtonContent);
        // An int has no names to list, so the generic form refuses any type that is not an enum.
        Assert.Throws<ArgumentException>(() => Popup.Create<int>(default, ""));
    }

    [Fact]
    public void Pages_and_clients_come_only_when_released_and_go_with_their_owners()
    {
        var owner = new SceneObject("Owner");
        Assert.Null(DevUI.AddPage("Mine", owner, _ => { }));
        // This page is allowed in a release, so it is the name, already taken, that gets it
        // refused.
        Assert.Null(DevUI.AddPage("Console", owner, _ => { }, availableInRelease: true));
        DevUI.AddPage("Mine", owner, _ => { }, availableInRelease: true);
        DevUI.AddDebugGuiClient("Floating", owner, () => { }, availableInRelease: true);
        Open("Mine");

        // Destroying takes effect while the host steps, and the overlay then drops what belonged
        // to the owner.
        owner.Destroy();
        Host.Step(2);

        Assert.Equal(["DevUI: Added Page: Mine", "DevUI: Added Client: Floating"], TakeInfos());
        Assert.Equal(["DevUI: Removed Client: Floating", "DevUI: Removed Page: Mine"], TakeWarnings());
        // "Mine" was the open page at index 3; without it the selection falls back to 2, the last
        // page left.
        Assert.Equal((3, 2), (m_Overlay.Pages.Count, m_Overlay.CurrentPageIndex));
    }

    [Fact]
    public void The_console_follows_its_newest_line_until_it_is_dragged_and_a_toast_brings_it_back()
    {
        for (var i = 0; i < 200; i++) Log.Info($"line {i}");
        Open("Console");
        Assert.Contains("line 199", TestGui.Texts);

        // Dragging the list 100 pixels down scrolls back to older lines, which stops it from
        // following new ones.
        Host.PressMouse(new(600f, 550f)).Hold(1).DragTo(new(600f, 450f), 2).Release();
        Log.Info("line 200");
        Host.Step(3);
        Assert.DoesNotContain("line 200", TestGui.Texts);

        m_Overlay.ShowPage("Settings");
        // With another page chosen and the overlay hidden, the click on the toast has to bring
        // back both the window and the Console page.
        m_Overlay.Hide();
        m_Overlay.AddToConsole(LogType.Warning, "Look\nhere", null, forceToast: true);
        m_Overlay.AddToConsole(LogType.Warning, new('w', 300), null, forceToast: true);
        Host.Step();
        // The newest toast is drawn last. Its 300 letters are cut to what fits, with dots added;
        // the other toast is cut at its line break.
        Assert.Matches(@"^w{20,100}\.\.\.$", TestGui.Texts[^1]);
        Host.Click("Look...");
        Host.Step();
        Assert.Contains("line 200", TestGui.Texts);
    }

    [Fact]
    public void A_toast_keeps_a_click_from_the_toys_but_not_from_the_window_over_it()
    {
        var toy = new Toy();
        m_Overlay.AddToConsole(LogType.Log, "Look", null, forceToast: true);
        m_Overlay.IsFullScreen = true;
        Open("External");

        // The first click falls where the toast lies, but the full-screen window is above it, so
        // the page stays at 1 and does not jump to the console at 2.
        Host.Click("Look", "Close");
        Assert.Equal(1, m_Overlay.CurrentPageIndex);

        Host.Click("Look");
        Assert.Equal((Visible, 2, false), (m_Overlay.State, m_Overlay.CurrentPageIndex, toy.WasTouched));
    }

    [Fact]
    public void The_console_is_appended_to_its_file_and_a_failed_write_is_logged()
    {
        var path = Path.Combine(AppFolders.Data, "exportedConsole.txt");
        Log.Info("Grüße");
        Open("Console");

        Host.Click("Write to file", "Write to file");
        // The first write logs a line of its own, so the second one appends the greeting and that
        // line. Decoding the raw bytes would also reveal a byte order mark.
        Assert.Equal($"Grüße\nGrüße\nWrote console log to file {path}\n", System.Text.Encoding.UTF8.GetString(File.ReadAllBytes(path)));

        File.Delete(path);
        // A directory in the file's place makes the next write fail.
        Directory.CreateDirectory(path);
        Host.Click("Write to file", "Clear");
        Assert.StartsWith("Could not write the console log", Assert.Single(TakeErrors()));
        Assert.Empty(m_Overlay.ConsoleMessages);
    }

    [Fact]
    public void The_debug_camera_follows_what_a_line_or_a_row_is_about_from_the_free_corner()
    {
        var (ball, cup) = (new SceneObject("Ball"), new SceneObject("Cup"));
        Log.Info("It rolls", ball);
        DevUI.AddGroupPage("Toys", [cup], DevUI.DefaultDrawGroupPage, availableInRelease: true);
        Open("Console");

        Host.Click("It rolls");
        // The ball moves after the click, so the camera must keep following and not just jump
        // once.
        ball.Transform.Position = new(8f, 2f, 1f);
        m_Overlay.WindowDockLocation = DevUI.WindowLocation.Bottom;
        Host.Step(120);
        var camera = m_Overlay.Object.GetInChildren<Camera>()!;
        // The camera settles five units before its target on the z axis: 1 - 5 = -4.
        Assert.InRange(Vector3.Distance(new(8f, 2f, -4f), camera.Transform.Position), 0f, 0.01f);
        // The window is at the bottom, so the picture takes the upper right corner.
        Assert.Equal((true, new Rect(0.75f, 0.75f, 0.25f, 0.25f)), (camera.Enabled, camera.Viewport));

        Open("Toys");
        // A click at the left edge of the row switches the object off; one on its name makes it
        // the camera's target, and a second one lets go of it.
        Host.Click(TestGui.PixelOf("Cup") with { X = 20f });
        Host.Click("Cup");
        Assert.Equal((false, cup.Transform), (cup.ActiveSelf, m_Overlay.DebugCameraTarget));
        Host.Click("Cup");
        Assert.False(camera.Enabled);
    }

    [Fact]
    public void The_statistics_stay_on_screen_and_take_touches_while_the_overlay_is_hidden()
    {
        var (toy, rate) = (new Toy(), m_Overlay.Object.Get<FrameRateStatsWindow>()!);
        Open("External");
        // "Close" hides the overlay, and the clicks after it go to the statistics windows, which
        // must still take them. Three allocations give the 3 MB below.
        Host.Click("Frame Rate Stats", "Memory Stats", "Close", "Allocate", "Allocate", "Allocate", "Start");
        Host.Step(95);
        Assert.Contains("FPS Stats: WarmingUp", TestGui.Texts);
        Host.Step(10);
        Assert.Superset(new HashSet<string> { "3 MB", "Target:60.0", "Avg:60.0", "Min:60.0" }, TestGui.Texts.ToHashSet());

        Host.PressMouse(TestGui.PixelOf("Avg:60.0")).Hold(1).DragTo(new(1275f, 715f), 3).Release();
        Host.Step(2);
        // The drag goes into the upper right corner, and the window stops at the screen's edge:
        // 1280 - 300 = 980.
        Assert.Equal(new(980f, 0f, 300f, 100f), rate.WindowRect);

        Host.Click(new Vector2(1270f, 710f));
        Host.Step();
        Assert.Equal((FrameRateStatsWindow.SamplingState.Done, false), (rate.State, toy.WasTouched));
    }

    [Theory]
    [InlineData(true, "dev/Console", true)]
    [InlineData(false, "dev/Console", false)]
    [InlineData(true, "dev/sign-in", false)]
    public void A_link_opens_a_page_or_calls_an_opener_for_developers_only(bool isDeveloper, string place, bool opens)
    {
        var calls = 0;
        DeveloperLinks.Openers["sign-in"] = () => calls++;
        (AppFacts.IsForDeveloper, AppFacts.LaunchAddress) = (isDeveloper, $"nestwick://open?navigateto={place}");

        // The facts are set before this call, so that the links find both the address and the
        // developer flag.
        DeveloperLinks.Install();
        Host.Step(5);

        // "Write to file" is a button of the Console page and so proves that it opened. The
        // opener's link calls its action and opens no page.
        Assert.Equal((opens, place == "dev/sign-in" ? 1 : 0), (TestGui.Texts.Contains("Write to file"), calls));
    }

    [Fact]
    public void Hidden_it_allocates_nothing_even_while_its_corner_is_held()
    {
        // The press and the first frames happen before measuring, so that one-time allocations are
        // not counted. The 300 frames measured are five seconds, too short for the hold to show
        // the button.
        var finger = Host.Press(s_Corner).DragTo(s_Corner + Vector2.One, 5);

        Assert.Equal(0, AllocatedBy(() => finger.DragTo(s_Corner, 300)));
    }

    private void Open(string page)
    {
        Assert.True(m_Overlay.ShowPage(page));
        Host.Step(2);
    }

    /// <summary>As eager for touches as an open view is.</summary>
    private sealed class Toy : ISingleTouchObserver
    {
        public Toy() => TouchDispatcher.Instance!.Add(this, VantoStore.ViewTouchShield.Priority);

        public bool WasTouched { get; private set; }

        /// <summary>
        /// The assignment's value is the answer too, so the toy claims any touch offered to it.
        /// </summary>
        public bool OnTouchBegan(Touch touch) => WasTouched = true;

        public void OnTouchMoved(Touch touch) { }

        public void OnTouchEnded(Touch touch) { }

        public void OnTouchCancelled(Touch touch) { }
    }

    private sealed class Pressed : Component, IPressHandler
    {
        public bool WasPressed { get; private set; }

        public void OnPointerDown(PointerEvent pointer) => WasPressed = true;

        public void OnPointerUp(PointerEvent pointer, bool isClick) { }
    }
}
