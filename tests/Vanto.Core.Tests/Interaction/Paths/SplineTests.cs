/*
 * Checks how a cubic Bezier path is built from knots, evaluated, searched and flattened. Most
 * cases lay their knots along the X axis through Line, so that expected handles, parameters and
 * distances can be worked out by hand.
 */
using VantoPaths;

namespace Tests.Paths;

public sealed class SplineTests
{
    /// <summary>
    /// In the row 0, 1, 4 the end handles reach a quarter of their segments, 0.25 of 1 and 0.75 of
    /// 3, and the middle ones 0.5 each way. A repeated knot draws its handles in to zero length.
    /// </summary>
    [Theory]
    [InlineData(new[] { 0f, 1f }, new[] { 0f, 0.25f, 0.75f, 1f })]
    [InlineData(new[] { 0f, 1f, 4f }, new[] { 0f, 0.25f, 0.5f, 1f, 1.5f, 3.25f, 4f })]
    [InlineData(new[] { 0f, 1f, 1f }, new[] { 0f, 0.25f, 1f, 1f, 1f, 1f, 1f })]
    public void Handles_reach_out_by_the_distances_to_the_neighbours(float[] knots, float[] expected) =>
        Assert.Equal(expected, Line(knots).GetControlVerts().Select(vertex => vertex.X));

    [Fact]
    public void A_closed_spline_wraps_round_without_a_kink()
    {
        var loop = new CubicBezierPath([Vector3.Zero, new(3f, 0f, 0f), new(3f, 4f, 0f)], CubicBezierPath.Type.Closed);

        // Three segments share their ends, so 3 * 3 + 1 = 10 vertices; 12 is 3 + 4 + 5, the
        // straight sides.
        Assert.Equal((10, 12f), (loop.GetNumControlVerts(), loop.ComputeApproxLength()));
        Assert.Equal((loop.GetPoint(2.5f), Vector3.Zero), (loop.GetPoint(-0.5f), loop.GetPoint(3f)));
        Assert.True(loop.GetTangent(0f).IsNear(loop.GetTangent(3f)));
        Assert.Equal(3f, loop.GetTangent(0f).Length(), 1e-5f);
    }

    [Theory]
    [InlineData(0.001f)]
    [InlineData(1e-20f)]
    public void The_closest_parameter_is_found_despite_spare_vertices_and_at_any_threshold(float threshold)
    {
        var spline = Line(0f, 1f, 2f);
        // The eighth vertex completes no segment and must be ignored. A threshold of 1e-20 is
        // finer than floats near 1.5 can resolve, yet the search has to end.
        spline.SetControlVerts([.. spline.GetControlVerts(), Vector3.Zero], CubicBezierPath.Type.Open);

        Assert.Equal(1.5f, spline.ComputeClosestParam(new(1.5f, 0.1f, 0f), threshold), 0.002f);
    }

    [Fact]
    public void What_cannot_be_evaluated_is_refused()
    {
        var spline = Line(0f, 1f);
        Assert.Throws<ArgumentOutOfRangeException>(() => Line(0f));
        Assert.Throws<ArgumentOutOfRangeException>(() => spline.GetPoint(float.NaN));

        spline.Clear();
        Assert.Throws<InvalidOperationException>(() => spline.GetPoint(0f));
    }

    [Fact]
    public void Flattening_gives_unit_tangents_and_rising_distances_even_where_knots_repeat()
    {
        // The segment between the two knots at 2 has no length, hence no direction of its own.
        var flattener = SceneObject.Asleep("track").Author<SplinePathFlattener>(flattener => flattener.Bezier = Line(0f, 2f, 2f, 5f));

        var data = flattener.Flatten();

        Assert.Same(data, flattener.Path?.Data);
        Assert.Equal((33, 33, 5f), (data.Vertices.Length, data.Tangents.Length, data.Length));
        Assert.All(data.Tangents, tangent => Assert.Equal(Vector2.UnitX, tangent));
        Assert.Equal(data.Vertices.Select(vertex => vertex.X), data.Distances);
    }

    private static CubicBezierPath Line(params float[] knots) => new([.. knots.Select(x => new Vector3(x, 0f, 0f))]);
}
