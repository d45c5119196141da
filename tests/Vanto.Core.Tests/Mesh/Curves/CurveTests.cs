/*
 * Checks the vector maths beneath the shapes: matrices, bounds, curve lengths, roots,
 * intersections, arcs and rounded rectangles. The tests are independent of one another and compare
 * results with values worked out by hand or, for lengths, with a fine polyline. In a path, a curve
 * ends at the P0 of the following entry, so n curves take n + 1 entries and the last P0 is the end
 * point.
 */
using Clipper2Lib;
using VantoVectorGraphics;
using static Tests.Shapes.Sketch;
using static VantoVectorGraphics.VectorUtils;

namespace Tests.Shapes;

public sealed class CurveTests
{
    [Fact]
    public void Matrices_compose_right_to_left_and_undo_themselves()
    {
        var matrix = Matrix2D.Translate(new(3f, 4f)) * Matrix2D.RotateLH(MathF.PI / 2f) * Matrix2D.SkewX(MathF.PI / 4f);
        Matrix2DDouble wide = matrix;

        // The skew acts first and takes (1, 1) to (2, 1), the left-handed quarter turn gives (1,
        // -2), and the translation ends at (4, 2).
        AssertNear(new(4f, 2f), matrix * Vector2.One);
        Assert.True(matrix.Inverse() * matrix == Matrix2D.identity && wide.Inverse() * wide == Matrix2DDouble.identity);
        // A matrix that flattens an axis has no inverse; zero is returned instead of infinities.
        Assert.Equal(Matrix2D.zero, Matrix2D.Scale(new(0f, 2f)).Inverse());
        Assert.Equal((3f, 4.0), (matrix[0, 2], wide[5]));
        Assert.Throws<IndexOutOfRangeException>(() => matrix[6]);
    }

    [Fact]
    public void Integer_bounds_bear_negative_sizes_and_exclude_their_high_edges()
    {
        var bounds = Bounds(new Paths64 { Clipper.MakePath([5, 7, 9, 3]), Clipper.MakePath([6, 20]) });

        Assert.Equal(new RectLong(5, 3, 4, 17), bounds);
        Assert.False(bounds.Contains(new(9, 5)) || bounds.Overlaps(new(9, 0, 5, 50)));
        // A width of -4 from x = 10 covers 6 to 10. Setting xMin moves the low edge to 2 and keeps
        // the high edge at 10, which makes the width 8.
        Assert.Equal(new RectLong(2, 0, 8, 1), new RectLong(10, 0, -4, 1) { xMin = 2 });
    }

    /// <summary>
    /// The slope of the height has a squared term proportional to first - second. Equal handles
    /// leave a linear equation with its peak at t = 0.5, and nearly equal ones must not lose
    /// precision by dividing by that tiny term.
    /// </summary>
    [Theory]
    [InlineData(2f, 1f, 1.1547005f)]
    [InlineData(1f, 1f, 0.75f)]
    [InlineData(1f, 1.0000001f, 0.75f)]
    public void Bounds_find_the_bulge_of_an_arch(float first, float second, float height) =>
        Assert.Equal(height, Bounds(BezierSegmentToPath(new(new(0, 0), new(0, first), new(1, second), new(1, 0)))).Height, 1e-5f);

    [Theory]
    [InlineData(0.01f)]
    [InlineData(100f)]
    [InlineData(-1e15f)]
    public void Lengths_agree_with_a_fine_polyline(float scale)
    {
        var dice = new Random(3);
        for (var i = 0; i < 50; i++)
        {
            var curve = i % 2 == 0 ? MakeLine(Anywhere(), Anywhere()) : new(Anywhere(), Anywhere(), Anywhere(), Anywhere());
            // The precision asked for shrinks with small curves, and the tolerance below is half a
            // percent of the scale. Both use its absolute value because the scale may be negative.
            var length = SegmentLength(curve, MathF.Min(0.001f, MathF.Abs(scale) / 1e4f));

            Assert.Equal(SegmentLengthIterative(curve, 1000), length, MathF.Abs(scale) / 200f);
        }

        Vector2 Anywhere() => new Vector2(dice.NextSingle(), dice.NextSingle()) * scale;
    }

    [Fact]
    public void Roots_and_crossings_are_found_with_and_without_a_cubic_term()
    {
        BezierSegment arch = new(new(0, 0), new(0, 1), new(1, 1), new(1, 0));

        // Coefficients run from the cubic term down, and the roots come in this fixed order. Those
        // outside 0 to 1 are left out, such as the -1 of the next equation.
        Assert.Equal([0.8f, 0.2f, 0.5f], CubicRoots(1, -1.5, 0.66, -0.08).Select(root => MathF.Round(root, 4)));
        Assert.Empty(CubicRoots(1, 0, 0, 1));
        Assert.Equal(0.5f, Assert.Single(FindBezierLineIntersections(arch, new(0.5f, 0f), new(0.5f, 2f))), 1e-5f);
        // The arch has the height 3t(1 - t), which is 0.5625 at t = 0.25 and 0.75. The results are
        // positions along the curve, not points.
        Assert.Equal([0.25f, 0.75f], FindBezierLineIntersections(arch, new(-1f, 0.5625f), new(2f, 0.5625f)).Order());
        Assert.Equal(new Vector2(1f, 1f), IntersectLineSegments(new(0, 0), new(4, 4), new(0, 2), new(1, 1)));
        // The lines would meet at (2, 2), beyond the end of the second segment, and a miss is
        // reported as a point that isn't finite.
        Assert.False(float.IsFinite(IntersectLineSegments(new(0, 0), new(4, 4), new(0, 4), new(1, 3)).X));
    }

    [Theory]
    [InlineData(0f, -90f, 1)]
    [InlineData(30f, 45f, 1)]
    [InlineData(10f, 135f, 2)]
    [InlineData(0f, 229f, 3)]
    [InlineData(50f, 360f, 4)]
    public void An_arc_runs_from_its_start_through_its_sweep(float start, float sweep, int curves)
    {
        var arc = MakeArc(Vector2.One, start * Maths.RadiansPerDegree, sweep * Maths.RadiansPerDegree, 2f);

        // A curve covers at most a quarter turn, so 229 degrees need three.
        Assert.Equal(curves + 1, arc.Length);
        AssertNear(Vector2.One + 2f * Vector2.UnitX.Rotated(start), arc[0].P0);
        AssertNear(Vector2.One + 2f * Vector2.UnitX.Rotated(start + sweep), arc[^1].P0);
    }

    [Theory]
    [InlineData(10f, false, true, -1.34f, 0f)]
    [InlineData(10f, true, true, -18.66f, 0f)]
    [InlineData(10f, true, false, 0f, 18.66f)]
    [InlineData(1f, false, false, 0f, 5f)]
    [InlineData(0f, false, true, 0f, 0f)]
    [InlineData(1e6f, false, true, 0f, 0f)]
    public void An_elliptical_arc_picks_its_side_and_size_by_its_flags(float radius, bool largeArc, bool sweep, float low, float high)
    {
        // The centre lies 8.66 from the chord for a radius of 10, so the arc rises 10 - 8.66 =
        // 1.34 or, as the large arc, 18.66. A radius of 1 can't span the chord and grows to 5,
        // while a radius of 0 gives a straight line. The rotation of 0.7 has no effect on equal
        // radii.
        var path = BuildEllipsePath(new(0f, 0f), new(10f, 0f), 0.7f, radius, radius, largeArc, sweep);

        AssertNear(new(low, high), new(Bounds(path).Y, Bounds(path).YMax), 0.01f);
        Assert.Equal(new Vector2(10f, 0f), path[^1].P0);
    }

    [Fact]
    public void Corner_radii_are_cut_to_half_the_rectangle()
    {
        var radius = new Vector2(100f);

        var ellipse = BuildRectangleContour(new(1, 1, 10, 4), radius, radius, radius, radius);

        // The radii are cut to 5 and 2, which uses up the straight sides and leaves four curves of
        // an ellipse.
        Assert.Equal(4, ellipse.Segments.Length);
        Assert.Equal(Math.PI * 5 * 2, Draw(Filled(ellipse)).Area(), 0.1);
    }
}
