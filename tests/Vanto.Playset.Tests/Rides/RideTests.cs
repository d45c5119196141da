/*
 * Checks rides that respond to touch and to passing pieces: a spindle that toys set turning and a
 * spring that leans after a finger. Handle gives an object what it needs to be grabbed, and
 * Spindle builds on it and runs one frame. Tests then push the ride by a toy's movement, a set
 * speed or a held finger, and read its speed or lean.
 */
using VantoPlayset.Core;
using VantoPlayset.Spots;
using VantoPlayset.Spots.Common;
using VantoTouch;

namespace Tests.Rides;

public sealed class RideTests : ToyBoxTest
{
    public RideTests() => Box.Root.Add<SpotManager>();

    /// <summary>
    /// The push fades with distance: radius 1 gives 0.01, radius 1.5 half of that with the sign of
    /// the sweep, and 2.1 is out of reach.
    /// </summary>
    [Theory]
    [InlineData(1f, 0.6f, 0.01f)]
    [InlineData(1.5f, -0.6f, -0.005f)]
    [InlineData(2.1f, 0.6f, 0f)]
    public void A_piece_that_sweeps_round_a_spindle_turns_it_the_more_the_nearer_it_is(float radius, float radians, float speed)
    {
        var (driver, wheel) = Spindle();
        var toy = Box.Toy(new Vector2(radius, 0f).Rotated(radians * Maths.DegreesPerRadian), Box.Air);
        // The velocity is the step from (radius, 0) to where the toy is now, so the toy counts as
        // having just swept the given angle.
        toy.Moveable!.Velocity = toy.Moveable.Position - new Vector2(radius, 0f);

        driver.UpdateAir();

        Assert.Equal(speed, wheel.AngularVelocity, 1e-5f);
    }

    [Fact]
    public void A_spindle_keeps_to_its_top_speed_and_runs_down_to_a_full_stop()
    {
        var (_, wheel) = Spindle();
        wheel.AngularVelocity = -1f;

        Host.Step();
        // A speed of -1 is over the top, so the wheel is held to 15 degrees a frame and slowed by
        // the factor 0.99.
        Assert.Equal(-15f * 0.99f, wheel.Degrees, 0.001f);

        Host.Step(1400);
        // Shrinking by a factor would only approach zero, so the exact 0 means that a small enough
        // speed is cut off.
        Assert.Equal(0f, wheel.AngularVelocity);
    }

    [Fact]
    public void A_spinner_names_each_link_that_it_lacks()
    {
        Make.Place("spinner").Author<SpinnerDriver>(it => it.m_AirSocket = Box.Air);
        Host.Step();

        Assert.Equal(["SpinnerDriver.Spindle.Camera is missing!", "SpinnerDriver.HandSocket is missing!"],
            TakeWarnings().Select(w => w.Split('\n')[0]));
    }

    /// <summary>
    /// The finger ends 5 to the right of the handle, and shifting the ride by -3 under a still
    /// finger makes that 8. The tip must stop at 0.5 in both cases.
    /// </summary>
    [Theory]
    [InlineData(0f)]
    [InlineData(-3f)]
    public void A_spring_ride_follows_a_finger_no_farther_than_its_limit_also_when_the_view_moves(float way)
    {
        var ride = Handle(Make.Place("ride", default, Box.Fixtures));
        var lean = ride.Author<Rotatable>(it => it.m_LocalEndPoint = new(0f, 2f));
        ride.Author<SpringRideDragger>(it => (it.m_Rotatable, it.m_Grabbable) = (lean, ride.Get<Grabbable>()));
        ride.Add<SpringRideDriver>();

        var finger = Press(0f, 2f).DragTo(Box.Pixel(5f, 2f), 5);
        ride.Transform.LocalPosition += new Vector3(way, 0f, 0f);
        for (var frame = 0; frame < 120; frame++)
        {
            finger.Hold(1);
            // Applies the velocity by hand after each held frame; without it the lean would not
            // build up.
            lean.ApplyVelocity();
        }

        Assert.Equal(0.5f, lean.RadialVector.X, 0.03f);
    }

    private SceneObject Handle(SceneObject item)
    {
        item.Add<Grabbable>();
        item.Author<TouchArea>(area => (area.Camera, area.UseRendererBounds, area.Extents) = (Box.Camera, false, new(3f)));
        return item.Author<TouchAreaGrabber>().Object;
    }

    private (SpinningRotatableDriver, Rotatable) Spindle()
    {
        var item = Handle(Make.Place("spindle", default, Box.Fixtures));
        var wheel = item.Author<Rotatable>();
        item.Add<SpinningRotatable>();
        var driver = item.Author<SpinningRotatableDriver>(it => (it.m_AirSocket, it.m_HandSocket) = (Box.Air, Box.Hand));
        Host.Step();
        return (driver, wheel);
    }
}
