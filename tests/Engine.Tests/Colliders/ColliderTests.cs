/*
 * Checks the geometry of colliders: points inside shapes, areas that overlap them and rays that
 * hit them. Most tests put their shapes on the shared `m_Object`, whose pose they change to see
 * that the answers follow without a step of the host. Expected values are chosen close to the
 * borders, so that a test by bounding box alone would fail.
 */
namespace Tests.Colliders;

public sealed class ColliderTests : GameTest
{
    /// <summary>A cup, 3 wide and 3 high, with a dent of 1 by 2 from the top.</summary>
    private static readonly Vector2[] s_Cup =
        [new(0f, 0f), new(3f, 0f), new(3f, 3f), new(2f, 3f), new(2f, 1f), new(1f, 1f), new(1f, 3f), new(0f, 3f)];

    private readonly SceneObject m_Object = new("shape");

    /// <summary>
    /// The points are one in the left wall, one in the dent, one on the outer corner and one level
    /// with the wall but outside.
    /// </summary>
    [Theory]
    [InlineData(0.5f, 1f, true)]
    [InlineData(1.5f, 2f, false)]
    [InlineData(3f, 3f, true)]
    [InlineData(-1f, 1f, false)]
    public void A_polygon_holds_its_edges_but_not_its_dents(float x, float y, bool expected) =>
        Assert.Equal(expected, Cup().Contains(new(x, y)));

    [Theory]
    [InlineData(typeof(BoxShape), true)]
    [InlineData(typeof(CircleShape), false)]
    public void A_shape_follows_its_objects_pose_and_switch_at_once(Type type, bool hasCorners)
    {
        var shape = (Collider2D)m_Object.Add(type);
        shape.Offset = Vector2.UnitX;

        // The offset (1, 0) is scaled to (-4, 0) and turned to (0, -4), so the centre is (10, -4).
        // The turn also swaps the sides: the shape reaches 2 up and down but 1 to left and right,
        // so y = -5.9 is inside and x = 11.1 outside.
        m_Object.Transform.SetLocalPose(new(10f, 0f, 5f), Turns.AboutZ(90f), new(-4f, 2f, 1f));
        Assert.Equal((true, false), (shape.Contains(new(10f, -5.9f)), shape.Contains(new(11.1f, -4f))));
        // This point is near a corner: the box holds it, the squashed circle does not.
        Assert.Equal(hasCorners, shape.Contains(new(10.9f, -5.9f)));

        shape.Enabled = false;
        // `Contains` respects the switch, `ShapeContains` asks for the bare geometry.
        Assert.Equal((false, true), (shape.Contains(new(10f, -4f)), shape.ShapeContains(new(10f, -4f))));

        // A scale of zero cannot be inverted; the answer must be a plain no and not a result of
        // dividing by zero.
        m_Object.Transform.LocalScale = Vector3.Zero;
        Assert.False(shape.ShapeContains(new(3f, 3f)));
    }

    /// <summary>
    /// In order: inside the dent, inside both shapes, around both, a strip that crosses both with
    /// no corner in either, a near miss, and an empty area beside them. The near miss starts at
    /// (0.4, 0.4), which is 0.57 from the centre of a disc of radius 0.5, though their bounding
    /// boxes overlap.
    /// </summary>
    [Theory]
    [InlineData(1.2f, 1.5f, 0.6f, 5f, false, false)]
    [InlineData(0.1f, 0.1f, 0.1f, 0.1f, true, true)]
    [InlineData(-9f, -9f, 20f, 20f, true, true)]
    [InlineData(-9f, 0.2f, 20f, 0.1f, true, true)]
    [InlineData(0.4f, 0.4f, 1f, 1f, true, false)]
    [InlineData(4f, 0f, 1f, 0f, false, false)]
    public void An_area_overlaps_the_shapes_that_it_crosses_holds_or_lies_in(float x, float y, float w, float h, bool cup, bool disc)
    {
        var (polygon, circle) = (Cup(), m_Object.Add<CircleShape>());

        var found = Collider2D.FindOverlapping(new(x, y, w, h), ~0, []);

        Assert.Equal((cup, disc), (found.Contains(polygon), found.Contains(circle)));
    }

    [Fact]
    public void Only_enabled_colliders_of_the_wanted_layers_overlap()
    {
        // The boxes get layers 28 to 31. One is disabled, one destroyed and layer 30 is masked
        // out, which leaves layer 31, the sign bit of the mask.
        var boxes = Enumerable.Range(28, 4).Select(layer => new SceneObject("box") { RenderLayer = layer }.Add<BoxShape>()).ToArray();
        boxes[0].Enabled = false;
        boxes[1].DestroyNow();

        Assert.Equal([boxes[3]], Collider2D.FindOverlapping(new(-1f, -1f, 2f, 2f), ~(1 << 30), []));
    }

    /// <summary>
    /// Doubled in size, block and ball begin at z = -1, 9 away from the start, and the flat quad
    /// lies 10 away. A reach of 9.5 therefore stops short of the quad. At (0.9, 0.9) the ray is
    /// 1.27 from the axis and misses the ball of radius 1. From z = 2 everything lies behind.
    /// </summary>
    [Theory]
    [InlineData(0f, 0f, -10f, 20f, true, true, true)]
    [InlineData(0.9f, 0.9f, -10f, 20f, true, false, true)]
    [InlineData(1.1f, 0f, -10f, 20f, false, false, false)]
    [InlineData(0f, 0f, -10f, 9.5f, true, true, false)]
    [InlineData(0f, 0f, -10f, 8f, false, false, false)]
    [InlineData(0f, 0f, 2f, 20f, false, false, false)]
    public void A_ray_hits_only_what_lies_ahead_within_its_reach(float x, float y, float z, float reach, bool block, bool ball, bool mesh)
    {
        // The negative scale mirrors the shapes and turns the triangles' winding round, which must
        // not hide them from the ray.
        m_Object.Transform.LocalScale = new(-2f, 2f, 2f);
        var ray = new Ray(new(x, y, z), Vector3.UnitZ);

        Assert.Equal((block, ball), (m_Object.Add<BlockShape>().IsHitBy(ray, reach), m_Object.Add<BallShape>().IsHitBy(ray, reach)));
        Assert.Equal(mesh, TriangleMesh.Quad().IsHitBy(m_Object.Transform.LocalToScene, ray, reach));
    }

    private PolygonShape Cup() => m_Object.Author<PolygonShape>(cup => cup.Points = s_Cup);
}
