/*
 * Checks which touches an area takes, what it reports about them and how its shape and priority
 * are found. Square builds an area of two by two units whose observer writes each event into
 * m_Diary, and Pixel turns scene points into the screen points that the host presses. Events reach
 * the diary only when the host steps, so a release or cancel is followed by a step.
 */
using VantoApp;
using VantoTouch;
using VantoUtils;

namespace Tests.Touches;

public sealed class TouchAreaTests : GameTest
{
    /// <summary>
    /// The parent matters: the last test looks for the main camera from the root of this tree.
    /// </summary>
    private readonly Camera m_Camera = new SceneObject("camera", new SceneObject("root").Transform).Add<Camera>();
    /// <summary>
    /// Entries do not say which area wrote them, so a test with two areas has to silence one.
    /// </summary>
    private readonly List<string> m_Diary = [];

    public TouchAreaTests() => m_Camera.Transform.Position = new(0f, 0f, -10f);

    [Theory]
    [InlineData(false, "down up")]
    [InlineData(true, "down exit exit up")]
    public void A_finger_that_came_down_inside_stays_with_the_area_wherever_it_goes(bool detectsExit, string expected)
    {
        // Unbound touches are allowed here to show that coming back in is not reported as "enter"
        // for a finger the area already holds. Each way out is told if asked for, and the release
        // is told even though it happens outside.
        var area = Square<TouchArea>();
        (area.DetectTouchExit, area.UseUnboundTouches) = (detectsExit, true);

        Host.Press(Pixel(0f)).Hold(1).DragTo(Pixel(3f), 4).DragTo(Pixel(0f), 4).DragTo(Pixel(3f), 4).Release();
        Host.Step();

        Assert.Equal(expected, string.Join(' ', m_Diary));
    }

    [Theory]
    [InlineData(false, "")]
    [InlineData(true, "enter cancelled")]
    public void A_finger_that_slides_in_is_taken_only_on_request(bool takesUnbound, string expected)
    {
        Square<TouchArea>().UseUnboundTouches = takesUnbound;

        Host.Press(Pixel(3f)).Hold(1).DragTo(Pixel(0f), 8).Cancel();
        Host.Step();

        Assert.Equal(expected, string.Join(' ', m_Diary));
    }

    [Fact]
    public void An_area_hides_what_is_behind_it_unless_it_passes_touches_through_or_is_off()
    {
        Square<TouchArea>();
        var front = Square<TouchArea>();
        front.Priority = 1;
        // With the front observer off, whatever reaches the diary comes from the area behind. The
        // front area still swallows the first tap.
        front.Get<TouchAreaObserver>()!.Enabled = false;
        Host.Tap(Pixel(0f));
        Assert.Empty(m_Diary);

        front.PassTouchesThrough = true;
        Host.Tap(Pixel(0f));
        (front.Enabled, front.PassTouchesThrough) = (false, false);
        Host.Tap(Pixel(0f));

        Assert.Equal(["down", "up", "down", "up"], m_Diary);
        // Switching the area off has also taken it out of the dispatcher.
        Assert.Null(TouchDispatcher.Instance!.SingleTouchHandler.GetBinding(front));
    }

    [Fact]
    public void A_turned_rectangle_counts_with_the_upright_box_around_it_and_only_through_a_camera()
    {
        var area = Square<TouchArea>();
        // Turned by 45 degrees, the square reaches 1.414 from its centre, so its box ends at x =
        // 2.414. The point (2.4, 1.4) is outside the square but in a corner of the box, while 2.45
        // is beyond both.
        area.Transform.SetLocalPose(new(1f, 0f, 4f), Turns.AboutZ(45f), Vector3.One);

        Assert.True(area.HitTest(Pixel(2.4f, 1.4f)));
        Assert.False(area.HitTest(Pixel(2.45f)));
        area.Camera = null;
        Assert.False(area.HitTest(Pixel(1f)));
    }

    [Fact]
    public void An_authored_area_covers_what_is_drawn_below_it_and_can_keep_that_as_its_rectangle()
    {
        var area = new SceneObject("toy").Author<TouchArea>();
        area.Transform.SetLocalPose(new(1f, 1f, 2f), Quaternion.Identity, new(2f, 2f, 1f));
        Assert.Equal(new(new(1f, 1f, 2f), default), area.Bounds);
        foreach (var x in new[] { 1f, 2f, 9f })
        {
            var picture = MeshRenderer.AddTo(new("picture", area.Transform), TriangleMesh.Quad());
            picture.Transform.LocalPosition = new(x, 0f, x);
            // The picture at 9 is inactive and must not widen the bounds.
            picture.Object.SetActive(x < 9f);
        }

        new SceneObject("label", area.Transform).Add<Canvas>();

        area.MatchRendererBounds();

        // The active pictures span 0.5 to 2.5 in local x, so the centre is 1.5 and the half width
        // 1. With the scale of 2 and the offset of 1 that is 2 to 6 in the scene: centre 4, size
        // 4. The depth is flattened to the area's own.
        Assert.Equal(new(new(4f, 1f, 2f), new(4f, 2f, 0f)), area.Bounds);
        Assert.Equal((new Vector2(1.5f, 0f), new Vector2(1f, 0.5f)), (area.Center, area.Extents));
    }

    [Theory]
    [InlineData(typeof(CircleShape))]
    [InlineData(typeof(BallShape))]
    public void A_collider_area_hits_only_on_its_shapes_though_they_are_off(Type shape)
    {
        var area = Square<ColliderTouchArea>();
        area.TouchAnywhere = true;
        var collider = new SceneObject("shape", area.Transform).Add(shape);
        collider.Enabled = false;

        // The points lie 0.4 and about 0.57 from the centre, on either side of the shape's edge.
        // TouchAnywhere does not override the shape, and testing must leave the collider off.
        Assert.Equal((true, false), (area.HitTest(Pixel(0.4f)), area.HitTest(Pixel(0.4f, 0.4f))));
        Assert.False(collider.Enabled);
    }

    [Fact]
    public void A_mesh_area_hits_only_on_triangles_and_places_them_itself()
    {
        var area = Square<MeshTouchArea>();
        var holder = new SceneObject("picture", area.Transform).Add<MeshHolder>();
        holder.Mesh = new([Vector3.Zero, Vector3.UnitX, Vector3.UnitY], [0, 1, 2]);
        // This offset must have no effect: the triangle is hit as if it lay at the area. There 0.4
        // + 0.4 is inside its slanted edge, and 0.6 + 0.6 is outside.
        holder.Transform.LocalPosition = new(5f, 0f, 0f);

        Assert.Equal((true, false), (area.HitTest(Pixel(0.4f, 0.4f)), area.HitTest(Pixel(0.6f, 0.6f))));
    }

    [Fact]
    public void An_area_is_fitted_to_a_canvas_rectangle_before_its_first_frame()
    {
        var area = Square<TouchArea>();
        var rect = new SceneObject("label", area.Transform).Add<CanvasRect>();
        (rect.Pivot, rect.Size, rect.Transform.LocalScale) = (Vector2.Zero, new(4f, 2f), new(2f));
        area.Object.Author<FitTouchAreaToRectTransform>(fit => fit.m_RectTransform = rect);
        Assert.Equal(["m_RectTransform is not assigned in Inspector."], TakeWarnings());

        Host.Step();

        // A size of 4 by 2 at scale 2 covers 8 by 4, and the zero pivot puts its lower left corner
        // at the origin, hence centre and half size are both (4, 2).
        Assert.Equal((new Vector2(4f, 2f), new Vector2(4f, 2f)), (area.Center, area.Extents));
    }

    [Fact]
    public void Areas_in_a_depth_group_get_their_priorities_from_its_order()
    {
        var group = new SceneObject("group").Add<DepthGroup>();
        group.CompactOnRemove = true;
        group.Object.Add<DepthGroupTouchAreaPrioritizer>().BasePriority = 10;
        var (a, b) = (Square<TouchArea>(), Square<TouchArea>());

        // Adding a again moves it behind b. Compacting closes the gap it leaves, so b counts as 0
        // and a as 1 on top of the base of 10.
        foreach (var area in new[] { a, b, a }) group.AddElement(area.Object.GetOrAdd<DepthGroupElement>());

        Assert.Equal((11, 10), (a.Priority, b.Priority));
    }

    [Fact]
    public void A_screen_point_is_mapped_to_an_objects_depth_through_the_main_camera_of_its_tree()
    {
        var toy = new SceneObject("toy", m_Camera.Transform.Root).Transform;
        toy.LocalZ = 3f;
        Assert.Null(CameraUtils.FindRootCamera(toy));

        m_Camera.IsMain = true;

        Assert.True(CameraUtils.ScreenToScenePoint(Pixel(1f, 2f), toy).IsNear(new(1f, 2f, 3f)));
    }

    /// <summary>
    /// Going through the camera keeps the tests free of screen sizes.
    /// </summary>
    private Vector2 Pixel(float x, float y = 0f) => m_Camera.SceneToScreen(new(x, y, 0f)).XY();

    private T Square<T>() where T : TouchArea
    {
        var area = new SceneObject("area").Add<T>();
        (area.Camera, area.Extents) = (m_Camera, Vector2.One);
        var observer = area.Object.Add<TouchAreaObserver>();
        (observer.TouchDownDelegate, observer.TouchUpDelegate) = (Note("down"), Note("up"));
        (observer.TouchEnterDelegate, observer.TouchExitDelegate) = (Note("enter"), Note("exit"));
        observer.TouchCancelledDelegate = Note("cancelled");
        return area;

        TouchAreaObserver.Delegate Note(string news) => (_, _) => m_Diary.Add(news);
    }
}
