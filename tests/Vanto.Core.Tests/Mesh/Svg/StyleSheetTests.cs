/*
 * Checks which of several competing sources decides a shape's paint, by importing a circle with a
 * style sheet and attributes, and which properties pass from a group to its children.
 */
namespace Tests.Svg;

public sealed class StyleSheetTests : SvgTest
{
    /// <summary>
    /// Later rules win whatever the order of names in the class attribute. Two .a rules in one
    /// style element add up, but a .a rule in a second element displaces the first, so the lime
    /// attribute shows.
    /// </summary>
    [Theory]
    [InlineData(".a { fill: lime }", "class='a' fill='red'")]
    [InlineData(".a { fill: red }", "class='a' style='stroke:none;;fill : rgb(0, 255, 0);'")]
    [InlineData(".a { fill: red } .b { fill: lime }", "class='b  a c'")]
    [InlineData("#it { fill: lime } .a { fill: red }", "class='a' id='it'")]
    [InlineData(".a { fill: lime } circle { fill: red }", "class='a'")]
    [InlineData("rect, circle { fill: lime } * { fill: red }", "")]
    [InlineData("* { fill: lime }", "fill='red'")]
    [InlineData(".a { fill: lime } .a { stroke: none }", "class='a' fill='red'")]
    [InlineData(".a { fill: red }</style><style>.a { stroke: none }", "class='a' fill='lime'")]
    [InlineData("<![CDATA[ /* .a { */ .a {\r\n fill: <!-- red --> url(#none) lime; } /* } ]]>", "class='a'")]
    public void The_stronger_source_paints_green(string css, string attributes) =>
        Assert.Equal("00FF00FF", Hex(ShapeOf($"<style>{css}</style><circle r='1' {attributes}/>").Fill));

    [Fact]
    public void Paint_is_inherited_and_lengths_and_opacity_are_not()
    {
        var info = Import(
            "<style>.a { fill: lime; opacity: 0.5; x: 7 }</style><g id='g' class='a'><g><rect width='1' height='1'/></g></g>");

        Assert.Equal("00FF00FF", Hex(Assert.Single(ShapesOf(info)).Fill));
        Assert.Equal("0 0 1 1", BoundsOf(info));
        // The opacity is recorded for the styled group alone, and x: 7 leaves the rect at 0.
        Assert.Equal(new(info.NodeIDs["g"], 0.5f), Assert.Single(info.NodeOpacity));
    }
}
