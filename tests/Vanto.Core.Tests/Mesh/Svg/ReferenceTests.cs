/*
 * Checks what an imported SVG element takes from another one by id: use copies, clips, masks,
 * gradients and patterns. Each test imports a small body through the SvgTest helpers, then reads
 * the resulting shapes, their bounds or their triangles. Several rows place the referenced element
 * after its user, because that order can change the outcome.
 */
using VantoVectorGraphics;

namespace Tests.Svg;

public sealed class ReferenceTests : SvgTest
{
    private const string Box = "width='2' height='2'";
    /// <summary>
    /// The first stop has no offset and lands at 0; the opacity 0.2 becomes 0.2 * 255 = 51, the
    /// final 33 in 0000FF33.
    /// </summary>
    private const string RedToBlue = "<stop stop-color='red'/><stop offset='100%' stop-color='blue' stop-opacity='0.2'/>";

    /// <summary>
    /// The x of a use applies inside its transform, so 5 under scale(2) lands at 10. A 4 by 4
    /// viewBox shown at 8 by 8 doubles the symbol's rect. A symbol may follow its use, but a rect
    /// in later defs draws nothing. Hiding the referenced element itself does not hide the copy,
    /// while a hidden part inside it stays hidden.
    /// </summary>
    [Theory]
    [InlineData($"<defs><rect id='a' {Box}/></defs><use xlink:href='#a' x='5' transform='scale(2)'/>", "10 0 4 4")]
    [InlineData($"<use xlink:href='#a' y='1' width='8' height='8'/><symbol id='a' viewBox='0 0 4 4'><rect {Box}/></symbol>", "0 1 4 4")]
    [InlineData($"<use xlink:href='#a'/><defs><rect id='a' {Box}/></defs>", "0 0 0 0")]
    [InlineData($"<rect id='a' display='none' {Box}/><use xlink:href='#a' x='5'/>", "5 0 2 2")]
    [InlineData($"<defs><g id='a'><rect {Box}/><circle r='9' display='none'/></g></defs><use xlink:href='#a'/>", "0 0 2 2")]
    public void A_use_draws_a_copy_here(string body, string expected) => Assert.Equal(expected, BoundsOf(Import(body)));

    [Fact]
    public void A_copy_takes_from_its_user_only_the_paint_that_it_does_not_set_itself()
    {
        var info = Import($"""
            <defs fill='navy'>
              <g id='a'><rect {Box}/><g fill='lime' stroke='blue'><rect {Box}/></g></g>
              <g id='b'><use xlink:href='#a'/></g>
            </defs>
            <use id='copy' xlink:href='#b' fill='red'/><use xlink:href='#a'/>
            """);

        // The copy reaches a through b: its first rect has no paint of its own and takes red from
        // the outer use, while the inner group keeps lime and blue. The second use sets no fill,
        // so navy from the defs shows.
        Assert.Equal(
            ["FF0000FF none", "00FF00FF 0000FFFF", "000080FF none", "00FF00FF 0000FFFF"],
            ShapesOf(info).Select(shape => $"{Hex(shape.Fill)} {Hex(shape.PathProps.Stroke?.Fill)}"));
        Assert.Same(RootOf(info).Children?[0].Children?[0], info.NodeIDs["copy"]);
    }

    /// <summary>
    /// Before the group's move by 100 the rect covers x 10 to 40 and y 20 to 60, and the clip moves
    /// along with it. In the second row the clip grows to 20 by 30, which leaves x 10 to 20 and y
    /// 20 to 30. A clipPath may follow its user, but a mask placed there cuts nothing.
    /// </summary>
    [Theory]
    [InlineData("<clipPath id='c'><rect x='20' width='5' height='99'/></clipPath>", "clip-path", "", "120 20 5 40")]
    [InlineData("", "clip-path", "<clipPath id='c' transform='scale(2)'><rect width='10' height='15'/></clipPath>", "110 20 10 10")]
    [InlineData(
        "<clipPath id='c' clipPathUnits='objectBoundingBox'><rect width='.5' height='.5'/></clipPath>", "clip-path", "", "110 20 15 20")]
    [InlineData("<mask id='c' maskContentUnits='objectBoundingBox'><rect width='1' height='.5'/></mask>", "mask", "", "110 20 30 20")]
    [InlineData("", "mask", "<mask id='c'><rect width='1' height='1'/></mask>", "110 20 30 40")]
    public void A_clip_leaves_this_of_a_moved_group(string before, string attribute, string after, string expected)
    {
        var info = Import(
            $"{before}<g transform='translate(100)' {attribute}='url(#c)'><rect x='10' y='20' width='30' height='40'/></g>{after}");

        var geometry = Assert.Single(Tessellate(info));
        var bounds = VectorUtils.Bounds(geometry.Vertices.Select(geometry.SceneTransform.MultiplyPoint));
        Assert.Equal(expected, Text(bounds.X, bounds.Y, bounds.Width, bounds.Height));
    }

    /// <summary>
    /// One stop of its own is enough to block borrowing, and a bare stop is opaque black at 0.
    /// Offset 7 is clamped to 1. The last row must follow the chain a, b, c, d, declared out of
    /// order.
    /// </summary>
    [Theory]
    [InlineData($"<linearGradient id='b'>{RedToBlue}</linearGradient><linearGradient id='a' xlink:href='#b'/>", "0 FF0000FF, 1 0000FF33")]
    [InlineData($"<linearGradient id='a' xlink:href='#b'/><radialGradient id='b'>{RedToBlue}</radialGradient>", "0 FF0000FF, 1 0000FF33")]
    [InlineData($"<linearGradient id='b'>{RedToBlue}</linearGradient><linearGradient id='a' xlink:href='#b'><stop/></linearGradient>",
        "0 000000FF")]
    [InlineData($"<linearGradient id='a' xlink:href='#b'><stop offset='7'/></linearGradient>"
        + $"<linearGradient id='b'>{RedToBlue}</linearGradient>", "1 000000FF")]
    [InlineData("<linearGradient id='c' xlink:href='#d'/><linearGradient id='a' xlink:href='#b'/><linearGradient id='b' xlink:href='#c'/>"
        + "<linearGradient id='d'><stop/></linearGradient>", "0 000000FF")]
    public void A_gradient_borrows_stops_only_while_it_has_none(string gradients, string expected)
    {
        var fill = Assert.IsType<GradientFill>(ShapeOf($"<rect {Box} fill='url(#a)'/>{gradients}").Fill);

        Assert.Equal(expected, string.Join(", ", (fill.Stops ?? []).Select(stop => $"{Text(stop.StopPercentage)} {stop.Color.ToHex()}")));
    }

    [Theory]
    [InlineData("<linearGradient id='a'/>", "0.75 0.5")]
    [InlineData("<linearGradient id='a' x2='0' y2='50%'/>", "1 -1.5")]
    [InlineData("<linearGradient id='a' gradientUnits='userSpaceOnUse'/>", "0.2 0.2")]
    [InlineData("<linearGradient id='a' gradientUnits='userSpaceOnUse' x1='10' x2='20' gradientTransform='scale(2)'/>", "1 2")]
    [InlineData("<radialGradient id='a'/>", "0.75 0.5")]
    [InlineData("<radialGradient id='a' gradientUnits='userSpaceOnUse' cx='30' cy='50' r='10'/>", "1 0")]
    public void The_point_40_40_of_a_shape_lies_here_in_its_gradient(string gradient, string expected)
    {
        var shape = ShapeOf($"{gradient}<rect x='10' y='30' width='40' height='20' fill='url(#a)'/>");

        // FillTransform takes a place relative to the shape's bounds: (40 - 10) / 40 = 0.75 and
        // (40 - 30) / 20 = 0.5. In user space a linear gradient gives 40 / 200 = 0.2. A radial
        // circle fills the unit square, so one radius right of the centre becomes 0.5 + 0.5 = 1.
        var place = shape.FillTransform.MultiplyPoint(new Vector2(0.75f, 0.5f));
        Assert.Equal(expected, Text(place.X, place.Y));
    }

    [Theory]
    [InlineData("<rect x='50' y='20' width='100' height='60'")]
    [InlineData("<path d='M100 50H200 M0 80H50'")]
    [InlineData("<path d='M0 50H200'")]
    [InlineData("<path d='M50 0V100'")]
    public void A_gradient_keeps_its_place_along_a_stroke(string shape)
    {
        var geoms = Tessellate(Import(
            $"<linearGradient id='a' gradientUnits='userSpaceOnUse'/>{shape} fill='none' stroke='url(#a)' stroke-width='20'/>"));

        // This fills the UVs, so it must run before they are read. The vertical line at x=50
        // reaches from 40 to 60 and expects 0.2 to 0.3, although the path itself has no width.
        VectorUtils.GenerateAtlasAndFillUVs(geoms, 16);
        Assert.All(geoms.SelectMany(geom => geom.Vertices.Zip(geom.UVs ?? [])),
            corner => Assert.Equal(corner.First.X / 200f, corner.Second.X, 3));
    }

    [Fact]
    public void A_focus_outside_the_circle_is_pulled_onto_it()
    {
        var fill = Assert.IsType<GradientFill>(
            ShapeOf($"<radialGradient id='a' fy='3' spreadMethod='reflect'/><rect {Box} fill='url(#a)'/>").Fill);

        // Measured in radii from the centre, the focus lies at (3 - 0.5) / 0.5 = 5; it keeps its
        // direction and ends just inside 1.
        Assert.Equal((new Vector2(0f, 1f - 1e-6f), AddressMode.Mirror), (fill.RadialFocus, fill.Addressing));
    }

    [Fact]
    public void Shapes_share_a_gradient_but_not_their_opacity_or_rule()
    {
        var fills = ShapesOf($"""
            <linearGradient id='a'/>
            <g fill='url(#a)'><rect {Box}/><rect {Box} fill-opacity='0.5'/><rect {Box} fill-rule='evenodd'/><rect {Box}/></g>
            """).ConvertAll(shape => Assert.IsType<GradientFill>(shape.Fill));

        Assert.Same(fills[0], fills[3]);
        Assert.Equal(
            [(1f, FillMode.NonZero), (0.5f, FillMode.NonZero), (1f, FillMode.OddEven)],
            fills[..3].Select(fill => (fill.Opacity, fill.Mode)));
    }

    [Fact]
    public void A_stroke_has_its_own_opacity_on_a_shared_gradient()
    {
        var shape = ShapeOf($"<linearGradient id='a'/><rect {Box} fill='url(#a)' stroke='url(#a)' stroke-opacity='0.5'/>");

        Assert.Equal((1f, 0.5f), (shape.Fill?.Opacity, shape.PathProps.Stroke?.Fill?.Opacity));
    }

    [Fact]
    public void A_pattern_of_too_many_tiles_is_ignored()
    {
        // Tiles of 1 by 1 would have to repeat 10,000 times to cover this rect.
        var info = Import($"""
            <pattern id='p' patternUnits='userSpaceOnUse' width='1' height='1'><rect {Box}/></pattern>
            <rect width='100' height='100' fill='url(#p)'/>
            """);

        Assert.Empty(Tessellate(info));
        Assert.Equal(["Ignoring pattern which would result in too many repetitions"], TakeWarnings());
    }
}
