/*
 * Checks that PolygonTessellator covers exactly what the fill rule asks for, using seeded random
 * contours and nested squares. AreaBySlabs works out the expected area of the scribbles
 * independently, by sweeping over heights. The rounding test compares the triangles with the
 * polygon library's area of the outline they were made from.
 */
using Clipper2Lib;
using VantoPolygon;

namespace Tests.Shapes;

public sealed class PolygonTessellatorTests
{
    // A coarse grid makes shared corners, corners on edges and overlapping edges the rule; a fine one makes crossings.
    [Theory]
    [InlineData(FillRule.NonZero, 5)]
    [InlineData(FillRule.EvenOdd, 5)]
    [InlineData(FillRule.NonZero, 20)]
    [InlineData(FillRule.EvenOdd, 20)]
    [InlineData(FillRule.NonZero, 1_000_000)]
    [InlineData(FillRule.EvenOdd, 1_000_000)]
    public void Scribbles_are_filled_without_gaps_or_overlaps(FillRule rule, int grid)
    {
        const long Size = 10_000_000;
        for (var seed = 0; seed < 300; seed++)
        {
            var dice = new Random(seed);
            Paths64 contours = [.. Enumerable.Range(0, dice.Next(1, 5)).Select(_ => Scribble())];

            var (points, indices) = PolygonTessellator.Tessellate(contours, rule);

            var areas = indices.Chunk(3).Select(corners => Clipper.Area(new Path64(corners.Select(i => points[i])))).ToList();
            // Dividing by Size twice turns the error into a fraction of the whole square, whatever
            // the size of the coordinates.
            var error = Math.Abs(areas.Sum() - AreaBySlabs(contours, rule)) / Size / Size;
            Assert.True(error < 1e-5 && areas.All(area => area >= 0), $"Scribble {seed} is off by {error}.");

            Path64 Scribble() => [.. Enumerable.Range(0, dice.Next(3, 12)).Select(_ => new Point64(Anywhere(), Anywhere()))];
            // Size is a long, so the product does not overflow an int. Grid 5 gives multiples of
            // 2,000,000 up to 8,000,000.
            long Anywhere() => dice.Next(grid) * Size / grid;
        }
    }

    // At a size of a few units nearly every crossing is rounded onto or across some other edge.
    [Fact]
    public void Rounded_crossings_never_make_triangles_overlap_or_go_missing()
    {
        for (var seed = 0; seed < 300; seed++)
        {
            var dice = new Random(seed);
            Path64 scribble = [.. Enumerable.Range(0, 20).Select(_ => new Point64(dice.Next(-9, 9), dice.Next(-9, 9)))];
            // The crossings are rounded in this step, so the triangles are measured against the
            // rounded outline and not the scribble. With whole coordinates, areas are multiples of
            // one half and can be compared exactly.
            var outline = PolygonTessellator.Outline([scribble], FillRule.EvenOdd);

            var (points, indices) = PolygonTessellator.Tessellate(outline, FillRule.NonZero);

            Assert.Equal(Clipper.Area(outline), indices.Chunk(3).Sum(corners => Clipper.Area(new Path64(corners.Select(i => points[i])))));
        }
    }

    [Fact]
    public void Holes_and_islands_take_no_extra_points()
    {
        Paths64 nested = [.. Enumerable.Range(1, 3).Select(ring => new Rect64(-ring * 10, -ring * 10, ring * 10, ring * 10).AsPath())];

        var (points, indices) = PolygonTessellator.Tessellate(nested, FillRule.EvenOdd);

        // The outer frame has 8 corners and one hole, which takes 8 triangles; the inner island
        // takes 2.
        Assert.Equal((12, 8 + 2), (points.Count, indices.Count / 3));
    }

    // Between two heights at which nothing ends or crosses, the filled width changes linearly.
    private static double AreaBySlabs(Paths64 contours, FillRule rule)
    {
        // Level edges bound no width and would cause a division by zero in the slope.
        var edges = contours.SelectMany(ring => ring.Zip([.. ring.Skip(1), ring[0]])).Where(edge => edge.First.Y != edge.Second.Y)
            .Select(edge => (From: edge.First, To: edge.Second, Step: edge.Second - edge.First))
            .Select(edge => (edge.From, edge.To, Slope: (double)edge.Step.X / edge.Step.Y))
            .Select(edge => (Y0: edge.From.Y, Y1: edge.To.Y, edge.Slope, X0: edge.From.X - edge.Slope * edge.From.Y)).ToList();
        // Comparing the slopes takes each pair once and leaves out parallel edges. Lines are
        // crossed beyond their ends too, which only adds harmless extra heights.
        var crossings = from a in edges from b in edges where a.Slope > b.Slope select (b.X0 - a.X0) / (a.Slope - b.Slope);
        var heights = edges.SelectMany(edge => new double[] { edge.Y0, edge.Y1 }).Concat(crossings).Distinct().Order().ToList();

        var area = 0.0;
        foreach (var (low, high) in heights.Zip(heights.Skip(1)))
        {
            // The width at mid-height times the slab's height is its exact area, because the width
            // changes linearly.
            var (y, winding, lastX) = ((low + high) / 2, 0, 0.0);
            var cuts = edges.Where(edge => edge.Y0 < y != edge.Y1 < y).Select(edge => (edge.X0 + edge.Slope * y, edge.Y0 < y ? 1 : -1));
            foreach (var (x, direction) in cuts.Order())
            {
                // The winding still belongs to the span left of this cut, so it must be tested
                // before it is updated.
                if (rule == FillRule.EvenOdd ? winding % 2 != 0 : winding != 0) area += (x - lastX) * (high - low);
                (winding, lastX) = (winding + direction, x);
            }
        }

        return area;
    }
}
