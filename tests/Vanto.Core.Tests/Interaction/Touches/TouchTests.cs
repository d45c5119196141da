/*
 * Checks how fingers and the mouse become Touch objects, and what these tell about phase, speed,
 * distance and taps. The tests read the dispatcher's own list, m_Touches, after each step; an
 * ended touch stays in it for one frame and is gone in the next.
 */
using VantoTouch;

namespace Tests.Touches;

public sealed class TouchTests : GameTest
{
    private static readonly Vector2 s_Spot = new(100f, 100f);

    private readonly List<Touch> m_Touches;

    public TouchTests() => m_Touches = TouchDispatcher.Instance!.Touches;

    [Theory]
    [InlineData(false, TouchPhase.Stationary)]
    [InlineData(true, TouchPhase.Moved)]
    public void A_press_is_one_touch_from_its_first_frame_to_its_last(bool isMouse, TouchPhase resting)
    {
        var pointer = (isMouse ? Host.PressMouse(s_Spot) : Host.Press(s_Spot)).Hold(1);
        var touch = Assert.Single(m_Touches);
        Assert.Equal((TouchPhase.Began, s_Spot), (touch.Phase, touch.PreviousPosition));

        pointer.DragTo(new(100f, -50f), 1);
        // The position is held at the screen's edge, so y is 0 and not -50. Those 100 pixels
        // within one frame of 1/60 second make the speed of 6000.
        Assert.Equal((TouchPhase.Moved, new Vector2(100f, 0f)), (touch.Phase, touch.Position));
        Assert.Equal(-6000f, touch.Velocity.Y, 0.01f);

        pointer.DragTo(s_Spot, 1).Hold(1);
        // The distance is the farthest from the start: the way there and back would add up to 200.
        // A resting mouse counts as moved, a resting finger as stationary.
        Assert.Equal((resting, Vector2.Zero, 100f), (touch.Phase, touch.Velocity, touch.DistanceMovedInPixels));

        pointer.Release();
        Host.Step();
        Assert.True(touch.IsEnded);
        Host.Step();
        Assert.Empty(m_Touches);
    }

    /// <summary>
    /// At 96 dpi, 23 pixels are just under a quarter of an inch and 24 are exactly that, which is
    /// too far. At 40 dpi, 17 pixels would be 0.425 inch, yet count as a tap, so such a low density
    /// is not taken at its word.
    /// </summary>
    [Theory]
    [InlineData(96f, 23f, 19, true)]
    [InlineData(96f, 24f, 1, false)]
    [InlineData(96f, 0f, 20, false)]
    [InlineData(40f, 17f, 1, true)]
    public void A_tap_is_short_in_inches_and_in_seconds(float dpi, float pixels, int frames, bool isTap)
    {
        Host.Resize(1280, 720, dpi);

        Host.Press(s_Spot).Hold(1).DragTo(s_Spot + new Vector2(pixels, 0f), frames);

        Assert.Equal(isTap, m_Touches[0].IsTap);
    }

    [Fact]
    public void A_click_in_the_frame_after_a_release_is_a_new_touch()
    {
        Host.PressMouse(s_Spot).Hold(1).Release();
        Host.Step();
        var first = m_Touches[0];

        Host.PressMouse(s_Spot * 2f).Hold(1);

        Assert.True(Assert.Single(m_Touches) is { IsBegan: true, InitialPosition.X: 200f });
        Assert.True(first.IsEnded);
    }

    [Fact]
    public void The_mouse_does_not_count_while_a_finger_is_down()
    {
        var finger = Host.Press(s_Spot);
        Host.PressMouse(s_Spot).Hold(1);
        Assert.NotEqual(-1, Assert.Single(m_Touches).Identifier);

        finger.Release();
        // The mouse button is still down, but does not turn into a touch once the finger has gone.
        Host.Step(2);
        Assert.Empty(m_Touches);
    }

    [Fact]
    public void A_finger_that_moves_while_time_stands_still_has_no_speed()
    {
        FrameClock.TimeScale = 0f;

        Host.Press(s_Spot).Hold(1).DragTo(s_Spot * 2f, 1);

        Assert.Equal(Vector2.Zero, m_Touches[0].Velocity);
    }

    [Fact]
    public void Held_fingers_allocate_nothing_whether_bound_or_free()
    {
        // Pressed before there is an area, this finger stays free; the next one is bound. The
        // frames before the measurement let first uses allocate.
        Host.Press(s_Spot).Hold(1);
        new SceneObject("area").Author<TouchArea>(area => area.TouchAnywhere = area.DetectTouchExit = true);
        var finger = Host.Press(s_Spot).Hold(1).DragTo(s_Spot * 2f, 2);
        Host.PressMouse(s_Spot).Hold(2);

        Assert.Equal(0, AllocatedBy(() => finger.DragTo(s_Spot, 10).Hold(10)));
        Assert.Equal([false, true], m_Touches.Select(touch => touch.IsBound));
    }
}
