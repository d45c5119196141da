/*
 * Drives the vertical half of the view's movement with simulated fingers: dragging, springing
 * back, following a held toy and settling on pages. The constructor hangs the tilt components on
 * the pan object and ties them to the box's pan parts. Tracker, dragger and limiter share one
 * bounds object, which gives heights from 0 to 20 and 1.5 of bleed. Tests act through the finger
 * helpers, let frames pass and then read ViewY.
 */
using VantoPlayset.Panning;

namespace Tests.Panning;

/// <summary>A toy box that is three views high.</summary>
public sealed class TiltTests : ToyBoxTest
{
    private const float Top = 20f;

    private readonly TiltTargetTracker m_Tracker;
    private readonly TiltDragger m_Dragger;

    public TiltTests()
    {
        var bounds = Rig.Author<TiltBounds>(it => (it.m_MarginUp, it.m_BleedLimit) = (Top, 1.5f));
        m_Tracker = Rig.Author<TiltTargetTracker>(it =>
            (it.m_PanTargetTracker, it.m_Bounds, it.m_SafeArea) = (Box.Pan.Tracker, bounds, 0.5f));
        m_Dragger = Rig.Author<TiltDragger>(it => (it.m_PanDragger, it.m_Bounds) = (Box.Pan.Dragger, bounds));
        Rig.Author<TiltGrabber>(it => it.m_PanGrabber = Box.Pan.Dragger!.Grabber);
        Rig.Author<TiltLimiter>(it => (it.m_PanLimiter, it.m_Bounds) = (Box.Pan.Limiter, bounds));
    }

    private SceneObject Rig => Box.Pan.Object;

    /// <summary>
    /// The content moves against the view, so the view's height is the content's Y with its sign
    /// turned.
    /// </summary>
    private float ViewY => -Box.Content.Position.Y;

    [Fact]
    public void An_upright_drag_is_claimed_and_followed_and_springs_back_from_past_the_bottom()
    {
        // Pulling down by 3 raises the view to 3. Pulling up by 9 would then take it to -6, but
        // the bleed limit holds it at -1.5 until the release lets it return to 0.
        var finger = Press(0f, 3f).DragTo(Box.Pixel(0f, 0f), 20).Hold(60);
        Assert.Equal(3f, ViewY, 0.01f);
        Assert.NotNull(Box.Pan.Dragger!.Grabber!.Touch);

        finger.DragTo(Box.Pixel(0f, 9f), 20).Hold(60);
        Assert.Equal(-1.5f, ViewY, 0.01f);

        LetGo(finger);
        Host.Step(60);
        Assert.Equal(0f, ViewY, 0.05f);
    }

    /// <summary>
    /// The larger part of the movement picks the axis: (-3, -2) pans by 3 and drops the 2, while
    /// 0.13 each way moves neither.
    /// </summary>
    [Theory]
    [InlineData(-0.13f, -0.13f, 0f, 0f)]
    [InlineData(-3f, -2f, 3f, 0f)]
    [InlineData(-2f, -3f, 0f, 3f)]
    public void A_drag_can_be_kept_to_the_axis_on_which_it_sets_off(float right, float up, float viewX, float viewY)
    {
        var axis = Rig.Author<SingleAxisDragging>(it => it.m_TiltDragger = m_Dragger);

        var finger = Press(0f, 2f).DragTo(Box.Pixel(right, 2f + up), 20).Hold(60);

        Assert.Equal(viewX, Box.ViewX, 0.01f);
        Assert.Equal(viewY, ViewY, 0.01f);
        LetGo(finger);
        Assert.Equal(new Vector2(0.2f), axis.Response);
    }

    [Fact]
    public void The_view_rises_with_a_toy_that_is_held_at_its_top_edge_and_stops_at_the_limit()
    {
        var finger = Carry(Box.Toy(0f), 0f, 2f);
        Assert.Equal(0f, ViewY, 0.01f);

        finger.DragTo(Box.Pixel(0f, 4.8f), 10).Hold(400);

        Assert.InRange(ViewY, Top - 0.05f, Top + 1.5f);
    }

    [Fact]
    public void A_raised_view_keeps_its_height_while_it_bleeds_past_a_side()
    {
        Box.Projector.ParallaxPosition = new(ToyBox.PanRange, 10f);

        Press(4f, 2f).DragTo(Box.Pixel(-4f, 2f), 20).Hold(40);

        Assert.InRange(Box.ViewX, ToyBox.PanRange + 0.5f, ToyBox.PanRange + 1.5f);
        Assert.Equal(10f, ViewY, 0.01f);
    }

    /// <summary>
    /// Pages stand at 0, 10 and 20. After a rest of 30 frames, 3 falls back to 0 and 6 goes on to
    /// 10. Without a rest, a pull of 2 counts as a swipe and reaches 10 although 0 is nearer.
    /// </summary>
    [Theory]
    [InlineData(3f, 30, 0f)]
    [InlineData(6f, 30, 10f)]
    [InlineData(2f, 0, 10f)]
    public void Let_go_the_view_settles_on_the_nearest_page_or_after_a_swipe_on_the_next(float way, int rest, float page)
    {
        Rig.Author<TiltPaginator>(it =>
        {
            (it.m_Tracker, it.m_Grabbable) = (m_Tracker, Box.Pan.Dragger!.Grabbable);
            it.m_PageAnchors = [.. new[] { 0f, 10f, Top }.Select(y => Make.Place("page", new(0f, y), Box.Content.Transform).Transform)];
        });

        LetGo(Press(0f, 4f).DragTo(Box.Pixel(0f, 4f - way), 10).Hold(rest));
        Host.Step(400);

        Assert.Equal(page, ViewY, 0.05f);
    }
}
