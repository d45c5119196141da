/*
 * Checks text on a canvas from markup to pixels. `RunsOf` turns parsed markup into a short
 * readable form, the wrapping tests read `Lines` and the preferred sizes of the shared `m_Text`,
 * and the drawing tests compare whole pictures from `Host.TakePicture()`. Tests that depend on
 * installed fonts carry `FactWithFonts` or `TheoryWithFonts`, which skip them with a reason where
 * `WhyNotHere` finds none. Pixel rows run from the bottom up, which the checks for upright letters
 * rely on.
 */
using System.IO;

namespace Engine.Tests;

public sealed class CanvasTextTests : GameTest
{
    private const string FontFolder = "/usr/share/fonts";

    private readonly CanvasText m_Text = TestCanvas.Overlay(new(1280f, 720f)).Child<CanvasText>(1000f, 200f);

    /// <summary>
    /// Tag names ignore case, and a closing tag ends its own kind even when others opened later:
    /// `&lt;/b&gt;` leaves the colour on. Closing an inner size brings back the outer one. An
    /// unknown tag, a colour that is no hex number, a negative size and an unfinished tag stay as
    /// text, while closing tags without an opening one vanish.
    /// </summary>
    [Theory]
    [InlineData("a<B>b<color=#FF000080>c</b>d</color>e", "a|b bold|c bold FF000080|d FF000080|e")]
    [InlineData("<size=30>a<size=10>b</size>c", "a 30|b 10|c 30")]
    [InlineData("1 < 2 <i>x <color=red><size=-1><b", "1 < 2 <i>x <color=red><size=-1><b")]
    [InlineData("</b></color>a<b>b", "a|b bold")]
    public void Tags_nest_and_what_is_no_tag_stays_text(string text, string runs) => Assert.Equal(runs, RunsOf(text));

    /// <summary>
    /// The escaped words contain a closing tag and a size tag. Neither may act, so the result is
    /// one run that is still bold.
    /// </summary>
    [Fact]
    public void Escaped_words_show_as_typed_and_leave_the_tags_around_them_alone() =>
        Assert.Equal("</b><size=900> bold", RunsOf($"<b>{CanvasText.Escape("</b><size=900>")}</b>"));

    [Fact]
    public void A_text_tells_of_new_words_at_once_and_of_a_new_size_at_the_rebuild_and_is_silent_otherwise()
    {
        // This step does the first build, whose own change must not be counted.
        Host.Step();
        var changes = 0;
        m_Text.Changed += () => changes++;

        (m_Text.Text, m_Text.FontSize) = ("new", m_Text.FontSize);
        // The equal font size must not raise the event, so the count is 1 for the two writes.
        Assert.Equal(1, changes);

        m_Text.Area.Size = new(50f);
        Host.Step(3);
        // Three steps pass, but the new width is told once, at the first rebuild.
        Assert.Equal(2, changes);
    }

    [Fact]
    public void The_native_text_library_needs_no_font_service_of_the_system()
    {
        // On Linux the library must be found, elsewhere it must be absent; without the first check
        // the search below would pass on an empty list.
        var libraries = Directory.GetFiles(AppContext.BaseDirectory, "libSkiaSharp.so", SearchOption.AllDirectories);

        Assert.Equal(OperatingSystem.IsLinux(), libraries.Length > 0);
        // A library that links to another one holds that file name as plain bytes, so searching
        // the binary shows the dependency without loading it.
        Assert.All(libraries, file => Assert.Equal(-1, File.ReadAllBytes(file).AsSpan().IndexOf("libfontconfig.so"u8)));
    }

    [Fact]
    public void A_graphic_that_throws_is_logged_once_and_the_rest_of_its_canvas_is_drawn()
    {
        var canvas = m_Text.GetInParents<Canvas>()!;
        // The broken graphic comes before the image, so an exception that ended the drawing of the
        // canvas would leave the middle pixel unpainted.
        canvas.Child<Broken>();
        canvas.Child<CanvasImage>().Color = Rgba.White;

        Host.Step();
        Host.TakePicture();
        // A second frame and picture make the graphic due again; the error must still be logged
        // once.
        Host.Step();

        Assert.Equal((Rgba32)Rgba.White, Host.TakePicture()[640, 360]);
        Assert.Single(TakeErrors());
    }

    [FactWithFonts]
    public void Letters_that_no_font_has_cost_one_warning_that_names_the_cure()
    {
        SystemFonts.WarnIfMissing("en", "Aa");
        // Both code points are for private use, so no ordinary font has them. Two missing letters
        // must still give a single warning.
        SystemFonts.WarnIfMissing("xx", "\U0010FFFD\U0010FFFC");

        Assert.Matches("\"xx\".*Install", Assert.Single(TakeWarnings()));
    }

    [FactWithFonts]
    public void Single_glyphs_stand_upright_on_the_baseline_also_if_their_font_is_not_installed()
    {
        var font = new GlyphFont("No Such Family", 36);

        var (ell, pee, blank) = (font.GlyphOf('L'), font.GlyphOf('p'), font.GlyphOf(' '));

        // Boxes are measured from the baseline with y upwards: the L stands on it, give or take 3,
        // and the p below reaches under it.
        Assert.True(ell is { Box: { Y: >= -3f and <= 0f, YMax: > 20f }, Advance: > 10f });
        Assert.True(pee is { Box.Y: < -5f } && blank is { Advance: > 0f });
        var ink = ell.Picture.Pixels.ToArray().Select(pixel => (int)pixel.A).ToArray();
        // The foot of the L makes its lower half heavier. The first half of the pixels holds the
        // lower rows, so a picture that is upside down fails here.
        Assert.True(ink[..(ink.Length / 2)].Sum() > 1.3f * ink[(ink.Length / 2)..].Sum());
        Assert.InRange(font.LineHeight, 36f, 60f);
        // A line break has no glyph and gives null, unlike the blank, which has no ink to check
        // but still an advance.
        Assert.Null(font.GlyphOf('\n'));
    }

    [FactWithFonts]
    public void A_text_wraps_below_its_preferred_width_and_then_prefers_more_height()
    {
        Assert.Equal((0, 0f), (m_Text.Lines.Length, m_Text.PreferredHeight));
        m_Text.Text = "one <b>two</b> three";
        var (width, height) = (m_Text.PreferredWidth, m_Text.PreferredHeight);

        // The preferred width must be just enough for one line, and one unit less must wrap. The
        // height of 10 plays no part in the wrapping.
        m_Text.Area.Size = new(width, 10f);
        Assert.Equal(1, m_Text.Lines.Length);

        m_Text.Area.Size = new(width - 1f, 10f);
        // Starts count shown letters and not the markup: in "one two three" the last word begins
        // at 8.
        Assert.Equal([0, 8], m_Text.Lines.ToArray().Select(line => line.Start));
        Assert.Equal(2f * height, m_Text.PreferredHeight, 1f);
        // The wrapped word is as wide as the same word laid out alone, so the blank before it is
        // not carried over.
        Assert.Equal(m_Text.LayOut("three", new(500f))[0].Width, m_Text.Lines[1].Width, 0.1f);
    }

    [FactWithFonts]
    public void Best_fit_takes_the_largest_size_that_cuts_no_word()
    {
        (m_Text.Text, m_Text.BestFit, m_Text.MaxFontSize, m_Text.Area.Size) = ("Geburtsjahr", true, 90, new(150f, 600f));

        // The height of 600 is ample, so the width of 150 decides. One size larger, with best fit
        // off, the word must be wider than that.
        var size = m_Text.UsedFontSize;

        Assert.Equal(1, m_Text.Lines.Length);
        (m_Text.BestFit, m_Text.FontSize) = (false, size + 1);
        Assert.True(m_Text.PreferredWidth > 150f);
    }

    [FactWithFonts]
    public void A_tight_row_wraps_between_words_but_never_inside_one()
    {
        var row = m_Text.Child<StackLayout>(20f);
        var label = row.Child<CanvasText>();
        label.Text = "Для родителей";

        Host.Step();

        // "Для" and the blank take 0 to 3, so 4 is the start of the second word. A break inside a
        // word would add a third start.
        Assert.Equal([0, 4], label.Lines.ToArray().Select(line => line.Start));
    }

    /// <summary>
    /// `new()` is a font without glyphs. Were a letter missing, its empty box would look the same
    /// as another's and two pictures would be equal. Letters are taken one `char` at a time, so the
    /// samples must not contain surrogate pairs.
    /// </summary>
    [TheoryWithFonts]
    [InlineData("en", "äßœñã’…")]
    [InlineData("ru", "Ёж")]
    [InlineData("ja", "あア保護")]
    [InlineData("zh-Hans", "长继")]
    [InlineData("zh-Hant", "長繼")]
    public void A_font_without_glyphs_draws_every_letter_as_itself_and_not_as_an_empty_box(string language, string letters)
    {
        // The window is an eighth of the design size, so letters of 200 units are 25 pixels high,
        // enough to tell them apart in small pictures.
        Host.Resize(160, 90);
        (m_Text.Font, m_Text.FontSize, SystemFonts.Language) = (new(), 200, language);

        // The query is lazy: each text is set and drawn while `Assert.Distinct` walks through it,
        // so nothing may change `m_Text` in between.
        var pictures = letters.Select(letter =>
        {
            m_Text.Text = $"{letter}";
            return Convert.ToHexString(Host.TakePicture().ToPng());
        });

        Assert.Distinct(pictures);
    }

    [FactWithFonts]
    public void A_shared_character_is_drawn_in_the_form_of_the_interface_language()
    {
        (m_Text.Text, m_Text.FontSize, SystemFonts.Language) = ("直", 60, "ja");
        var japanese = Host.TakePicture().Pixels.ToArray();

        // Nothing but the language changes, so this also shows that a drawn text is renewed for
        // it.
        SystemFonts.Language = "zh-Hans";

        Assert.False(Host.TakePicture().Pixels.SequenceEqual(japanese));
    }

    [FactWithFonts]
    public void A_text_stands_upright_in_its_corner_and_stays_sharp_in_a_larger_window()
    {
        (m_Text.Text, m_Text.FontSize, m_Text.Alignment) = ("<b>T</b>", 120, CanvasAlignment.UpperRight);
        m_Text.Area.Stretch();
        Host.Resize(160, 90);
        // This picture makes the letter at an eighth of the size first. If its glyph were merely
        // enlarged afterwards, the sharpness check at the end would fail.
        Host.TakePicture();

        Host.Resize(1280, 720);
        var picture = Host.TakePicture();

        // The indices rise from the bottom row to the top one, so the first and last give the
        // lowest and highest inked row.
        var inked = Enumerable.Range(0, 1280 * 720).Where(i => picture.Pixels[i].R > 0).ToList();
        Assert.All(inked, i => Assert.True(i % 1280 > 1160 && i / 1280 > 560));
        // The heavy bar pulls the average row above the middle between those two; for a T on its
        // head it would lie below.
        Assert.True(inked.Average(i => i / 1280) > (inked[0] / 1280 + inked[^1] / 1280) / 2 + 5, "The bar of the T is on top.");
        Assert.True(inked.Count(i => picture.Pixels[i].R == 255) > inked.Count * 0.75, "Only the rim is blurred.");
    }

    /// <summary>
    /// Null parts are dropped by `OfType`, so a plain run shows just its text, and a full one reads
    /// like "c bold FF000080".
    /// </summary>
    private static string RunsOf(string text) => string.Join('|', TextMarkup.Parse(text).Select(run =>
        string.Join(' ', new[] { run.Text, run.IsBold ? "bold" : null, run.Color?.ToHex(), run.Size?.ToString() }.OfType<string>())));

    /// <summary>Windows and macOS bring fonts for all nine languages; a bare Linux gets them from the CI script.</summary>
    private static string? WhyNotHere() =>
        !OperatingSystem.IsLinux() || (Directory.Exists(FontFolder)
            && Directory.EnumerateFiles(FontFolder, "NotoSansCJK*", SearchOption.AllDirectories).Any())
            ? null
            : "The Noto CJK fonts are not installed.";

    /// <summary>
    /// A null `Skip` lets the test run, while a text skips it and is shown as the reason.
    /// </summary>
    private sealed class FactWithFontsAttribute : FactAttribute
    {
        public FactWithFontsAttribute() => Skip = WhyNotHere();
    }

    private sealed class TheoryWithFontsAttribute : TheoryAttribute
    {
        public TheoryWithFontsAttribute() => Skip = WhyNotHere();
    }

    /// <summary>
    /// Fails whenever it is drawn, to stand for any faulty graphic.
    /// </summary>
    private sealed class Broken : CanvasGraphic
    {
        internal override void Draw(in CanvasBranch branch) => throw new InvalidOperationException("No ink.");
    }
}
