/*
 * Sends pointer input through the test host to a canvas and counts what arrives at its controls.
 * The constructor builds an overlay canvas with a group, a button in it and an image in the
 * button, and each click raises m_Clicks. Input takes effect as the host steps through frames, so
 * tests step before they compare. Two small components help: Blanket competes with the canvas for
 * hits, and DragLog records drags on the group above the button.
 */
namespace Engine.Tests;

public sealed class CanvasEventsTests : GameTest
{
    /// <summary>
    /// The first point lies on the button; the second is 160 to the right, beyond its edge.
    /// </summary>
    private static readonly Vector2 s_On = new(640f, 360f), s_Off = new(800f, 360f);

    private readonly CanvasGroup m_Group = TestCanvas.Overlay().Child<CanvasGroup>();
    private readonly CanvasButton m_Button;
    private int m_Clicks;

    public CanvasEventsTests()
    {
        m_Button = m_Group.Child<CanvasButton>();
        m_Button.Child<CanvasImage>();
        m_Button.Clicked.Add(() => m_Clicks++);
    }

    [Theory]
    [InlineData("nothing", 1)]
    [InlineData("slides off", 0)]
    [InlineData("slides off and back", 1)]
    [InlineData("is cancelled", 0)]
    [InlineData("a second finger taps", 1)]
    [InlineData("the group locks", 0)]
    [InlineData("the button locks", 0)]
    [InlineData("events pause for a frame", 0)]
    [InlineData("a veil appears", 0)]
    [InlineData("the button is destroyed", 0)]
    public void A_press_clicks_once_if_it_ends_on_the_button_that_it_began_on(string meanwhile, int clicks)
    {
        // Held for one frame, so that the button is already pressed when the interruption comes.
        var finger = Host.Press(s_On).Hold(1);

        switch (meanwhile)
        {
            case "slides off": finger.DragTo(s_Off, 2); break;
            case "slides off and back": finger.DragTo(s_Off, 2).DragTo(s_On, 2); break;
            case "is cancelled": finger.Cancel(); break;
            // The second finger gets no click of its own while the first holds the button, so the
            // total stays one.
            case "a second finger taps": Host.Tap(s_On); break;
            case "the group locks": m_Group.IsInteractable = false; break;
            case "the button locks": m_Button.IsInteractable = false; break;
            // Events are back before the finger lifts. The press must be given up during the
            // pause, or the release would still click.
            case "events pause for a frame": CanvasEvents.IsSuspended = true; break;
            // A later child of the group lies over the button, and takes the hit even though its
            // colour is clear.
            case "a veil appears": m_Group.Child<CanvasImage>().Color = Rgba.Clear; break;
            case "the button is destroyed": m_Button.Object.Destroy(); break;
        }

        Host.Step();
        CanvasEvents.IsSuspended = false;
        finger.Release();
        Host.Step(2);

        Assert.Equal(clicks, m_Clicks);
        Assert.False(m_Button.IsPressed);
    }

    [Theory]
    [InlineData(1, 0)]
    [InlineData(-1, 1)]
    public void The_hit_of_the_higher_priority_wins(int otherPriority, int clicks)
    {
        // Answers for the whole screen, so only the priority decides. The canvas lies between -1
        // and 1: it loses to the one and wins against the other.
        new SceneObject("Blanket").Add<Blanket>().Rank = otherPriority;

        Host.Tap(s_On);

        Assert.Equal(clicks, m_Clicks);
    }

    [Theory]
    [InlineData(1, 0)]
    [InlineData(-1, 1)]
    public void Of_two_canvases_the_one_drawn_last_is_hit(int otherOrder, int clicks)
    {
        var other = TestCanvas.Overlay();
        // The first canvas keeps its default order, so 1 puts the new image above the button and
        // -1 below it.
        other.SortingOrder = otherOrder;
        other.Child<CanvasImage>();

        Host.Tap(s_On);

        Assert.Equal(clicks, m_Clicks);
    }

    [Theory]
    [InlineData(4f, "", 1)]
    [InlineData(30f, "began 15 15 ended", 0)]
    public void A_drag_goes_to_the_handler_above_and_takes_the_press_from_the_button(float distance, string heard, int clicks)
    {
        // Added to the group, not to the button: the drag has to find its handler further up the
        // tree. A way of 4 is still a click; 30 is covered in two steps of 15, and both are
        // reported, so the start of the drag loses no distance.
        var list = m_Group.Object.Add<DragLog>();

        Host.PressMouse(s_On).Hold(1).DragTo(s_On + new Vector2(distance, 0f), 2).Release();
        Host.Step();

        Assert.Equal((heard, clicks), (string.Join(' ', list.Heard), m_Clicks));
    }

    [Fact]
    public void A_toggle_reports_changes_by_finger_and_by_code_and_shows_its_mark()
    {
        var toggle = m_Group.Child<CanvasImage>().Object.Add<CanvasToggle>();
        toggle.Mark = toggle.Child<CanvasImage>();
        var heard = new List<(bool, bool)>();
        // Notes the mark together with the value, which shows that the mark has already changed
        // when the listeners are called.
        toggle.Changed.Add(isChecked => heard.Add((isChecked, toggle.Mark.Enabled)));

        Host.Tap(s_On);
        // The tap has already checked it, so this changes nothing and must not be reported.
        toggle.IsChecked = true;
        toggle.IsChecked = false;

        Assert.Equal([(true, true), (false, false)], heard);
    }

    private sealed class Blanket : HitTester
    {
        public int Rank { get; set; }

        public override int Priority => Rank;

        public override SceneObject HitAt(Pointer pointer) => Object;
    }

    private sealed class DragLog : Component, IDragHandler
    {
        public List<string> Heard { get; } = [];

        public void OnDragBegan(PointerEvent pointer) => Heard.Add("began");

        public void OnDragged(PointerEvent pointer) => Heard.Add($"{pointer.Delta.X}");

        public void OnDragEnded(PointerEvent pointer) => Heard.Add("ended");
    }
}
