/*
 * Covers the smaller developer tools one by one: byte formatting, the log wrappers, graphs, text
 * drawn in the scene and the version display. The drawing tests step the host and then read single
 * pixels of a picture, so their coordinates depend on the screen size and the layout of the plot.
 */
using VantoDebug;
using VantoVersionUtil;

namespace Tests.DevTools;

public sealed class DevToolkitTests : GameTest
{
    /// <summary>
    /// 1536 / 1024 gives 1.5 KB, and long.MaxValue lies one byte short of 8 EB, so rounding brings
    /// it to 8.
    /// </summary>
    [Theory]
    [InlineData(0, "0 B")]
    [InlineData(1023, "1023 B")]
    [InlineData(1024, "1 KB")]
    [InlineData(1536, "1.5 KB")]
    [InlineData(long.MaxValue, "8 EB")]
    public void Bytes_are_written_in_the_largest_unit_that_they_fill(long count, string text) =>
        Assert.Equal(text, DebugUtils.ByteFormat(count));

    [Fact]
    public void The_log_wrappers_colour_and_assert()
    {
        // 0.5 * 255 is 127.5, which is cut to 127, or 7f in the expected tag.
        Debug.Log("grey", new Rgba(0.5f, 0.5f, 0.5f));
        Debug.Assert(true, "fine");
        Debug.AssertFormat(false, "{0} legs", 3);
        Debug.LogAssertion("for developers only");

        Assert.Equal(["<color=#7f7f7fff>grey</color>"], TakeInfos());
        Assert.Equal(["Failed assertion: 3 legs"], TakeErrors());
    }

    [Fact]
    public void A_graph_keeps_one_sample_more_than_its_bound_and_draws_the_newest_bars_side_by_side_from_zero()
    {
        var graph = Graph.Create("Up", () => 2f, new(255, 0, 0), Graph.GraphStyle.Bar, maxSamples: 100);
        graph.AddSeries("Down", () => -2f, new(0, 0, 255), Graph.GraphStyle.Bar);
        Host.Step(120);

        // The plot ends at x = 1272 and has its zero at y = 665; a slot is 18 pixels wide and a bar 6.
        var picture = Host.TakePicture();
        Assert.Equal(101, graph.SeriesList[0].Data.Count);
        // The newest slot runs from x = 1254 to 1272, with red around 1260 and blue around 1266.
        // Here y grows upwards, so +2 is found at 690, above the zero line, and -2 at 640, below
        // it.
        Assert.Equal([new(255, 0, 0), new Rgba32(0, 0, 255)], [picture[1260, 690], picture[1266, 640]]);
        // Equal red and blue mean that neither bar covers the pixel.
        Assert.All([picture[1260, 640], picture[1266, 690], picture[1255, 690]], empty => Assert.Equal(empty.R, empty.B));
    }

    [Fact]
    public void A_text_in_the_scene_leaves_no_gap_for_what_no_font_has_and_lasts_one_frame()
    {
        new SceneObject("Camera").Add<Camera>().Transform.Position = new(0f, 0f, -10f);
        var renderer = new TextRenderer();

        // The difference of the two edges is the advance of one H.
        var (one, two) = (RightEdgeOf("H"), RightEdgeOf("HH"));

        Assert.InRange(two - one, 20, 72);
        // An empty text gives 0 because no red pixel is found, which also proves that the text of
        // the frame before is gone.
        Assert.Equal((two, 0), (RightEdgeOf("H\u0001H"), RightEdgeOf("")));
        Assert.Equal((2, 1), (renderer.CharMeshMap.Count, renderer.WaitingToDraw.Count));

        int RightEdgeOf(string text)
        {
            renderer.Draw(text, Vector3.Zero, new(1f, 0f, 0f));
            Host.Step();
            var picture = Host.TakePicture();
            return Enumerable.Range(0, picture.Width).LastOrDefault(x => picture[x, 380] is { R: > 200, G: 0 });
        }
    }

    [Fact]
    public void Three_fingers_for_three_seconds_show_the_version_once_for_ten_seconds()
    {
        var events = new AnalyticsRecorder();
        new SceneObject("Title").Add<VersionDisplayUtil>();
        Host.Press(new Vector2(100f));
        // Two fingers held for four seconds must not count, nor the third one's 174 frames, which
        // are 2.9 seconds.
        Host.Press(new Vector2(200f)).Hold(240);
        Host.Press(new Vector2(300f)).Hold(174).Release();
        Host.Step(30);
        Assert.Empty(TestGui.Texts);

        // The version appears after 180 frames and stays for 600, so it is still there at 770 and
        // gone 20 frames later. The fingers stay down all the while, yet it is shown and reported
        // once.
        Host.Press(new Vector2(300f)).Hold(770);
        Assert.Equal(["Version info not found."], TestGui.Texts);

        Host.Step(20);
        Assert.Empty(TestGui.Texts);
        Assert.Equal(["Display Version"], events);
    }
}
