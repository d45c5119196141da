/*
 * Checks movement along a path of line segments: points by distance, closest points, bodies that
 * travel on the path and axles that join two bodies. All tests share an L-shaped path of length 2
 * that goes right for one unit and then up for one. Velocities are added to a body's distance when
 * ApplyVelocity is called, so limits must be applied before that call.
 */
using VantoPaths;

namespace Tests.Paths;

public sealed class PathTests : GameTest
{
    private readonly Path m_Corner = new SceneObject("corner").Author<Path>(path => path.m_Data = new()
    {
        Vertices = [new(0f, 0f), new(1f, 0f), new(1f, 1f)],
        Tangents = [Vector2.UnitX, Vector2.UnitY, Vector2.UnitY],
        Distances = [0f, 1f, 2f],
    });

    /// <summary>
    /// Distances outside 0 to 2 are clamped to the ends. At the corner, distance 1, the tangent is
    /// still that of the first segment.
    /// </summary>
    [Theory]
    [InlineData(1.5f, 1f, 0.5f, 1.5f, 1f)]
    [InlineData(1f, 1f, 0f, 1f, 0f)]
    [InlineData(-3f, 0f, 0f, 0f, 0f)]
    [InlineData(9f, 1f, 1f, 2f, 1f)]
    public void A_point_stays_on_the_path_and_has_the_tangent_that_leads_to_it(float asked, float x, float y, float distance, float up) =>
        Assert.Equal(new(new(x, y), new(1f - up, up), distance, m_Corner), m_Corner.GetPointAt(asked));

    /// <summary>
    /// From (2, 0) both segments are nearest at the corner (1, 0), and the first wins, so the
    /// tangent points right.
    /// </summary>
    [Theory]
    [InlineData(2f, 0f, 1f, 0f)]
    [InlineData(0.5f, -1f, 0.5f, 0f)]
    [InlineData(3f, 0.25f, 1.25f, 1f)]
    public void The_closest_point_lies_on_the_earlier_of_two_equally_near_segments(float x, float y, float distance, float up)
    {
        var point = m_Corner.Data!.GetClosestPointOnPath(new(x, y));

        Assert.Equal((distance, up, m_Corner.GetPointAt(distance).Position), (point.Distance, point.Tangent.Y, point.Position));
    }

    [Fact]
    public void A_body_follows_the_path_as_it_is_placed_and_keeps_its_depth()
    {
        m_Corner.Transform.SetLocalPose(new(10f, 0f, 0f), Turns.AboutZ(90f), new(2f));
        var body = Body(0.25f);
        (body.Transform.LocalZ, body.PathVelocity) = (3f, 0.25f);

        body.ApplyVelocity();

        // Distance 0.25 + 0.25 = 0.5 is (0.5, 0) on the path; scaled by 2, turned by 90 degrees
        // and moved by 10 it is (10, 1). The body's z of 3 stays.
        Assert.True(body.Transform.Position.IsNear(new(10f, 1f, 3f)));
        // The result is relative to the body's point and tangent and is not divided by the path's
        // scale: (9, 3) lies 2 ahead of (10, 1) and 1 to the left.
        Assert.True(body.PathPosition.InverseTransformPoint(new(9f, 3f)).IsNear(new(2f, 1f)));
    }

    [Fact]
    public void A_body_that_is_cloned_with_its_path_goes_on_from_its_place_on_the_copy()
    {
        var body = Body(0.25f);
        body.Transform.SetParent(m_Corner.Transform);
        body.PathVelocity = 0.25f;
        var path = m_Corner.Clone();
        var copy = path.GetInChildren<PathBody>()!;

        copy.ApplyVelocity();

        // The comparison includes the path itself, so the copied body must refer to the copied
        // path.
        Assert.Equal(path.GetPointAt(0.5f), copy.PathPosition);
    }

    /// <summary>
    /// Bodies at (0.5, 0) and (1, 0.5) give 45 degrees. When they are too close, or the left one is
    /// ahead, the result is the tangent at the right body.
    /// </summary>
    [Theory]
    [InlineData(0.5f, 1.5f, 45f)]
    [InlineData(0.998f, 1.002f, 90f)]
    [InlineData(1.5f, 0.5f, 0f)]
    public void An_axle_points_from_body_to_body_unless_they_are_too_close(float left, float right, float degrees) =>
        Assert.Equal(degrees, Axle(left, right).Degrees, 1e-3f);

    [Theory]
    [InlineData(-0.5f, 0.3f, 0f)]
    [InlineData(9f, -0.7f, 1.5f)]
    [InlineData(0.5f, 0f, 0.7f)]
    public void An_axle_is_braked_at_the_ends_so_that_it_keeps_its_length(float velocity, float force, float left)
    {
        var axle = Axle(0.2f, 0.7f);
        axle.SetVelocity(velocity);
        axle.ClampVelocity(2f);

        // The returned force is the correction applied to both bodies. A velocity of 9 is first
        // clamped to 2, which would take the right body to 2.7, so -0.7 stops it at the end and
        // leaves the left one at 1.5.
        Assert.Equal(force, axle.ApplyBounds(), 1e-5f);
        axle.ApplyVelocity();

        Assert.Equal(left, axle.LeftBody!.PathPosition.Distance, 1e-5f);
        Assert.Equal(left + 0.5f, axle.RightBody!.PathPosition.Distance, 1e-5f);
    }

    private PathBody Body(float distance) => new SceneObject("body").Author<PathBody>(b => b.PathPosition = m_Corner.GetPointAt(distance));

    private PathBodyTangent Axle(float left, float right) =>
        new SceneObject("axle").Author<PathBodyTangent>(axle => (axle.m_LeftBody, axle.m_RightBody) = (Body(left), Body(right)));
}
