/*
 * Checks the area and place of stroke triangles: caps, corners, dashes, and joins between
 * segments. Most tests compare the area with one worked out by hand, since the split into
 * triangles may vary. The random test instead probes points and compares coverage with their
 * distance to a finely sampled path.
 */
using VantoVectorGraphics;
using static Tests.Shapes.Sketch;
using static VantoVectorGraphics.VectorUtils;

namespace Tests.Shapes;

public sealed class StrokeTests
{
    /// <summary>
    /// The line is 10 long and 2 wide, hence 20. Square ends add 1 * 2 each, and round ends make
    /// one full circle of area pi. A line of no length keeps just the caps, so area - 20 is left.
    /// </summary>
    [Theory]
    [InlineData(PathEnding.Chop, 20)]
    [InlineData(PathEnding.Square, 24)]
    [InlineData(PathEnding.Round, 20 + Math.PI)]
    public void Ends_add_their_caps_even_to_a_line_of_no_length(PathEnding ends, double area)
    {
        var dots = Draw(Group(Stroked(Line(5, 5, 5, 5), new() { HalfThickness = 1f }, ends)));

        Assert.Equal(area, Draw(Stroked(Line(0, 0, 6, 8), new() { HalfThickness = 1f }, ends)).Area(), 0.02);
        Assert.Equal(area - 20, dots.Sum(dot => dot.Area()), 0.02);
    }

    /// <summary>
    /// The full frame is 12 * 12 - 8 * 8 = 80. A bevel cuts 0.5 from each corner, giving 78. A
    /// right angle's tip reaches 1.41 half thicknesses, so limit 1.5 keeps it, 1.2 bevels it, and 0
    /// sets no limit. At side 1.5 the hole closes up.
    /// </summary>
    [Theory]
    [InlineData(PathCorner.Tipped, 0f, 10f, 80)]
    [InlineData(PathCorner.Tipped, 1.5f, 10f, 80)]
    [InlineData(PathCorner.Tipped, 1.2f, 10f, 78)]
    [InlineData(PathCorner.Beveled, 0f, 10f, 78)]
    [InlineData(PathCorner.Round, 0f, 10f, 76 + Math.PI)]
    [InlineData(PathCorner.Tipped, 0f, 1.5f, 3.5 * 3.5)]
    public void A_closed_square_gets_all_four_corners(PathCorner corners, float limit, float side, double area) => Assert.Equal(
        area, Draw(Stroked(Box(0, 0, side, side), new() { HalfThickness = 1f, TippedCornerLimit = limit }, corners: corners)).Area(), 0.02);

    /// <summary>
    /// The offset says how far into the pattern the line starts. An odd pattern is run through
    /// twice, so 3 1 1 becomes dash 3, gap 1, dash 1, gap 3, dash 1, gap 1; offset 6 then starts
    /// with 2 units of gap. All-zero or negative entries give a solid line.
    /// </summary>
    [Theory]
    [InlineData(new[] { 4f, 2f }, 0f, "####..####")]
    [InlineData(new[] { 4f, 2f }, 1f, "###..####.")]
    [InlineData(new[] { 2f, 1f }, 5.5f, "##.##.##.#")]
    [InlineData(new[] { 3f, 1f, 1f }, 6f, "..#.###.#.")]
    [InlineData(new[] { 3f, 1f, 1f }, -1f, ".###.#...#")]
    [InlineData(new[] { 0f, 0f }, 0f, "##########")]
    [InlineData(new[] { 4f, -1f }, 0f, "##########")]
    public void Dashes_follow_pattern_and_offset(float[] pattern, float offset, string expected)
    {
        var line = Draw(Stroked(Line(0, 0, 10, 0), new() { HalfThickness = 1f, Pattern = pattern, PatternOffset = offset }));

        Assert.Equal(expected, string.Concat(Enumerable.Range(0, 10).Select(x => line.Covers(new(x + 0.6f, 0.3f)) ? '#' : '.')));
    }

    // Each corner that a dash runs through gains outside what it loses inside, so the area is the drawn length times two.
    [Theory]
    [InlineData(14f, 9f, 0f, 28, 2)]
    [InlineData(13f, 3f, 0f, 34, 2)]
    [InlineData(13f, 3f, 14f, 32, 3)]
    public void The_last_dash_joins_the_first_only_where_both_reach_the_start(float dash, float gap, float offset, int drawn, int pieces)
    {
        // The outline is 40 long. With 13 and 3 the dashes cover 0 to 13, 16 to 29 and 32 to 40,
        // which is 34, and the last merges with the first. Offset 14 starts in a gap, so the three
        // stay apart.
        var dashes = Draw(Stroked(Box(0, 0, 10, 10), new() { HalfThickness = 1f, Pattern = [dash, gap], PatternOffset = offset }));

        Assert.Equal(2.0 * drawn, dashes.Area(), 0.01);
        Assert.Equal(pieces, dashes.PolygonList?.Count);
    }

    [Theory]
    [InlineData(false, 5)]
    [InlineData(false, 1000)]
    [InlineData(true, 5)]
    [InlineData(true, 1000)]
    public void A_round_stroke_covers_exactly_what_lies_near_its_path(bool curved, int grid)
    {
        // Among the curved paths, 156 has a near cusp and 319 a hook just before a corner.
        foreach (var seed in Enumerable.Range(0, 25).Concat([156, 319]))
        {
            // The order of the dice calls determines each path, so changing it would also change
            // what seeds 156 and 319 stand for.
            var dice = new Random(seed);
            var (halfThickness, closed) = (dice.Next(1, 12), dice.Next(2) == 0);
            Vector2[] knots = [.. Enumerable.Range(0, 5).Select(_ => Anywhere())];
            BezierSegment[] curves = [.. knots.Zip(closed ? [.. knots[1..], knots[0]] : knots[1..], Between)];
            var path = curves.SelectMany(curve => Enumerable.Range(0, 501).Select(i => Eval(curve, i / 500f))).ToList();

            var stroke = Draw(Stroked(
                new(BezierSegmentsToPath(curves), closed), new() { HalfThickness = halfThickness }, PathEnding.Round, PathCorner.Round));

            for (var probe = 0; probe < 60; probe++)
            {
                var point = path[dice.Next(path.Count)] + Vector2.UnitX.Rotated(dice.Next(360)) * dice.NextSingle() * 1.5f * halfThickness;
                var outside = path.Min(onPath => Vector2.Distance(onPath, point)) - halfThickness;
                // Negative means inside the stroke. Points within 0.4 of its edge are not judged,
                // which leaves room for sampling and flattening errors.
                Assert.True(MathF.Abs(outside) < 0.4f || stroke.Covers(point) == outside < 0f, $"Path {seed} fails at {point}.");
            }

            Vector2 Anywhere() => new Vector2(dice.Next(grid), dice.Next(grid)) * 100f / grid;
            BezierSegment Between(Vector2 from, Vector2 to) => curved ? new(from, Anywhere(), Anywhere(), to) : MakeLine(from, to);
        }
    }

    [Fact]
    public void A_corner_knows_where_its_inner_edges_cross()
    {
        var east = MakeLine(new(-10f, 0f), Vector2.Zero);

        // The inner edges cross at (-1, 1), which is 1 along the second line and 10 - 1 = 9 along
        // the first. A path that turns straight back has no such crossing and gives null.
        var join = ForeseeJoining(east, MakeLine(Vector2.Zero, new(0f, 7f)), 1f, 10f);

        Assert.True(join is { RoundPosThickness: false });
        AssertNear(new(1f, 9f), new(join.InnerCornerDistFromStart, join.InnerCornerDistToEnd));
        AssertNear(new(1f, -1f), join.NegThicknessClosingPoint);
        AssertNear(new(-1f, 1f), join.InnerCornerVertex);
        Assert.Null(ForeseeJoining(east, FlipSegment(east), 1f, 10f));
    }

    [Fact]
    public void A_rectangles_border_is_a_frame()
    {
        TessellateRectBorder(new(0, 0, 10, 4), 0.5f, out var vertices, out var indices);

        Assert.Equal((16, 24, 11 * 5 - 9 * 3.0), (vertices.Length, indices.Length, new Geometry(vertices, indices).Area()));
    }
}
