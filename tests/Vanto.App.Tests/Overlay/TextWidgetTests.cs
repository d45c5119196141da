/*
 * Tests small text helpers on a bare canvas: colouring of bold runs, localized labels, underlines
 * and a toggle that swaps two texts. Components are authored onto their objects with their fields
 * filled in, then a property is changed or a frame stepped, and the result is read from the text,
 * the line or the active state.
 */
using VantoLocalization;
using VantoStore;

namespace Tests.Overlay;

public sealed class TextWidgetTests : GameTest
{
    private readonly Canvas m_Canvas = TestCanvas.Overlay();

    /// <summary>
    /// Portuguese keeps the tags in their own case with the colour inside, Japanese drops the
    /// weight but keeps the colour, and Russian loses both. The "$1" must come through as plain
    /// text and not as a group of a replacement pattern, and a run may span lines.
    /// </summary>
    [Theory]
    [InlineData("pt", "<b>x</b> and <B>y</B>", "<b><color=#FF0000FF>x</color></b> and <B><color=#FF0000FF>y</color></B>")]
    [InlineData("ja", "<b>$1</b>", "<color=#FF0000FF>$1</color>")]
    [InlineData("ru", "<b>two\nlines</b>", "two\nlines")]
    [InlineData("en", null, null)]
    public void Bold_runs_are_coloured_and_lose_their_weight_where_the_language_has_none(string language, string? text, string? expected)
    {
        Locale.Current = new(language);

        Assert.Equal(expected, TextUtil.ReplaceBoldInString(text, new(1f, 0f, 0f), disableForUnsupportedLanguages: true));
    }

    [Theory]
    [InlineData(LocalizedTextComponent.ExecutionMode.Auto, "Default", 1)]
    [InlineData(LocalizedTextComponent.ExecutionMode.Manual, "Own", 0)]
    public void A_repaint_replaces_what_a_caller_set_unless_the_text_is_manual(
        LocalizedTextComponent.ExecutionMode mode, string shown, int warnings)
    {
        var view = m_Canvas.Child<View>();
        var text = view.Child<CanvasText>();
        var label = text.Object.Author<LocalizedTextComponent>(label =>
            (label.m_ExecutionMode, label.m_LocalizedStringDefinition) = (mode, new() { m_Key = "Key", m_DefaultValue = "Default" }));

        label.Text = "Own";
        // The caller's text shows at once in both modes; in Auto it lasts until the repaint and
        // brings a warning.
        Assert.Equal("Own", text.Text);
        view.Repaint();

        Assert.Equal((shown, warnings), (text.Text, TakeWarnings().Count(warning => warning.Contains("not set to manual"))));
    }

    [Fact]
    public void An_underline_spans_the_last_line_and_follows_the_text()
    {
        var text = m_Canvas.Child<CanvasText>(400f, 80f);
        (text.Text, text.Alignment) = ("A long first line\nshort", CanvasAlignment.MiddleRight);
        text.Object.Author<TextUnderline>(underline => (underline.m_LineHeight, underline.m_Padding) = (2f, 3f));
        var line = Assert.IsType<CanvasImage>(text.GetInChildren<CanvasImage>());
        // The line exists from the start but has no size until the first frame has measured the
        // text.
        Assert.Equal(Vector2.Zero, line.Area.Size);

        Host.Step();
        var width = TextSizeUtil.GetTextWidth("short", text, new(400f, 80f));
        Assert.InRange(width, 30f, 100f);
        // The box reaches from -200 to 200, so a right-aligned last line of this width has its
        // centre at 200 - width / 2. The y is the lower edge at -40 less the padding of 3.
        Assert.Equal(0f, Vector2.Distance(new(200f - width / 2f, -43f), line.Transform.LocalXY), 0.01f);
        Assert.Equal(new(width, 2f), line.Area.Size);

        text.Text = "";
        Host.Step();
        Assert.Equal(Vector2.Zero, line.Area.Size);
    }

    [Fact]
    public void A_swap_toggle_shows_the_text_of_its_state()
    {
        var toggle = m_Canvas.Child<CanvasToggle>();
        var (off, on) = (toggle.Child<CanvasText>(), toggle.Child<CanvasText>());
        var swap = toggle.Object.Author<TextSwapToggle>(swap => (swap.m_OffTextGraphic, swap.m_OnTextGraphic) = (off, on));
        var seen = new List<(bool Off, bool On)>();
        // Records both texts inside the callback, so the swap has to be complete before the action
        // runs.
        swap.OnValueChangedAction = _ => seen.Add((off.Object.ActiveSelf, on.Object.ActiveSelf));

        swap.IsOn = true;
        swap.IsOn = false;

        Assert.Equal([(false, true), (true, false)], seen);
    }
}
