/*
 * Covers how the view pans over the scene, by a finger on the background and by following targets
 * such as a toy held near the edge. Pan.Dragger handles the finger, while the Tracker keeps the
 * set of targets and pulls the content towards them. Both move the same content, so its velocity
 * and the resulting ViewX are what the tests read. The content moves against the view: dragging it
 * left increases ViewX. Setting the projector's position first puts the view at a chosen place,
 * and limits are measured from ToyBox.PanRange on either side.
 */
using VantoPlayset.Core;
using VantoPlayset.Panning;
using VantoPlayset.Spots;
using VantoTouch;
using VantoUtils;

namespace Tests.Panning;

public sealed class PanTests : ToyBoxTest
{
    private PanTargetTracker Tracker => Box.Pan.Tracker!;

    [Fact]
    public void The_scene_and_its_toys_follow_a_finger_on_the_background()
    {
        var toy = Box.Toy(1f);

        LetGo(Press(4f, 2f).DragTo(Box.Pixel(-1f, 3f), 20).Hold(60));
        Host.Step(30);

        // The finger moves 5 units left, so the view goes 5 right and the toy drops from 1 to -4
        // in view. The upward part of the drag has no effect.
        Assert.Equal(5f, Box.ViewX, 0.01f);
        AssertAt(-4f, Standing, toy);
    }

    [Fact]
    public void A_flung_view_runs_out_and_stops()
    {
        var finger = Press(4f, 2f).DragTo(Box.Pixel(-4f, 2f), 40);
        var released = Box.ViewX;

        LetGo(finger);
        Host.Step(200);

        // The finger covers 8 units in 40 frames, 0.2 per frame. Each frame keeps 0.92 of that, so
        // the run-out adds up to 0.2 * 0.92 / 0.08 = 2.3.
        Assert.Equal(0.2f * 0.92f / 0.08f, Box.ViewX - released, 0.01f);
        Assert.Equal(Vector2.Zero, Box.Content.Velocity);
    }

    [Theory]
    [InlineData(1f)]
    [InlineData(-1f)]
    public void The_view_bleeds_past_an_end_and_springs_back_without_swinging_through(float side)
    {
        Box.Projector.ParallaxPosition = new(side * ToyBox.PanRange, 0f);

        var finger = Press(side * 4f, 2f).DragTo(Box.Pixel(side * -4f, 2f), 20).Hold(40);
        // The drag asks for 8 units beyond the end, but the view yields no more than 1.5.
        Assert.Equal(ToyBox.PanRange + 1.5f, side * Box.ViewX, 0.01f);

        LetGo(finger);
        Host.Step(30);
        // The lower bound lies just inside the end, so a spring that overshot inwards would fail
        // here.
        Assert.InRange(side * Box.ViewX, ToyBox.PanRange - 0.01f, ToyBox.PanRange + 0.05f);
    }

    [Fact]
    public void A_hard_fling_at_an_end_goes_no_further_than_a_finger_could_and_comes_back()
    {
        Box.Projector.ParallaxPosition = new(5f, 0f);

        LetGo(Press(8f, 2f).DragTo(Box.Pixel(-8f, 2f), 4));
        for (var frame = 0; frame < 180; frame++)
        {
            Host.Step();
            // The limit is checked on each frame, since a brief overshoot would be gone by the end
            // of the run.
            Assert.InRange(Box.ViewX, 5f, ToyBox.PanRange + 1.501f);
        }

        Assert.Equal(ToyBox.PanRange, Box.ViewX, 0.05f);
    }

    [Fact]
    public void The_view_does_not_pan_with_a_finger_that_holds_a_toy_but_with_a_second_one()
    {
        var toy = Box.Toy(-4f);

        Carry(toy, 4f, 0f);
        Assert.Equal(0f, Box.ViewX);

        Press(0f, 3f).DragTo(Box.Pixel(-3f, 3f), 10).Hold(60);
        Assert.Equal(3f, Box.ViewX, 0.01f);
        // The toy stays under its own finger in view while the second finger moves the scene
        // beneath it.
        AssertAt(4f, 0f, toy);
    }

    [Fact]
    public void The_pan_lets_go_of_a_finger_that_slides_onto_a_toy_early()
    {
        var toy = Box.Toy(0f);
        toy.Get<TouchArea>()!.UseUnboundTouches = true;

        // The press starts beside the toy and slides across it. With unbound touches allowed the
        // toy takes the finger over, and the pan has to let go before the view has moved
        // noticeably.
        Press(0.6f, Standing).DragTo(Box.Pixel(-3f, Standing), 60);

        Assert.Same(Box.Hand, SocketOf(toy));
        Assert.False(Box.Pan.Dragger!.IsGrabbed);
        Assert.Equal(0f, Box.ViewX, 0.05f);
    }

    [Fact]
    public void A_grabber_that_is_switched_off_lets_go_of_its_finger()
    {
        var finger = Press(4f, 2f).DragTo(Box.Pixel(1f, 2f), 20).Hold(60);

        Box.Pan.Dragger!.Grabber!.Enabled = false;
        // The finger goes on for another 5 units, but the view stays at the 3 it had reached when
        // the grabber was switched off.
        finger.DragTo(Box.Pixel(-4f, 2f), 20).Hold(20);

        Assert.False(Box.Pan.Dragger.IsGrabbed);
        Assert.Equal(3f, Box.ViewX, 0.01f);
    }

    /// <summary>
    /// The view coasts speed / damping further. At 19.95 only 0.05 is left before the end at 20, so
    /// a pull of 0.01 shrinks to 0.05 * 0.1 = 0.005. At speed 0.5 it would run 5 units with only 1
    /// left, and the correction is capped at twice the pull: -0.01 + 0.02 = 0.01. Without damping
    /// no coasting distance exists, and the pull stays unchanged.
    /// </summary>
    [Theory]
    [InlineData(0f, 0f, -0.01f, 0.1f, -0.01f)]
    [InlineData(19.95f, 0f, -0.01f, 0.1f, -0.005f)]
    [InlineData(-19.95f, 0f, 0.01f, 0.1f, 0.005f)]
    [InlineData(19f, -0.5f, -0.01f, 0.1f, 0.01f)]
    [InlineData(19f, -0.5f, -0.01f, 0f, -0.01f)]
    public void A_pull_is_bent_so_that_the_pan_coasts_to_its_end_but_by_no_more_than_twice_its_size(
        float view, float velocity, float pull, float damping, float expected)
    {
        Box.Projector.ParallaxPosition = new(view, 0f);
        (Box.Content.Velocity, Tracker.Damper!.m_Damping) = (new(velocity, 0f), damping);

        Assert.Equal(expected, Tracker.ClampTrackingForce(new(pull, 0f)).X, 1e-5f);
    }

    [Fact]
    public void A_toy_dragged_to_the_edge_pans_the_view_up_to_the_end_of_the_scene()
    {
        var toy = Box.Toy(0f);

        Carry(toy, 8f, 0f).Hold(35);
        Assert.InRange(Box.ViewX, 5f, 12f);

        Host.Step(300);
        // The toy is held at the edge throughout, so the pull has to fade out by itself at the end
        // of the scene.
        Assert.Equal(ToyBox.PanRange, Box.ViewX, 0.1f);
        AssertAt(8f, 0f, toy);
    }

    [Fact]
    public void A_toy_picked_up_at_the_edge_pans_nothing_until_it_moves_outwards()
    {
        // Starting at the edge and moving inwards must not count as a wish to pan; only the
        // outward drag below does.
        var finger = Carry(Box.Toy(8f), 6f, 0f);
        Assert.Equal(0f, Box.ViewX, 0.001f);

        finger.DragTo(Box.Pixel(8f, 0f), 10).Hold(20);
        Assert.True(Box.ViewX > 1f);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void A_target_that_is_gone_pulls_no_more(bool isDestroyed)
    {
        var toy = Box.Toy(0f);
        // The target to be destroyed is added directly, without a finger, so its removal cannot
        // come from a release.
        if (isDestroyed) Tracker.Add(toy.Moveable, default);
        else Carry(toy, 8f, 0f);
        Assert.False(Tracker.IsEmpty);

        if (isDestroyed) toy.Object.Destroy();
        else toy.Get<GrabbedPanTarget>()!.Enabled = false;
        Host.Step(2);

        Assert.True(Tracker.IsEmpty);
    }

    [Theory]
    [InlineData(1f, 1f, 0.08f)]
    [InlineData(0.5f, 0f, 0.08f)]
    [InlineData(0.5f, 1f, 0f)]
    public void Settings_at_the_ends_of_their_ranges_still_pan(float safeArea, float fade, float damping)
    {
        (Tracker.m_SafeArea, Tracker.m_ResponseFade, Tracker.Damper!.m_Damping) = (safeArea, fade, damping);
        var target = Make.Body("target");
        Tracker.Add(target, default);
        Host.Step();

        target.Position = new(10f, 0f);
        Host.Step();

        // The target is so far out that neither the safe area nor the fade changes the result.
        // Only damping does: 0.08 gives 0.01472 and 0 gives 0.016. Ranges at their limits must not
        // lead to a division by zero.
        Assert.Equal(0.004f * (1f - damping) / 0.25f, Box.ViewX, 4);
    }

    /// <summary>
    /// At depth 0 the limits are the ends of the pan minus the view. Depth 10 halves them: (-20 -
    /// 5) / 2 = -12.5 and (20 - 5) / 2 = 7.5. With the view bled out to 21 the right side stays at
    /// 0 instead of going to -1.
    /// </summary>
    [Theory]
    [InlineData(0f, 0f, -20f, 20f)]
    [InlineData(5f, 10f, -12.5f, 7.5f)]
    [InlineData(21f, 0f, -41f, 0f)]
    public void Toys_are_confined_to_what_panning_can_show_at_their_depth(float view, float depth, float left, float right)
    {
        const float Reach = ToyBox.HalfWidth - ToyBox.Inset;
        Box.Projector.ParallaxPosition = new(view, 0f);

        var boundary = Box.Confiner.CalculateBoundary(depth);

        Assert.Equal(left - Reach, boundary.X, 0.001f);
        Assert.Equal(right + Reach, boundary.Y, 0.001f);
    }

    [Fact]
    public void The_sky_runs_through_its_colours_from_the_left_end_to_the_right()
    {
        var sky = Make.Place("sky").Add<SkyGradient>();
        sky.Object.Author<PanGradientController>(c =>
            (c.m_PanDragger, c.m_PanBounds, c.m_GradientList) = (Box.Pan.Dragger, Tracker.Bounds, [sky]));

        Box.Projector.ParallaxPosition = new(10f, 0f);
        Host.Step();

        // From -20 to 20 the pan spans 40 units, so a view at 10 is (10 + 20) / 40 = 0.75 of the
        // way.
        Assert.Equal(0.75f, sky.Progress);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void A_conditional_target_is_followed_until_its_condition_ends_or_it_is_put_away(bool isPutAway)
    {
        var car = Make.Body("car", Box.Fixtures);
        var hold = car.Object.Add<Grabbable>();
        var driver = car.Object.Add<SignalingSpotDriver>();
        var search = car.Object.Add<PanTargetTrackerSearch>();
        car.Object.Author<ConditionalPanTarget>(t =>
            (t.m_SignalProvider, t.TrackerProvider, t.BoolProvider, t.Moveable) = (driver, search, hold, car));

        hold.Grab(Box.Camera, new());
        // The grab alone registers nothing in this test; the driver's signal makes the target
        // check its condition, which the Grabbable supplies.
        driver.UpdateDriver();
        Assert.Equal([car], Tracker.Targets.Keys);

        // Deactivating the car leaves the grab in place, so the target has to be dropped for that
        // reason alone.
        if (isPutAway) car.Object.SetActive(false);
        else hold.Release(hold.Touch);
        driver.UpdateDriver();
        Assert.True(Tracker.IsEmpty);
    }
}
