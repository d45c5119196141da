/*
 * Drives the immediate-mode GUI with simulated mouse, wheel and keys and checks layout, taps,
 * scrolling, focus and recovery. Draw hangs a lambda on a Drawer component, whose OnGui runs it,
 * and steps once so that the controls exist before input arrives. The lambdas keep their state in
 * captured locals, which the test reads afterwards. Positions go through At, which counts from the
 * top.
 */
namespace Engine.Tests;

public sealed class GuiTests : GameTest
{
    private static readonly GuiStyle s_Bare = new();
    private static readonly Rect s_Square = new(0f, 0f, 200f, 200f);

    [Fact]
    public void A_row_gives_fixed_sizes_first_and_the_rest_to_flexible_space_and_a_column_makes_room_for_wrapped_text()
    {
        var rects = new Rect[4];
        Draw(() =>
        {
            using var area = GuiLayout.Area(new(500f, 100f, 400f, 300f), s_Bare with { Padding = new(10f) });
            using (GuiLayout.Row())
            {
                rects[0] = GuiLayout.Reserve("", s_Bare, new(100f, 30f));
                GuiLayout.Space(20f);
                GuiLayout.FlexibleSpace();
                rects[1] = GuiLayout.Reserve("", s_Bare with { Margin = new(5f) }, new(50f, 20f));
            }

            rects[2] = GuiLayout.Reserve(string.Concat(Enumerable.Repeat("many words ", 20)), s_Bare with { Wraps = true });
            rects[3] = GuiLayout.Reserve("one", s_Bare);
        });

        // Rectangles are relative to the area, not the screen. Padding leaves 380 of the 400
        // units, so the right item starts at 10 + 380 - 5 - 50 = 335, its margin included.
        Assert.Equal([new(10f, 10f, 100f, 30f), new(335f, 15f, 50f, 20f)], rects[..2]);
        Assert.Equal((40f, 380f, rects[2].YMax), (rects[2].Y, rects[2].Width, rects[3].Y));
        Assert.InRange(rects[2].Height / rects[3].Height, 2.5f, 6f);
    }

    [Theory]
    [InlineData(50f, true, false, "first")]
    [InlineData(250f, true, false, "")]
    [InlineData(50f, false, false, "second")]
    [InlineData(50f, true, true, "")]
    public void Only_the_first_enabled_button_is_tapped_and_only_by_a_release_on_it(
        float endX, bool isEnabled, bool isCancelled, string heard)
    {
        var taps = "";
        Draw(() =>
        {
            (Gui.Scale, Gui.Enabled) = (2f, isEnabled);
            if (Gui.Button(new(0f, 0f, 100f, 100f), "")) taps += "first";
            Gui.Enabled = true;
            if (Gui.Button(s_Square, "")) taps += "second";
        });

        // At scale 2 the press is at (75, 75), inside both buttons, and the first one drawn takes
        // it. Released at x = 125 it is off the first but still on the second, which must stay
        // silent because the press was not its own.
        var mouse = Host.PressMouse(At(150f, 150f)).Hold(1).DragTo(At(endX, 150f), 1);
        if (isCancelled) mouse.Cancel();
        else mouse.Release();
        Host.Step(2);

        Assert.Equal(heard, taps);
    }

    [Fact]
    public void A_drag_or_the_wheel_scrolls_the_inner_view_and_taps_nothing_and_only_rows_in_view_are_painted()
    {
        var (outer, inner, tapped) = (Vector2.Zero, Vector2.Zero, new List<int>());
        Draw(() =>
        {
            using var area = GuiLayout.Area(s_Square);
            using var page = GuiLayout.ScrollView(ref outer);
            using (GuiLayout.ScrollView(ref inner, new(Height: 100f)))
            {
                for (var i = 0; i < 100; i++)
                {
                    if (GuiLayout.Button($"{i}", s_Bare, new(Height: 20f))) tapped.Add(i);
                }
            }

            GuiLayout.Space(500f);
        });

        Host.PressMouse(At(50f, 90f)).Hold(1).DragTo(At(50f, 30f), 4).Release();
        Host.TurnWheel(At(50f, 30f), new(0f, -1f));
        Host.Step(2);
        // The drag moves the rows by 90 - 30 = 60 and the wheel by another 60. 120 / 20 makes row
        // 6 the first in view, and a height of 100 shows five. The outer page must not move.
        Assert.Equal((0f, 120f), (outer.Y, inner.Y));
        Assert.Equal(["6", "7", "8", "9", "10"], TestGui.Texts);

        // Below the inner view, where row 13 would lie if rows were not clipped.
        Host.Click(At(50f, 150f));
        Host.Click("7");
        Assert.Equal([7], tapped);

        // A click at the lower end of the inner bar jumps to the end of the range: 100 rows of 20
        // less the 100 in view.
        Host.Click(At(182f, 99f));
        Assert.Equal(1900f, inner.Y);
    }

    [Fact]
    public void A_window_lies_over_later_controls_keeps_presses_from_them_and_follows_a_drag()
    {
        var (rect, isTapped) = (new Rect(0f, 0f, 100f, 100f), false);
        Draw(() =>
        {
            // The caller owns the rectangle: a drag lasts only because the returned value is
            // stored for the next pass.
            rect = Gui.Window(1, rect, _ => Gui.DragWindow(), "", new() { Background = new(1f, 0f, 0f) });
            isTapped |= Gui.Button(s_Square, "", new() { Background = new(0f, 0f, 1f) });
        });

        Host.PressMouse(At(10f, 10f)).Hold(1).DragTo(At(60f, 40f), 3).Release();
        Host.Step(2);

        var picture = Host.TakePicture();
        Assert.Equal((new Rect(50f, 30f, 100f, 100f), false), (rect, isTapped));
        // Both points are on one row: x = 100 is inside the moved window, while x = 20 is left of
        // it and still on the button.
        Assert.Equal([new(255, 0, 0), new Rgba32(0, 0, 255)], [picture[100, 640], picture[20, 640]]);
    }

    [Fact]
    public void A_text_field_has_the_keyboard_from_a_click_on_it_until_a_click_elsewhere_or_until_it_is_gone()
    {
        var (text, isShown) = ("2030", true);
        Draw(() => text = isShown ? Gui.TextField(new(0f, 0f, 200f, 30f), text) : text);

        // A click past the text puts the caret at its end, one near the left edge at its start.
        // The third click misses the field, so its letters must go nowhere.
        ClickAndType(At(190f, 15f), "-06");
        ClickAndType(At(2f, 15f), ">");
        ClickAndType(At(400f, 15f), "lost");
        Assert.Equal(">2030-06", text);

        Host.Click(At(190f, 15f));
        isShown = false;
        Host.Step();
        Assert.Null(Typing.Owner);

        void ClickAndType(Vector2 pixel, string letters)
        {
            Host.Click(pixel);
            Host.Type(letters);
            Host.Step();
        }
    }

    [Fact]
    public void An_exception_in_a_pass_is_logged_and_the_next_pass_starts_clean()
    {
        Draw(() =>
        {
            // The area is left open on purpose, and the throw below also leaves a changed scale
            // and disabled controls behind. The next pass must inherit none of it.
            _ = GuiLayout.Area(new(100f, 100f, 200f, 200f));
            if (!GuiLayout.Button("Fail")) return;
            (Gui.Scale, Gui.Enabled) = (3f, false);
            throw new InvalidOperationException("On purpose.");
        });
        var before = TestGui.PixelOf("Fail");

        Host.Click("Fail", "Fail");

        // A second error shows that the button was enabled again for the second click, and the
        // equal position that area and scale were reset.
        Assert.Equal((2, before), (TakeErrors().Count, TestGui.PixelOf("Fail")));
    }

    /// <summary>
    /// Host pixels count from the bottom, GUI positions from the top.
    /// </summary>
    private static Vector2 At(float x, float yFromTop) => new(x, Display.Height - yFromTop);

    private void Draw(Action controls)
    {
        new SceneObject("Gui").Add<Drawer>().Controls = controls;
        Host.Step();
    }

    private sealed class Drawer : Component
    {
        public Action? Controls { get; set; }

        protected override void OnGui() => Controls?.Invoke();
    }
}
