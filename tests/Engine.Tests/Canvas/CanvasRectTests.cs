/*
 * Checks the arithmetic of anchored rectangles on a canvas of 1280 by 720: pinning to a point of
 * the parent, stretching with margins, and scaling the design size to the screen. Scene corners
 * count from the lower left of the screen, while `LocalXY` counts from the middle of the parent.
 * Where the screen or the parent changes, a `Host.Step()` is needed before the new places can be
 * read.
 */
namespace Engine.Tests;

public sealed class CanvasRectTests : GameTest
{
    private readonly Canvas m_Canvas = TestCanvas.Overlay();

    /// <summary>
    /// The rectangle's own corner or middle lies on the same point of the parent, then moves by
    /// (10, -5). For the lower right: 1280 - 100 + 10 = 1190 and 0 - 5 = -5.
    /// </summary>
    [Theory]
    [InlineData(CanvasAlignment.UpperLeft, 10f, 665f)]
    [InlineData(CanvasAlignment.MiddleCenter, 600f, 330f)]
    [InlineData(CanvasAlignment.LowerRight, 1190f, -5f)]
    public void A_pinned_rectangle_hangs_at_its_point_of_the_parent(CanvasAlignment point, float left, float bottom)
    {
        var corners = new Vector3[4];

        m_Canvas.Child<CanvasRect>().Pin(point, new(100f, 50f), new(10f, -5f)).GetSceneCorners(corners);

        var (right, top) = (left + 100f, bottom + 50f);
        // The corners run clockwise from the lower left.
        Assert.Equal([new(left, bottom, 0f), new(left, top, 0f), new(right, top, 0f), new(right, bottom, 0f)], corners);
    }

    [Fact]
    public void A_written_local_position_becomes_the_anchored_one_and_follows_the_anchor_from_then_on()
    {
        var rect = m_Canvas.Child<CanvasRect>().Pin(CanvasAlignment.UpperRight, new(10f));

        // The parent's upper right corner is (640, 360) from its middle, so this is stored as
        // (-40, -60) from the anchor. After the resize that corner is (320, 180), which gives
        // (280, 120).
        rect.Transform.LocalXY = new(600f, 300f);
        Host.Resize(640, 360);
        Host.Step();

        Assert.Equal(new(280f, 120f), rect.Transform.LocalXY);
        Assert.Equal(new(-40f, -60f), rect.AnchoredPosition);
    }

    [Fact]
    public void Writing_one_offset_leaves_the_opposite_corner_alone()
    {
        var rect = m_Canvas.Child<CanvasRect>();
        // A lopsided pivot shows up a setter that resizes around the pivot and moves the other
        // corner.
        rect.Pivot = new(0.25f, 1f);
        rect.Stretch(new(10f));

        rect.OffsetMax = new(-80f, -20f);

        // The size is 1280 - 10 - 80 = 1190 by 720 - 10 - 20 = 690.
        Assert.Equal((new Vector2(10f), new Vector2(1190f, 690f)), (rect.OffsetMin, rect.Size));
    }

    [Fact]
    public void A_template_that_is_cloned_and_then_put_on_a_canvas_keeps_its_anchored_places()
    {
        // The template is stretched while it has no parent to measure, so its child's place must
        // be kept as anchors and worked out once the clone has a canvas.
        var template = SceneObject.Asleep("View").Add<CanvasRect>().Stretch();
        template.Child<CanvasRect>().Pin(CanvasAlignment.LowerLeft, new(10f), new(20f, 30f));

        var view = template.Clone();
        view.Transform.SetParent(m_Canvas.Transform, keepScenePose: false);
        Host.Step();

        Assert.Equal(new(20f, 30f), view.Transform.GetChild(0).XY);
    }

    /// <summary>
    /// The factor is the smaller of width / 640 and height / 360. For 1000 by 180 these are 1.56
    /// and 0.5, so the canvas becomes 1000 / 0.5 = 2000 by 360 units.
    /// </summary>
    [Theory]
    [InlineData(1280, 720, 2f, 640f, 360f)]
    [InlineData(1000, 180, 0.5f, 2000f, 360f)]
    [InlineData(640, 1000, 1f, 640f, 1000f)]
    public void The_design_size_always_fits_the_screen(int width, int height, float factor, float unitsAcross, float unitsUp)
    {
        var canvas = TestCanvas.Overlay(new(640f, 360f));

        Host.Resize(width, height);
        Host.Step();

        Assert.Equal((factor, new Vector2(unitsAcross, unitsUp)), (canvas.ScaleFactor, canvas.Area.Size));
    }
}
