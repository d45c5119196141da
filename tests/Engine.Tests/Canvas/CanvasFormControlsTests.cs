/*
 * Drives input fields, a scroll view and a drop-down list with simulated keys, fingers and mouse.
 * Each test builds its controls on one overlay canvas around the middle of the screen, steps the
 * host and compares positions and texts. The list m_Ended collects whatever the controls report:
 * the text of each finished edit, a click in the scroll view or the index of a choice. Keys typed
 * before one Host.Step belong to the same frame, and their order counts.
 */
namespace Engine.Tests;

public sealed class CanvasFormControlsTests : GameTest
{
    private static readonly Vector2 s_Middle = new(640f, 360f);

    private readonly Canvas m_Canvas;
    private readonly List<string> m_Ended = [];

    public CanvasFormControlsTests() => m_Canvas = TestCanvas.Overlay();

    [Fact]
    public void Keys_of_one_frame_arrive_in_order_and_follow_Tab_past_fields_that_are_off()
    {
        // The fields are 50 high and 60 apart, so they do not overlap and the tap in the middle
        // hits only the first.
        var (first, off, last) = (Field(0f), Field(-60f), Field(-120f));
        off.IsInteractable = false;
        // No field is being edited yet, so these letters go nowhere and must not turn up later.
        Host.Type("lost");
        Host.Step();
        Host.Tap(s_Middle);

        // All of this happens in one frame. "ac", a step left and "b" give "abc"; Tab skips the
        // field that is off, and Shift+Tab comes back with the caret at the end, so "d" gives
        // "abcd".
        Host.Type("ac");
        Host.Type(EditKey.Left);
        Host.Type("b");
        Host.Type(EditKey.Tab);
        Host.Type("<b>x");
        Host.Type(EditKey.Tab, shift: true);
        Host.Type("d");
        Host.Step();

        Assert.Equal(("abcd", "", "<b>x"), (first.Text, off.Text, last.Text));
        // The first field is being edited again, so "abcd" has not been reported as ended.
        Assert.Equal(["abc", "<b>x"], m_Ended);
        // Otherwise the typed "<b>" could be taken as formatting instead of being shown.
        Assert.False(last.TextElement!.IsRich);
    }

    [Fact]
    public void Return_does_not_end_an_edit_and_Escape_does_and_goes_no_further()
    {
        var field = Field(0f);
        Host.Step();
        // With no edit going on, Tab enters the field.
        Host.Press(KeyboardKey.Tab);
        Host.Step();

        Host.Press(KeyboardKey.Return);
        Host.Step();
        // The field leaves Return to the game, which sees the key while the edit goes on.
        Assert.True(field.IsEditing && Input.WentDown(KeyboardKey.Return));

        Host.Press(KeyboardKey.Escape);
        Host.Step();
        // Escape is used up by the field, so the game does not see it in this frame. The next one,
        // with no edit to end, gets through.
        Assert.False(field.IsEditing || Input.WentDown(KeyboardKey.Escape));

        Host.Press(KeyboardKey.Escape);
        Host.Step();
        Assert.True(Input.WentDown(KeyboardKey.Escape));
        Assert.Equal([""], m_Ended);
    }

    [Theory]
    [InlineData("press")]
    [InlineData("hide")]
    [InlineData("destroy")]
    [InlineData("other owner")]
    public void An_edit_ends_once_and_gives_the_keyboard_back(string how)
    {
        var field = Field(0f);
        field.Activate();

        if (how == "press") Host.Tap(new(5f, 5f));
        else if (how == "hide") field.Object.SetActive(false);
        else if (how == "destroy") field.Object.Destroy();
        else Typing.Begin(this);
        Host.Step(2);

        Assert.Single(m_Ended);
        Assert.NotSame(field, Typing.Owner);
    }

    [Fact]
    public void The_mouse_places_the_caret_and_selects_in_a_text_that_has_scrolled()
    {
        var field = Field(0f);
        field.Activate();
        // 60 letters and a space take the places 0 to 60, the emoji counts as two, 61 and 62, and
        // after another space "last" stands at 64 to 67. The text ends at 68.
        Host.Type($"{new string('m', 60)} 😀 last");
        Host.Step(2);
        var element = field.TextElement!;
        // The field is 400 wide and measured from its middle, so its right edge is at 200. The
        // caret at the end is just inside, which shows that the long text has scrolled.
        Assert.InRange(element.CaretAt(field.Text.Length).X, 190f, 200f);

        // Caret places are relative to the middle of the text, so the screen position of the field
        // is added. The drag runs from before the emoji to the middle of "last".
        var (before, after) = (s_Middle + element.CaretAt(61).Center, s_Middle + element.CaretAt(66).Center);
        Host.PressMouse(before).Hold(1).DragTo(after, 3).Release();
        Host.Step(40);
        Assert.Equal((61, 66), field.Selection);

        Host.Tap(after);
        Host.Tap(after);
        // Two taps at the same place select the whole word around it.
        Assert.Equal((64, 68), field.Selection);
    }

    [Fact]
    public void Up_Home_and_End_go_by_the_lines_as_they_are_wrapped()
    {
        var field = Field(0f, height: 200f);
        field.IsMultiline = true;
        field.Activate();
        Host.Type(string.Join(' ', Enumerable.Repeat("word", 10)));
        Host.Press(KeyboardKey.Return);
        Host.Step();
        var lines = field.TextElement!.Lines.ToArray();
        // Return adds a line break in a field with several lines, so the last line is empty and
        // begins at the end of the text.
        Assert.Equal(field.Text.Length, lines[^1].Start);

        // The four keys build on each other: the caret starts on the empty last line and goes up
        // twice, to the end of that line and back to its start. The end is one before the next
        // line's start, not the end of the whole text.
        Assert.Equal(lines[^2].Start, CaretAfter(EditKey.Up));
        Assert.Equal(lines[^3].Start, CaretAfter(EditKey.Up));
        Assert.Equal(lines[^2].Start - 1, CaretAfter(EditKey.End));
        Assert.Equal(lines[^3].Start, CaretAfter(EditKey.Home));

        int CaretAfter(EditKey key)
        {
            Host.Type(key);
            Host.Step();
            return field.CaretPosition;
        }
    }

    [Fact]
    public void A_composition_shows_but_is_no_text_and_a_password_shows_no_letter()
    {
        var field = Field(0f);
        field.Text = "ab";
        field.Activate();
        field.CaretPosition = 1;

        Typing.Composition = "に";
        Host.Step();
        // The composition appears at the caret, between the two letters, while Text stays as it
        // was.
        Assert.Equal(("ab", "aにb" + CanvasText.LineKeeper), (field.Text, field.TextElement!.Text));

        field.Expects = TypingKind.Password;
        // One star for each of the two letters; the composition adds none. The change shows
        // without another frame.
        Assert.Equal("**" + CanvasText.LineKeeper, field.TextElement.Text);
    }

    [Fact]
    public void A_field_that_is_being_edited_allocates_nothing_while_nothing_is_typed()
    {
        Field(0f).Activate();
        // Lets the field settle first, so that only the idle frames are measured.
        Host.Step(5);

        Assert.Equal(0, AllocatedBy(() => Host.Step(90)));
    }

    [Fact]
    public void A_scroll_view_follows_drag_and_wheel_glides_on_and_stops_at_its_edges()
    {
        var view = m_Canvas.Child<CanvasScrollView>(200f, 200f);
        var button = view.Child<CanvasButton>(200f, 1200f);
        button.Object.Add<CanvasImage>();
        button.Clicked.Add(() => m_Ended.Add("click"));
        view.Content = button.Area;
        view.NormalizedPosition = Vector2.UnitY;
        // The content is 1000 higher than the view, so its middle moves between -500 at the top
        // and 500 at the bottom.
        Assert.Equal(new(0f, -500f), button.Area.AnchoredPosition);

        // The content is exactly as wide as the view, so the 30 to the side do nothing and only
        // the 100 upwards count: -500 becomes -400.
        var finger = Host.Press(s_Middle).Hold(1).DragTo(s_Middle + new Vector2(30f, 100f), 5);
        Assert.Equal(new(0f, -400f), button.Area.AnchoredPosition);
        finger.Release();
        Host.Step(200);
        // It has glided at least another 100 after the release and then come to rest.
        Assert.InRange(button.Area.AnchoredPosition.Y, -300f, 200f);
        Assert.Equal(default, view.Velocity);

        Host.TurnWheel(s_Middle, new(0f, -50f));
        Host.Step();
        Assert.Equal(0f, view.NormalizedPosition.Y, 1e-4f);

        button.Area.Size = new(200f, 50f);
        Host.Step();
        // Content smaller than the view sits at its top: (200 - 50) / 2 = 75.
        Assert.Equal(75f, button.Area.AnchoredPosition.Y, 1e-2f);
        // The finger went down on the button, but the drag took the press away, so there was no
        // click.
        Assert.Empty(m_Ended);
    }

    [Fact]
    public void A_drop_down_lists_its_options_over_later_siblings_and_closes_on_a_choice_or_beside_it()
    {
        var drop = m_Canvas.Child<CanvasDropDown>(200f, 40f);
        drop.Object.Add<CanvasImage>();
        drop.Caption = drop.Child<CanvasText>(200f, 40f);
        var list = drop.Child<StackLayout>(200f, 80f, new(0f, -60f));
        (list.Direction, list.Widths, list.Heights) = (LayoutAxis.Vertical, ChildSizing.Own, ChildSizing.Own);
        // One button with a text serves as the pattern for each option.
        list.Child<CanvasButton>(200f, 40f).Child<CanvasText>(200f, 40f);
        list.Object.SetActive(false);
        (drop.ListTemplate, drop.Options) = (list.Object, ["red", "green"]);
        drop.Changed.Add(index => m_Ended.Add($"{index}"));
        // Comes later than the drop-down and covers the same place as its list, so it would take
        // the taps if the open list were not above it.
        m_Canvas.Child<CanvasImage>(200f, 80f, new(0f, -60f));
        Host.Step();

        Host.Tap(s_Middle);
        Assert.True(drop.IsOpen);
        Host.Tap(new(5f, 5f));
        Assert.False(drop.IsOpen);
        Host.Tap(s_Middle);
        // The list begins 20 below the middle and each option is 40 high, so "red" is centred at
        // 40 and "green" at 80 below.
        Host.Tap(s_Middle - new Vector2(0f, 80f));

        Assert.Equal((false, "green"), (drop.IsOpen, drop.Caption.Text));
        // Closing with the tap beside the list has reported nothing; only the choice has.
        Assert.Equal(["1"], m_Ended);
    }

    private CanvasInputField Field(float y, float height = 50f)
    {
        var field = m_Canvas.Child<CanvasInputField>(400f, height, new(0f, y));
        var text = field.Child<CanvasText>(400f, height);
        text.Alignment = CanvasAlignment.UpperLeft;
        field.TextElement = text;
        // Each finished edit adds its text to the shared list, so the entries show how often edits
        // ended and in which order.
        field.EditEnded.Add(m_Ended.Add);
        return field;
    }
}
