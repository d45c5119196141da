using VantoVectorGraphics;

namespace Tests.Svg;

public sealed class AttributeSyntaxTests : SvgTest
{
    [Theory]
    [InlineData("M10 20 30 40", "10 20 30 40")]
    [InlineData("m10 20 5 5 5 5", "10 20 15 25 20 30")]
    [InlineData("M0 0 L0 0 L10 0", "0 0 10 0")]
    [InlineData("M0 0 H10 V10 Z", "0 0 10 0 10 10 closed")]
    [InlineData("M1 1 h4 v4 z l-1-1 M7 7 M8 8 9 9", "1 1 5 1 5 5 closed | 1 1 0 0 | 8 8 9 9")]
    [InlineData("M0.5.5-1e1,+2E-1", "0.5 0.5 -10 0.2")]
    [InlineData("M1 1 c1 1 2 2 3 0 0 0 0 0 0 0", "1 1 4 1")]
    [InlineData("M0 0 A10 10 0 0 0.5 20 0", "0 0 10 -10 20 0")]
    [InlineData("M0 0 a1 1 0 0 0 20 0", "0 0 10 10 20 0")]
    [InlineData("M0 0 A0 5 0 0 0 20 0", "0 0 20 0")]
    public void Path_data_gives_these_corners(string data, string expected)
    {
        var contours = ShapeOf($"<path d='{data}'/>").Contours.Select(contour =>
            Text(contour.Segments.SelectMany(segment => new[] { segment.P0.X, segment.P0.Y })) + (contour.Closed ? " closed" : ""));

        Assert.Equal(expected, string.Join(" | ", contours));
    }

    [Theory]
    [InlineData("M0 0 Q10 10 20 0 T40 0", "26.67 -6.67 33.33 -6.67")]
    [InlineData("M0 0 C0 5 15 5 20 0 s15 -5 20 0", "25 -5 35 -5")]
    [InlineData("M0 0 L20 0 S35 -5 40 0", "20 0 35 -5")]
    public void A_smooth_curve_mirrors_the_control_point_of_a_curve_before_it(string data, string expected)
    {
        var second = ShapeOf($"<path d='{data}'/>").Contours[0].Segments[1];

        Assert.Equal(expected, Text(second.P1.X, second.P1.Y, second.P2.X, second.P2.Y));
    }

    [Theory]
    [InlineData("rotate(90)", "-2 1")]
    [InlineData("rotate(90 1 1)", "0 1")]
    [InlineData("translate(5)", "6 2")]
    [InlineData("translate(5,1) scale(2)", "7 5")]
    [InlineData("scale(2 3), translate (5 1)", "12 9")]
    [InlineData("matrix(1 2 3 4 5 6)", "12 16")]
    [InlineData("skewX(45)", "3 2")]
    [InlineData("skewY(45)", "1 3")]
    public void A_transform_list_moves_the_point_1_2_here(string transform, string expected)
    {
        var moved = Import($"<g id='g' transform='{transform}'/>").NodeIDs["g"].Transform.MultiplyPoint(new Vector2(1f, 2f));

        Assert.Equal(expected, Text(moved.X, moved.Y));
    }

    [Theory]
    [InlineData("", "000000FF")]
    [InlineData("fill='#f80'", "FF8800FF")]
    [InlineData("fill='#12AbCd'", "12ABCDFF")]
    [InlineData("fill='rgb(255, 0, 16)'", "FF0010FF")]
    [InlineData("fill='rgb(100%, 0%, 20%)'", "FF0033FF")]
    [InlineData("fill='rgba(0,0,255,0.8)' fill-opacity='0.5'", "0000FF66")]
    [InlineData("fill='rgba(0%,0%,100%,20%)'", "0000FF33")]
    [InlineData("fill='hsl(210, 50%, 40%)'", "336699FF")]
    [InlineData("fill='RED'", "FF0000FF")]
    [InlineData("fill='rebeccapurple'", "663399FF")]
    [InlineData("fill='darkslategrey'", "2F4F4FFF")]
    [InlineData("fill-opacity='0.2'", "00000033")]
    [InlineData("fill='none' fill-opacity='0.5'", "none")]
    [InlineData("fill='transparent'", "none")]
    [InlineData("fill='url(#missing) blue' fill-opacity='0.2'", "0000FF33")]
    [InlineData("fill='url(#missing)'", "00000000")]
    public void A_fill_gives_this_colour(string attributes, string expected) =>
        Assert.Equal(expected, Hex(ShapeOf($"<circle r='1' {attributes}/>").Fill));

    [Fact]
    public void The_current_colour_is_logged_and_paints_nothing()
    {
        Assert.Null(ShapeOf("<circle r='1' fill='currentColor'/>").Fill);
        Assert.Equal(["currentColor is not supported as a fill value"], TakeErrors());
    }

    [Theory]
    [InlineData("<rect width='50%' height='50%'/>", "0 0 100 50")]
    [InlineData("<circle r='50%'/>", "-79.06 -79.06 158.11 158.11")]
    [InlineData("<rect x='1in' y='10mm' width='4pt' height='2pc'/>", "90 35.43 5 30")]
    [InlineData("<rect x='-3px' y=' 1cm ' width='2.' height='1e1'/>", "-3 35.43 2 10")]
    public void Lengths_follow_their_units(string body, string expected) => Assert.Equal(expected, BoundsOf(Import(body)));

    [Fact]
    public void A_stroke_takes_its_settings_from_the_groups_around_it()
    {
        var path = ShapeOf("""
            <g stroke='red' stroke-opacity='0.2' stroke-width='6' stroke-linecap='round' stroke-linejoin='bevel' stroke-miterlimit='2'>
              <line x2='10' stroke-dasharray='5, 3 2' stroke-dashoffset='1'/>
            </g>
            """).PathProps;

        var stroke = Assert.IsType<Stroke>(path.Stroke);
        Assert.Equal(("FF000033", 3f, 2f, 1f), (Hex(stroke.Fill), stroke.HalfThickness, stroke.TippedCornerLimit, stroke.PatternOffset));
        Assert.Equal("5 3 2 5 3 2", Text(stroke.Pattern ?? []));
        Assert.Equal((PathEnding.Round, PathEnding.Round, PathCorner.Beveled), (path.Head, path.Tail, path.Corners));
    }

    [Theory]
    [InlineData("<path d='L1 1'/>", "Path must start with a MoveTo pathCommand")]
    [InlineData("<path d='M0 0 L1'/>", "path specification ended before sufficing numbers required by the last pathCommand")]
    [InlineData("<path d='M0 0 L1 -'/>", "Missing number at 8 in path specification")]
    [InlineData("<path d='M0 0 #'/>", "Unexpected character at 5 in path specification")]
    [InlineData("<g transform='spin(3)'/>", "Unknown transform command at 0 in trasform specification")]
    [InlineData("<g transform='scale(1 2 3)'/>", "Expected ) at 10 of transform specification")]
    [InlineData("<circle r='-5%'/>", "Number in r cannot be negative")]
    [InlineData("<circle r='5km'/>", "Unknown length unit type (km)")]
    [InlineData("<circle r='5em'/>", "Lengths relative to a font are not implemented (5em)")]
    [InlineData("<circle fill='rgb(1,2)'/>", "Invalid rgb() color specification")]
    [InlineData("<circle fill='blurple'/>", "Unknown color name (blurple)")]
    [InlineData("<circle fill-rule='odd'/>", "Unknown fill-rule: odd")]
    [InlineData("<line stroke='red' stroke-miterlimit='0.5'/>", "'stroke-miterlimit' should be greater or equal to 1")]
    [InlineData("<polygon points='1 2 3'/>", "polygon 'points' must specify x,y for each coordinate")]
    [InlineData("<polyline points='1 2'/>", "polyline 'points' do not even specify one line")]
    [InlineData("<symbol viewBox='0 0 1'/>", "Invalid viewBox specification")]
    [InlineData("<clipPath clipPathUnits='feet'/>", "Value 'feet' is invalid for attribute 'clipPathUnits'")]
    [InlineData("<linearGradient x1='1km'/>", "Unknown length unit type (km)")]
    [InlineData("<style>g path { fill: red }</style>", "Invalid CSS selector opening bracket: \"path\"")]
    [InlineData("<style>g { fill: red</style>", "Invalid CSS selector closing bracket: \"\"")]
    [InlineData("<g style='fill red'/>", "Invalid CSS property separator: \"red\"")]
    [InlineData("<g style='fill: url(#a'/>", "Invaid CSS value closing")]
    public void An_error_names_the_place_of_its_element(string element, string reason)
    {
        var error = Assert.Throws<SVGFormatException>(() => Import($"<g>\n\n  {element}</g>"));

        Assert.Equal($"SVG Error (line 3, character 4): {reason}", error.Message);
    }
}
