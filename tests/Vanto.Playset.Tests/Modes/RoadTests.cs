/*
 * Plays through the handling of toys in a toy box scene: picking up, carrying, dropping, throwing,
 * bouncing and resting. Fingers are simulated with Press, Carry and LetGo, while Host.Step
 * advances the frames in which toys move. A toy's state is read from the socket that holds it,
 * Hand, Air or Ground, and from its position and velocity. Velocities are in units per frame, so
 * the expected numbers follow from the count of steps. The box is shared state within a test:
 * panning its projector first decides where the ends of the scene lie in view.
 */
using VantoPlayset.Core;
using VantoPlayset.Sockets;
using VantoTouch;

namespace Tests.Modes;

public sealed class RoadTests : ToyBoxTest
{
    private const float RightLimit = ToyBox.HalfWidth - ToyBox.Inset;

    [Fact]
    public void A_toy_is_picked_up_follows_the_finger_falls_and_lands()
    {
        var toy = Box.Toy(0f);

        var finger = Press(0.25f, Standing);
        Assert.Same(Box.Hand, SocketOf(toy));
        // The press is 0.25 off the toy's centre, yet the toy must not jump to the finger.
        AssertAt(0f, Standing, toy);

        finger.MoveTo(Box.Pixel(0.25f, Standing + 5f)).Hold(1);
        // One frame closes 0.4 of the distance to the finger: 5 * 0.4 = 2.
        AssertAt(0f, Standing + 2f, toy);

        LetGo(finger.Hold(40));
        Assert.Same(Box.Air, SocketOf(toy));
        Assert.InRange(toy.Transform.XY.X, 0.05f, 0.2f);

        Assert.Equal(25, Host.StepUntil(() => SocketOf(toy) == Box.Ground));
        Assert.Equal(Standing, toy.Transform.XY.Y, 4);
    }

    [Fact]
    public void A_toy_is_let_go_also_if_its_touch_area_was_switched_off_in_the_hand_for_a_moment()
    {
        var toy = Box.Toy(0f);
        var finger = Press(toy);
        var area = toy.Get<TouchArea>()!;
        // Switching the area off and on happens while the finger is down, so the later release
        // must still reach the grabbed toy.
        area.Enabled = false;
        area.Enabled = true;

        LetGo(finger);

        Assert.False(toy.Grabbable!.IsGrabbed);
        Assert.NotSame(Box.Hand, SocketOf(toy));
    }

    [Fact]
    public void A_thrown_toy_flies_on_slides_out_and_comes_to_a_true_rest()
    {
        var toy = Box.Toy(-3f);

        LetGo(Press(toy).DragTo(Box.Pixel(-1f, -1.5f), 10));
        Host.StepUntil(() => SocketOf(toy) == Box.Ground);
        var (landed, speed) = (toy.Transform.XY.X, toy.Moveable!.Velocity.X);
        Host.Step(90);

        Assert.InRange(landed, 5f, 7.5f);
        // On the floor each frame keeps 0.85 of the speed, so the remaining way is the sum 0.85 +
        // 0.85² + ..., which is 0.85 / 0.15. A landing speed of 0.3 slides another 1.7 units.
        AssertAt(landed + speed * 0.85f / 0.15f, Standing, toy);
        // Multiplying by 0.85 alone would leave a tiny remainder after 90 frames, so exact zero
        // shows that slow motion is cut off.
        Assert.Equal(Vector2.Zero, toy.Moveable.Velocity);
    }

    /// <summary>
    /// In the air a bounce returns half the speed. On the floor friction takes its share first, so
    /// 1 becomes 0.85 and then 0.85 * 0.4 = 0.34, reversed.
    /// </summary>
    [Theory]
    [InlineData(1f, false, -0.5f)]
    [InlineData(-1f, false, 0.5f)]
    [InlineData(1f, true, -0.85f * 0.4f)]
    public void A_toy_bounces_off_the_ends_of_the_scene(float speed, bool isOnFloor, float rebound)
    {
        Box.Projector.ParallaxPosition = new(speed * ToyBox.PanRange, 0f);
        var toy = isOnFloor ? Box.Toy(speed * 8f) : Box.Toy(new(speed * 8f, 3f), Box.Air);
        toy.Moveable!.Velocity = new(speed, 0f);

        Host.Step();

        Assert.Equal(rebound, toy.Moveable.Velocity.X, 4);
        // The toy is set to the limit and moves on by its rebound within the same step. Speed is 1
        // or -1 here and so also picks the side.
        Assert.Equal(speed * RightLimit + rebound, toy.Transform.XY.X, 3);
    }

    /// <summary>
    /// Ordinary gravity takes 0.015 a frame, as in the first case. Too far sideways, the toy keeps
    /// 0.9 of its sideways speed and falls twice as fast. Too high and still rising, it is slowed
    /// after gravity: (0.515 - 0.015) * 0.9 = 0.45. The last toy is higher still but already
    /// falling, so it gets gravity only.
    /// </summary>
    [Theory]
    [InlineData(9.5f, 0f, 0.1f, 0f, 0.1f, -0.015f)]
    [InlineData(11f, 0f, 0.1f, 0f, 0.09f, -0.03f)]
    [InlineData(0f, 7f, 0.1f, 0.515f, 0.1f, 0.45f)]
    [InlineData(0f, 8f, 0.1f, -0.1f, 0.1f, -0.115f)]
    public void A_toy_thrown_out_of_view_is_brought_down_early(float x, float y, float vx, float vy, float nextVx, float nextVy)
    {
        var body = Box.Toy(new(x, y), Box.Air).Moveable!;
        body.Velocity = new(vx, vy);

        Host.Step();

        Assert.True(body.Velocity.IsNear(new(nextVx, nextVy)), $"{body.Velocity}");
    }

    [Fact]
    public void A_held_toy_stops_at_the_floor_and_at_the_end_of_the_scene()
    {
        Box.Projector.ParallaxPosition = new(ToyBox.PanRange, 0f);
        var toy = Box.Toy(0f);

        // The finger ends beyond both the floor and the side limit, so the toy has to be held back
        // in both directions at once.
        var finger = Carry(toy, 0f, 2f).DragTo(Box.Pixel(ToyBox.HalfWidth, -5f), 10).Hold(60);
        AssertAt(RightLimit, Standing, toy);

        LetGo(finger);
        // Released while standing on the floor, the toy goes straight to Ground without a fall.
        Assert.Same(Box.Ground, SocketOf(toy));
    }

    [Fact]
    public void A_toy_let_go_below_the_floor_never_falls_through_it()
    {
        // Each starts exactly on the floor, where only rounding says on which side it is; a small first step shows that.
        Box.Floor.RightPoint!.Position += new Vector2(0f, -1.7f);
        Box.Air.Get<Dropper>()!.m_Gravity = 0.005f;
        var toys = Enumerable.Range(0, 200).Select(i => Box.Toy(new(i * 0.271f - 27f, -6f - i * 0.013f), Box.Air)).ToList();

        Host.Step();

        // A toy judged to be just under the floor must be caught as well; a single one left in Air
        // would go on falling.
        Assert.All(toys, toy => Assert.Same(Box.Ground, SocketOf(toy)));
    }

    [Fact]
    public void The_front_toy_is_picked_up_and_a_tap_brings_one_to_the_front()
    {
        var (back, front) = (Box.Toy(0f), Box.Toy(0.6f));

        // At 0.3 the two toys overlap, so the press decides by order in depth, and the later toy
        // is in front.
        var finger = Press(0.3f, Standing);
        Assert.Equal([front], Box.Hand.Contents);

        LetGo(finger);
        // At -0.3 the press reaches only the back toy. This tap moves it forward, which is why the
        // same press at 0.3 picks the other toy afterwards.
        LetGo(Press(-0.3f, Standing));
        Press(0.3f, Standing);
        Assert.Equal([back], Box.Hand.Contents);
    }

    [Fact]
    public void Two_fingers_carry_two_toys_and_a_cancelled_one_drops_its_toy()
    {
        var (left, right) = (Box.Toy(-2f), Box.Toy(2f));
        var (first, second) = (Carry(left, -3f, 1f), Carry(right, 3f, 2f));

        first.Cancel();
        Host.Step(60);

        AssertAt(-3f, Standing, left);
        AssertAt(3f, 2f, right);
        LetGo(second);
        Assert.Same(Box.Air, SocketOf(right));
    }

    /// <summary>
    /// With FirstTouch the toy belongs to the first finger and drops when that lifts, although the
    /// second is still down. With LastTouch the second finger takes over, so lifting the first
    /// changes nothing.
    /// </summary>
    [Theory]
    [InlineData(TouchAreaGrabber.GrabberMode.FirstTouch, false)]
    [InlineData(TouchAreaGrabber.GrabberMode.LastTouch, true)]
    public void The_mode_says_which_of_two_fingers_keeps_a_toy(TouchAreaGrabber.GrabberMode mode, bool isStillHeld)
    {
        var toy = Box.Toy(0f);
        toy.Get<TouchAreaGrabber>()!.m_Mode = mode;
        var first = Carry(toy, 0f, 1f);

        Press(toy);
        LetGo(first);

        Assert.Same(isStillHeld ? Box.Hand : Box.Air, SocketOf(toy));
    }

    [Fact]
    public void A_toy_held_while_the_scene_is_switched_off_stays_in_it_and_falls_when_it_is_back()
    {
        var toy = Box.Toy(0f);
        Carry(toy, 0f, 1f);

        Box.Root.SetActive(false);
        // The toy is inactive only if it is still below the root, so being held must not have
        // moved it out of the scene.
        Assert.False(toy.Object.ActiveInHierarchy);

        Box.Root.SetActive(true);
        Host.Step(60);
        Assert.Same(Box.Ground, SocketOf(toy));
    }

    [Fact]
    public void A_frame_with_held_falling_sliding_and_resting_toys_allocates_nothing()
    {
        for (var i = 0; i < 20; i++) Box.Toy(i - 25f);
        var (held, sliding) = (Box.Toy(0f), Box.Toy(3f));
        Box.Toy(default, held.Socket!);
        var finger = Carry(held, 8f, 1f);
        // It starts 40 units up so that it is still falling when the measured frames end.
        var falling = Box.Toy(new(0f, 40f), Box.Air);
        sliding.Moveable!.Velocity = new(0.5f, 0f);
        // These frames run before the measurement, so what is allocated when a drag starts is not
        // counted.
        finger.Hold(5);
        var view = Box.ViewX;

        Assert.Equal(0, AllocatedBy(() => finger.DragTo(Box.Pixel(7f, 3f), 30)));

        // Zero allocations would prove little if the frames had been idle. These checks confirm
        // that a toy was falling and the view was panning meanwhile.
        Assert.Same(Box.Air, SocketOf(falling));
        Assert.True(Box.ViewX > view + 1f);
    }

    [Fact]
    public void A_dragger_that_lacks_a_collaborator_says_so_and_moves_nothing()
    {
        var toy = Box.Toy(0f);
        Box.Hand.Get<PieceDragger>()!.m_Floorer = null;

        Carry(toy, 0f, 2f);

        AssertAt(0f, Standing, toy);
        // The message lists the collaborators in order, and the double space is the gap left by
        // the missing floorer.
        Assert.Contains("content (Confiner) hand (Dragger)  hand (Socket)", TakeInfos()[0]);
    }
}
