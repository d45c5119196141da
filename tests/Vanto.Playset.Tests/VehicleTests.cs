/*
 * Tests vehicles on flat ground, a cart and axles on paths, pipes, and trains of cars. The car and
 * the cart are built on Draggable and played in the toy box with scripted fingers; the other tests
 * wire up a few components and step them directly or through Host. Track lays a path through
 * corner points, Axle puts a pair of bodies on it, and Car and Cart set the masses, limits and
 * gravity from which the expected numbers follow. The sloping stretches fall or rise 3 over 4,
 * which makes each 5 long.
 */
using VantoCore.Depth;
using VantoPaths;
using VantoPlayset.Core;
using VantoPlayset.Panning;
using VantoPlayset.PathMotion;
using VantoPlayset.Rigs;
using VantoPlayset.Sockets;
using VantoPlayset.Spots;
using VantoPlayset.Spots.Vehicles;
using VantoSignalFlow;
using VantoTouch;

namespace Tests;

public sealed class VehicleTests : ToyBoxTest
{
    [Fact]
    public void A_flung_car_eases_into_its_bound_with_wheels_that_never_slip()
    {
        var (car, _) = Car();
        var (wheel, rolled) = (car.Wheels[0]!, 0f);
        // A wheel that rolls to the right turns clockwise, hence the minus. Its length is the
        // radius of 0.5, so a turn of -0.2 adds 0.1 to the way rolled, and the sum must match the
        // way the car has gone from zero.
        wheel.OnDidRotate += _ => rolled -= wheel.AngularVelocity * wheel.Length;

        Press(0f, 0f).DragTo(Box.Pixel(3f, 0f), 6).Release();
        Host.Step(120);

        Assert.InRange(car.Position.X, 3.999f, 4f);
        Assert.Equal(car.Position.X, rolled, 1e-3f);
        Assert.Equal(default, car.Velocity);
    }

    [Fact]
    public void A_passenger_sags_the_car_takes_it_over_from_another_finger_and_leaves_it_when_plucked()
    {
        var (car, seat) = Car();
        var (passenger, springs) = (Box.Toy(default, seat, mass: 3f), car.GetInChildren<VehicleSuspension>()!.Body!);
        var tracker = car.GetInParents<PanTargetTracker>()!;
        Host.Step(300);
        // At rest the springs carry only the passenger's weight: 3 times the gravity of 0.01 over
        // the stiffness of 0.3 is a sag of 0.1, within the lower limit of -0.3. The body's own
        // mass of 5 does not add to it.
        Assert.Equal(-3f * 0.01f / 0.3f, springs.LocalPosition.Y, 1e-4f);

        var first = Press(car.Position.X, 0f);
        Assert.Contains(car.Moveable, tracker.Targets.Keys);
        var (second, start) = (Press(passenger), car.Position.X);
        // The first finger is still down. Its move must have no effect, or the car would not end 2
        // to the left of its start.
        first.MoveTo(Box.Pixel(3f, 0f));
        // The drag is an offset from the finger's own position, because the passenger sits higher
        // than the car. It goes sideways, so the seat, whose pluck is directed upward with a
        // distance of 1, keeps the passenger.
        second.DragTo(second.Position + Box.Pixel(-2f, 0f) - Box.Pixel(0f, 0f), 5).Hold(50);
        Assert.Equal(start - 2f, car.Position.X, 0.01f);
        Assert.DoesNotContain(car.Moveable, tracker.Targets.Keys);

        // Going up plucks the passenger out. The sideways stretch that follows shows that the car
        // no longer comes along, and the long hold gives the springs time to return to zero.
        second.DragTo(Box.Pixel(start - 2f, 4f), 5).DragTo(Box.Pixel(2f, 4f), 5).Hold(300);
        Assert.Same(Box.Hand, SocketOf(passenger));
        Assert.Equal(start - 2f, car.Position.X, 0.01f);
        Assert.Equal(0f, springs.LocalPosition.Y, 1e-4f);
    }

    [Fact]
    public void A_car_without_masses_ignores_pushes_and_one_whose_dragger_is_switched_off_lets_the_view_go()
    {
        var (car, _) = Car();
        var springs = car.GetInChildren<VehicleSuspension>()!;
        // Zero is put wherever a push or a roll would be divided by a mass or a length. An
        // infinity or NaN from such a division would fail the exact comparisons at the end.
        car.m_Mass = springs.m_Mass = car.Wheels[0]!.LocalLength = 0f;
        car.ApplyForce(Vector2.One);
        Press(0f, 0f).DragTo(Box.Pixel(1f, -2f), 5);

        // The finger has not been released, so it is the switching off that must take the car out
        // of the tracked targets.
        car.Get<VehicleDragger>()!.Enabled = false;

        Assert.True(car.GetInParents<PanTargetTracker>()!.IsEmpty);
        Assert.Equal((0f, 0f), (springs.Body!.LocalPosition.Y, car.Wheels[0]!.Degrees));
    }

    /// <summary>
    /// The pipe needs a way of 1 in either direction, and the vertical speed of 9 does not count.
    /// At 0.25 a step it is there in frame 4. A delay of 0.04 s is passed in the third step of 1/60
    /// s, counting frame 4 itself, so the sound comes in frame 6. A speed of 3.5 is enough in one
    /// step.
    /// </summary>
    [Theory]
    [InlineData(0f, 0.25f, 4)]
    [InlineData(0.04f, -0.25f, 6)]
    [InlineData(0f, 3.5f, 1)]
    public void A_pipe_winds_up_and_puffs_when_it_has_come_far_enough(float delay, float speed, int frame)
    {
        var audio = MakeSound.InSet();
        var spring = Make.Place("pipe").Add<StretchSpring>();
        var pipe = spring.Object.Author<VehiclePipeDriver>(it =>
            (it.m_Audio, it.m_AudioDelay, it.m_Freq, it.m_WindupDist) = (audio, delay, 1f, 1f));
        FrameClock.FixedStep = 1f / 60f;

        for (var step = 1; step <= frame; step++)
        {
            pipe.UpdatePipe(new(speed, 9f));
            Assert.Equal(step == frame ? 0.8f : 0f, audio.Level());
            // By now 0.75 of the way is done, and the spring is drawn back equally far whichever
            // way the vehicle goes. The row that ends in frame 1 does not get here.
            if (step == 3) Assert.Equal(-0.0625f, spring.RestOffset);
        }
    }

    [Fact]
    public void A_loose_pipe_falls_after_its_mount_and_kicks_the_springs_as_it_lands()
    {
        var dock = Make.Place("mount").Add<MoveableDock>();
        var pipe = Make.Place("pipe").Author<VehiclePipeSocketAnchor>(it => (it.m_Dock, it.m_Gravity) = (dock, 0.125f));
        var springs = Make.Place("body").Author<VehicleSuspension>(it => (it.m_PipeAnchor, it.m_Recoil) = (pipe, 2f));
        dock.Transform.XY = new(3f, -0.75f);

        // The pipe takes over the mount's x at once but falls in y: its speed grows by 0.125 a
        // step, which brings it to -0.125, -0.375 and -0.75. It lands at a speed of 0.375, and the
        // recoil of 2 makes that a kick of 0.75. The fourth step is at rest and must not add
        // another.
        foreach (var (y, kick) in new[] { (-0.125f, 0f), (-0.375f, 0f), (-0.75f, 0.75f), (-0.75f, 0.75f) })
        {
            dock.UpdateDock();
            Assert.Equal((new(3f, y), kick), (pipe.Transform.XY, springs.ExternalForce.Y));
        }
    }

    [Fact]
    public void A_cart_is_put_on_a_hill_rolls_into_the_valley_and_can_be_dragged_up_to_the_end_at_its_speed_limit()
    {
        var (cart, path) = Cart();
        var (axle, wheel) = (cart.Frame!, cart.GetInChildren<PathVehicleWheel>()!);
        // The mark is so near the start of the path that the wheels do not fit around it. The back
        // wheel is therefore held at 0 and the front one, a wheelbase of 1 further on, at 1. This
        // has happened before any step.
        Assert.Equal((0f, 1f), (axle.LeftBody!.PathPosition.Distance, axle.RightBody!.PathPosition.Distance));

        Host.StepUntil(() => axle.LeftBody.PathVelocity != 0f);
        // The slope falls 3 over a length of 5, so 0.6 of the gravity acts along it, and the
        // friction of 0.05 leaves 0.95 of that. The cart's mass of 2 does not enter.
        Assert.Equal(0.01f * 0.6f * 0.95f, axle.LeftBody.PathVelocity, 1e-5f);
        Assert.Equal(-axle.LeftBody.PathVelocity / 0.5f, wheel.Rotatable!.AngularVelocity, 1e-5f);
        Assert.Equal(-36.87f, cart.Transform.Angle, 0.01f);
        Host.Step(600);
        Assert.Equal(0f, cart.Position.X, 0.02f);

        // The finger goes past the end of the path, which pulls the cart at its limit of 0.2.
        // Fewer than 5 units remain, so under 25 steps would do, and the hold of 40 also shows
        // that it stops at the end.
        var finger = Press(cart.Position.X, cart.Position.Y).MoveTo(Box.Pixel(4.4f, 4.4f)).Hold(3);
        Assert.Equal(0.2f, axle.RightBody.PathVelocity);
        finger.Hold(40);
        Assert.Equal(path.Data!.Length, axle.RightBody.PathPosition.Distance, 1e-4f);
        Assert.Equal(path.Data.Length - 1f, axle.LeftBody.PathPosition.Distance, 1e-4f);
    }

    /// <summary>
    /// The wheels touch the path at 4 and 6 with radii of 0.5 and 2, so the hubs belong at (4, 0.5)
    /// and (6, 2). These points are 2.5 apart, just as the anchors are, so moving and tilting the
    /// chassis can satisfy both.
    /// </summary>
    [Fact]
    public void A_chassis_is_tilted_and_moved_until_a_big_and_a_small_wheel_both_touch_the_path()
    {
        var axle = Axle(Track(new(0f, 0f), new(10f, 0f)), 4f, 6f);
        var chassis = Make.Place("chassis", new(-7f, 3f)).Add<MoveableDock>();
        var rig = chassis.Object.Add<RigDriver>();
        var (left, right) =
            (Make.Place("left", new(-1.25f, 0f), chassis.Transform), Make.Place("right", new(1.25f, 0f), chassis.Transform));
        var aligner = chassis.Object.Author<PathWheelsAligner>(it => (it.m_ChassisDock, it.m_Frame) = (chassis, axle));
        Assert.Equal(["Missing one or more Wheel Anchors"], TakeErrors().Select(error => error.Split('\n')[0]));

        // The aligner is off while its fields are filled. A tuple assigns from left to right, so
        // Enabled turns true only after the wheel and the radius are set. The right hub has no
        // wheel, which is why the default radius counts there.
        aligner.Enabled = false;
        (aligner.m_LeftWheelAnchor, aligner.m_RightWheelAnchor) = (left.Transform, right.Transform);
        (aligner.LeftWheel, aligner.RightDefaultRadius, aligner.Enabled) = (Wheel(left), 2f, true);
        rig.UpdateRig();

        Assert.True(left.Transform.XY.IsNear(new(4f, 0.5f)) && right.Transform.XY.IsNear(new(6f, 2f)));
    }

    [Fact]
    public void A_chain_rolls_an_axle_downhill_and_signals_only_when_it_meets_the_end()
    {
        var axle = Axle(Track(new(0f, 3f), new(4f, 0f)), 0f, 1f);
        var (chain, car) = (Make.Place("chain"), Make.Place("car").Author<Rotatable>());
        var (wheel, bumps) = (Make.Place("wheel").Author<Rotatable>(), 0);
        var gravity = chain.Author<PathTangentGravity>(it => (it.PathBodyTangent, it.m_Gravity) = (axle, 0.1f));
        var confiner = chain.Author<PathTangentConfiner>(it => it.PathBodyTangent = axle);
        var mover = chain.Author<PathTangentMover>(it => it.PathBodyTangent = axle);
        var tilt = chain.Author<PathTangentRotationBinding>(it => (it.Tangent, it.Rotatable) = (axle, car));
        var speed = chain.Author<PathBodyVelocityProvider>(it => it.PathBodyProvider = confiner);
        var roll = chain.Author<DistanceToRotation>(it => (it.DistanceProvider, it.Rotatable) = (speed, wheel));
        // In one update gravity speeds up the bodies, the confiner cuts a speed that would
        // overshoot, the mover applies it, and then the car is tilted and the wheel turned. The
        // axle can stop exactly at the end only if the cut comes before the move; the confiner is
        // connected first.
        gravity.SignalProvider = chain.Add<SignalOnUpdate>();
        (confiner.SignalProvider, mover.SignalProvider, tilt.SignalProvider, roll.SignalProvider) = (gravity, gravity, mover, tilt);
        confiner.Signal += () => bumps++;

        // Each step adds 0.1 times 0.6 to the speed. After 11 steps the right body has gone 3.96
        // of its 4 units, so step 12 may use only the last 0.04, the speed that the wheel then
        // shows.
        Assert.Equal(12, Host.StepUntil(() => bumps > 0));

        Assert.Equal(5f, axle.RightBody!.PathPosition.Distance, 1e-4f);
        Assert.Equal(-36.87f, car.Degrees, 0.01f);
        Assert.Equal(-0.04f, wheel.AngularVelocity, 1e-4f);
    }

    /// <summary>
    /// The mode says which end of the train lies at the given share of the path. Left to right from
    /// 5, the car of length 2 has its contacts at 5.5 and 6.5, and the one of length 3 at 7.5 and
    /// 9.5. Right to left, the train ends at 4 and begins at -1, so its first contact is at -0.5.
    /// </summary>
    [Theory]
    [InlineData(PathTrainCarsArranger.Modes.LeftToRight, 0.5f, 5.5f, 6.5f, 7.5f, 9.5f)]
    [InlineData(PathTrainCarsArranger.Modes.RightToLeft, 0.4f, -0.5f, 0.5f, 1.5f, 3.5f)]
    public void Cars_are_lined_up_bumper_to_bumper_and_share_their_speed(PathTrainCarsArranger.Modes mode, float at, params float[] places)
    {
        var (path, train) = (Track(new(0f, 0f), new(10f, 0f)), Make.Place("train"));
        foreach (var length in new[] { 2f, 3f })
        {
            train.Author<PathTrainCar>(it =>
            {
                it.PathBodyTangent = Axle(path, 0f, 0f);
                (it.LeftEdge, it.LeftPathContact, it.RightPathContact, it.RightEdge) = (At(0f), At(0.5f), At(length - 0.5f), At(length));
            });
        }

        var cars = train.Author<PathTrainCarsSearch>(it => it.SearchRoot = train.Transform);
        var bodies = train.Author<PathTrainBodiesProvider>(it => it.PathTrainCarsProvider = cars);
        var arranger = train.Author<PathTrainCarsArranger>(it =>
            (it.TrainCarsProvider, it.Path, it.Mode, it.NormalizedDistance) = (cars, path, mode, at));
        train.Author<PathVelocitiesDistributor>(it => (it.SignalProvider, it.PathBodiesProvider, it.Rigidity) = (arranger, bodies, 0.5f));
        arranger.SignalProvider = train.Add<SignalOnStart>();
        bodies.Value[0].PathVelocity = 8f;
        Host.Step();

        Assert.Equal(places, bodies.Value.Select(body => body.PathPosition.Distance));
        // A distance before the start of the path is kept as it is, but the body itself stays at
        // the first corner.
        Assert.Equal(places.Select(x => MathF.Max(0f, x)), bodies.Value.Select(body => MathF.Round(body.Transform.XY.X, 3)));
        // The mean of 8, 0, 0 and 0 is 2, and a rigidity of 0.5 takes each speed halfway to it.
        Assert.Equal([5f, 1f, 1f, 1f], bodies.Value.Select(body => body.PathVelocity));

        static Transform At(float x) => Make.Place("mark", new(x, 0f)).Transform;
    }

    /// <summary>
    /// The order counts: the tangents are worked out from the points, and the data must be assigned
    /// before the distances can be stored in it.
    /// </summary>
    private static VantoPaths.Path Track(params Vector2[] corners)
    {
        var flattener = Make.Place("track").Add<SplinePathFlattener>();
        flattener.PathPoints = [.. corners];
        flattener.Path!.m_Data = new() { Vertices = corners, Tangents = [.. flattener.SetTangents()] };
        flattener.PathData!.Distances = [.. flattener.SetDistances()];
        return flattener.Path;
    }

    /// <summary>
    /// Distances run along the path from its first corner. The two bodies are objects of their own,
    /// not children of the axle.
    /// </summary>
    private static PathBodyTangent Axle(VantoPaths.Path path, float left, float right)
    {
        return Make.Place("axle").Author<PathBodyTangent>(it => (it.m_LeftBody, it.m_RightBody) = (Body(left), Body(right)));

        PathBody Body(float distance) => Make.Place("body").Author<PathBody>(it => it.PathPosition = path.GetPointAt(distance));
    }

    private static PathVehicleWheel Wheel(SceneObject hub)
    {
        var turning = hub.Author<Rotatable>();
        return hub.Author<PathVehicleWheel>(it => (it.m_Rotatable, it.Radius) = (turning, 0.5f));
    }

    /// <summary>
    /// Adds what a finger needs to grab a vehicle, at the origin of the box's fixtures. Car and
    /// Cart put the mover, the dragger and the driver on top.
    /// </summary>
    private SceneObject Draggable()
    {
        Box.Root.Add<SpotManager>();
        var vehicle = Make.Place("vehicle", default, Box.Fixtures);
        vehicle.Add<Layer>();
        vehicle.Add<Moveable>();
        vehicle.Add<Grabbable>();
        vehicle.Author<TouchArea>(area => (area.Camera, area.UseRendererBounds, area.Extents) = (Box.Camera, false, new(0.5f)));
        vehicle.Add<TouchAreaGrabber>();
        return vehicle;
    }

    private (VehicleMover Car, Socket Seat) Car()
    {
        var (car, seat) = (Draggable(), Box.Holder(0f, 1f));
        var body = Make.Place("body", default, car.Transform).Add<Layer>();
        body.Object.Author<VehicleSuspension>(it =>
            (it.m_Mass, it.m_Stiffness, it.m_Damping, it.m_Gravity, it.m_LowerLimit) = (5f, 0.3f, 0.1f, 0.01f, -0.3f));
        // The seat is a child of the fixtures, not of the car. Joining its layer to the body's
        // makes it travel with the car and sag with the springs.
        body.Add(seat.Get<Layer>()!);
        seat.Author<DetachOnPluck>(it => (it.IsDirectional, it.Direction, it.Distance) = (true, 90f, 1f));
        var wheel = Make.Place("wheel", default, car.Transform).Author<Rotatable>(it => it.LocalLength = 0.5f);
        var mover = car.Author<VehicleMover>(it =>
            (it.m_Mass, it.m_Friction, it.m_LeftBound, it.m_RightBound, it.m_Wheels) = (20f, 0.03f, -4f, 4f, [wheel]));
        car.Author<VehicleDragger>(it => (it.m_Response, it.m_PanTargets) = (0.2f, [mover.Moveable]));
        car.Author<SnappingForce>(it => it.m_ForceClamp = 0.2f);
        car.Add<VehicleDriver>();
        return (mover, seat.Get<Socket>()!);
    }

    private (PathVehicleMover Cart, VantoPaths.Path Path) Cart()
    {
        var (cart, path) = (Draggable(), Track(new(-4f, 3f), new(0f, 0f), new(4f, 3f)));
        var (back, front) = (Make.Place("back", new(-0.5f, 0f), cart.Transform), Make.Place("front", new(0.5f, 0f), cart.Transform));
        Wheel(back);
        var tilt = cart.Author<Rotatable>();
        var mover = cart.Author<PathVehicleMover>(it =>
        {
            (it.m_Frame, it.m_Rotatable, it.m_BackWheel, it.m_FrontWheel) = (Axle(path, 5f, 5f), tilt, back.Transform, front.Transform);
            (it.m_Mass, it.m_Gravity, it.m_Friction, it.SpeedLimit) = (2f, 0.01f, 0.05f, 0.2f);
        });
        cart.Author<PathVehicleDragger>(it => it.m_Response = 0.3f);
        cart.Add<PathVehicleDriver>();
        // Comes last because it acts as soon as it is authored and needs the finished mover. It
        // replaces the distance of 5 at which both bodies were made.
        cart.Author<SnapVehicleToPath>(it =>
            (it.m_Mover, it.m_Path, it.m_Transform) = (mover, path, Make.Place("mark", new(-3.9f, 3f)).Transform));
        return (mover, path);
    }
}
