/*
 * Checks the meshes drawn along a curve, the walk over its points and the anchors that ride on it.
 * Straight lays the curve flat from x = -2 to x = 2 and steps one frame to have the mesh built, so
 * widths and areas can be worked out by hand. The rig test keeps the curve's default controls
 * instead and updates the rig directly, without a frame.
 */
using VantoPlayset.Bezier;
using VantoPlayset.Core;
using VantoPlayset.Rigs;
using VantoPlayset.Utils;

namespace Tests;

public sealed class BezierTests : GameTest
{
    /// <summary>
    /// Two vertices at each of 24 samples make 48, and 23 quads of six indices make 138. The two
    /// widths are measured from the middle line, so the area is 4 * (first + last).
    /// </summary>
    [Theory]
    [InlineData(BezierRenderer.ThicknessMode.Constant, 0.125f, 0.125f)]
    [InlineData(BezierRenderer.ThicknessMode.Linear, 0.05f, 0.1f)]
    [InlineData(BezierRenderer.ThicknessMode.Curve, 0.1f, 0.2f)]
    public void A_straight_strip_is_as_wide_as_its_mode_says(BezierRenderer.ThicknessMode mode, float first, float last)
    {
        var mesh = Straight<BezierRenderer>(curve => curve.Thickness = mode).MeshRenderer!.Mesh!;

        Assert.Equal((48, 138), (mesh.VertexCount, mesh.Indices.Length));
        Assert.True(mesh.Positions[0].IsNear(new(-2f, -first, 0f)) && mesh.Positions[47].IsNear(new(2f, last, 0f)));
        Assert.Equal(4f * (first + last), mesh.Area(), 1e-2f);
    }

    /// <summary>
    /// A stretch has four vertices of its own, 23 * 4 = 92, and a disc has a centre and twelve rim
    /// points, 24 * 13 = 312. A twelve-sided disc has the area 3 * r * r, here with r = 0.125.
    /// </summary>
    [Fact]
    public void A_tube_is_its_stretches_and_a_disc_on_every_sample()
    {
        var mesh = Straight<KnobAndTubeBezierRenderer>(_ => { }).MeshRenderer!.Mesh!;

        Assert.Equal((404, 1002), (mesh.VertexCount, mesh.Indices.Length));
        Assert.Equal(4f * 0.25f + 24 * 3f * 0.125f * 0.125f, mesh.Area(), 1e-3f);
    }

    [Theory]
    [InlineData(BezierRenderer.UpdateMode.Continuous, 6f)]
    [InlineData(BezierRenderer.UpdateMode.Once, 2f)]
    [InlineData(BezierRenderer.UpdateMode.Manual, null)]
    public void Only_a_continuous_strip_follows_its_points_and_that_costs_no_memory(BezierRenderer.UpdateMode mode, float? end)
    {
        var curve = Straight<BezierRenderer>(curve => curve.m_UpdateMode = mode);
        curve.SampleCount = 5;
        curve.EndPoint!.LocalXY = new(5f, 0f);
        // This frame takes up the new sample count and the end at 5, so the measured frame has
        // nothing left but to follow the end to 6. A manual strip has no renderer by then, hence
        // the null.
        Host.Step();
        curve.EndPoint.LocalXY = new(6f, 0f);

        Assert.Equal(0, AllocatedBy(() => Host.Step()));
        Assert.Equal(end, curve.MeshRenderer?.Bounds.Max.X);
    }

    /// <summary>
    /// The range is given backwards and beyond the end. It is walked from 0.5 to 1, which lie at x
    /// = 0 and x = 2.
    /// </summary>
    [Fact]
    public void Points_are_walked_upwards_within_the_curve()
    {
        var curve = Straight<BezierRenderer>(_ => { });
        List<float> xs = [];

        for (var points = curve.GetPointsEnumerator(2, new(3f, 0.5f)); points.MoveNext();) xs.Add(points.Current.X);

        Assert.Equal([0f, 2f], xs);
    }

    /// <summary>
    /// A tilt of 0.5 gives half of a steepness of 45 degrees, and a negative tilt turns the other
    /// way. The curve is shifted by the root's place, (10, 3).
    /// </summary>
    [Theory]
    [InlineData(0f, 0.5f, false, -2f, 22.5f)]
    [InlineData(1f, 0.5f, false, 2f, 22.5f)]
    [InlineData(1f, -0.5f, false, 2f, -22.5f)]
    [InlineData(0f, 1f, true, -2f, 135f)]
    public void A_rig_brings_an_anchor_to_its_point_and_tilts_it_by_steepness(float at, float tilt, bool inverted, float x, float degrees)
    {
        var root = Make.Place("tube", new(10f, 3f));
        var (rig, curve) = (root.Add<RigDriver>(), root.Author<BezierRenderer>());
        var dock = root.Author<BezierDock>(it => it.m_BezierRenderer = curve);
        root.Author<BezierDriver>(it => (it.m_BezierDock, it.m_BezierRenderer) = (dock, curve));
        var rider = Make.Place("rider").Author<Rotatable>();
        rider.Object.Author<BezierAnchor>(it =>
            (it.Dock, it.CurveProgress, it.m_RotationAmount, it.m_InvertedRotation) = (dock, at, tilt, inverted));

        rig.UpdateRig();

        Assert.Equal(new(10f + x, 3f), rider.Position);
        Assert.Equal(degrees, rider.GlobalDegrees, 1e-3f);
    }

    private T Straight<T>(Action<T> setUp) where T : BezierRenderer
    {
        var curve = Make.Place("curve").Author(setUp);
        (curve.StartControl!.LocalXY, curve.EndControl!.LocalXY) = (new(-1f, 0f), new(1f, 0f));
        Host.Step();
        return curve;
    }
}
