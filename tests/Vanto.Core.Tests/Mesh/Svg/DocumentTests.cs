using System.IO;
using VantoVectorGraphics;

namespace Tests.Svg;

public sealed class DocumentTests : SvgTest
{
    private static readonly string s_Png = $"data:image/png;base64,{Convert.ToBase64String(new Texture(4, 2).ToPng())}";

    [Fact]
    public void Another_root_is_refused() => Assert.Equal(
        "SVG Error: Document doesn't have 'svg' root",
        Assert.Throws<SVGFormatException>(() => SVGParser.ImportSVG(new StringReader("<html/>"))).Message);

    [Fact]
    public void Inches_follow_the_screen_and_percentages_the_window()
    {
        Host.Resize(1280, 720, dpi: 180f);

        var info = SVGParser.ImportSVG(new StringReader("<svg x='1in' width='50%'/>"), windowWidth: 600, windowHeight: 400);

        Assert.Equal(new Rect(180f, 0f, 300f, 400f), info.SceneViewport);
    }

    [Fact]
    public void Unknown_and_undisplayed_elements_are_left_out_and_their_neighbours_kept()
    {
        var info = Import("""
            <text><rect width='9' height='9'/></text><svg><rect width='9' height='9'/></svg><g/>
            <rect id='hidden' width='9' height='9' display='none'/>
            <rect id='shown' data-name='Box' width='1' height='2'><title>a</title><rect width='9' height='9'/></rect>
            <path/><circle cx='3' cy='1' r='1'/>
            """);

        Assert.Equal("0 0 4 2", BoundsOf(info));
        Assert.Equal(("shown", "Box"), (info.NodeIDs["shown"].ID, info.NodeIDs["shown"].DataName));
        Assert.NotNull(info.NodeIDs["hidden"].Shapes);
    }

    [Theory]
    [InlineData("", "50 0 100 100")]
    [InlineData("xMinYMax", "0 0 100 100")]
    [InlineData("defer xMaxYMin meet", "100 0 100 100")]
    [InlineData("xMidYMid slice", "0 -50 200 200")]
    [InlineData("xMinYMax slice", "0 -100 200 200")]
    [InlineData("none slice", "0 0 200 100")]
    public void A_view_box_is_fitted_into_its_viewport(string aspect, string expected)
    {
        var root = $"width='200' height='100' viewBox='5,5 10 10' preserveAspectRatio='{aspect}'";

        Assert.Equal(
            expected, BoundsOf(Import("<rect x='5' y='5' width='100%' height='100%'/>", root, ViewportOptions.OnlyApplyRootViewBox)));
    }

    [Theory]
    [InlineData(ViewportOptions.DontPreserve, 300, 1f, "10 310")]
    [InlineData(ViewportOptions.OnlyApplyRootViewBox, 300, 1f, "20 620")]
    [InlineData(ViewportOptions.PreserveViewport, 30, 1f, "20 80")]
    [InlineData(ViewportOptions.PreserveViewport, 300, 1f, "20 200")]
    [InlineData(ViewportOptions.PreserveViewport, 300, 10f, "2 20")]
    public void The_options_decide_on_scaling_and_cutting(ViewportOptions options, int width, float pixelsPerUnit, string leftAndRight)
    {
        var info = Import(
            $"<rect x='10' y='1' width='{width}' height='9'/>", "width='200' height='100' viewBox='0 0 100 50'", options, pixelsPerUnit);

        var geometry = Assert.Single(Tessellate(info));
        var bounds = VectorUtils.Bounds(geometry.Vertices.Select(geometry.SceneTransform.MultiplyPoint));
        Assert.Equal(leftAndRight, Text(bounds.X, bounds.XMax));
        Assert.Equal(options == ViewportOptions.PreserveViewport && width == 300, RootOf(info).Clipper is not null);
    }

    [Theory]
    [InlineData("rx='2'", "0 8")]
    [InlineData("ry='3'", "0 7")]
    [InlineData("rx='50'", "0 5")]
    [InlineData("", "0 10")]
    public void One_radius_of_a_rectangle_serves_for_both(string radii, string firstCorner)
    {
        var corner = ShapeOf($"<rect width='20' height='10' {radii}/>").Contours[0].Segments[0].P0;

        Assert.Equal(firstCorner, Text(corner.X, corner.Y));
    }

    [Fact]
    public void An_embedded_image_is_fitted_into_its_viewport_and_serves_an_earlier_use()
    {
        var info = Import($"<use xlink:href='#i' y='100' fill='red'/><image id='i' x='10' width='40' height='40' xlink:href='{s_Png}'/>");

        Assert.Equal("10 10 40 120", BoundsOf(info));
        Assert.Equal([4, 4], ShapesOf(info).Select(shape => Assert.IsType<TextureFill>(shape.Fill).Texture?.Width));
    }

    [Theory]
    [InlineData("data:image/png;base64,AAAA", 0)]
    [InlineData("data:image/png;base64,%%%", 0)]
    [InlineData("data:image/gif;base64,R0lG", 0)]
    [InlineData("picture.png", 0)]
    [InlineData("file:///etc/hostname", 1)]
    public void An_image_that_cannot_be_had_is_left_out(string reference, int warnings)
    {
        Assert.Empty(ShapesOf($"<image xlink:href='{reference}'/>"));
        Assert.Equal(warnings, TakeWarnings().Count);
    }
}
