/*
 * Plays with the car, plane, train and slide through simulated fingers in a headless game, and
 * checks where things come to rest and what is heard. Each test visits its fixture before it looks
 * up any of that fixture's parts, then acts, steps frames and asserts. Positions are read from the
 * transforms and sounds from the clips that are playing, so the number of frames stepped before a
 * check is part of what is tested.
 */
using Nestwick.Spots.Vehicles;
using Nestwick.Studio;
using VantoPlayset.Core;
using VantoPlayset.PathMotion;
using VantoPlayset.Pieces;
using VantoPlayset.Sockets;
using VehicleMover = VantoPlayset.Spots.Vehicles.VehicleMover;

namespace Tests.School;

public sealed class VehicleTests : FixtureTest
{
    [Fact]
    public void The_car_is_dragged_by_its_driver_hums_coasts_to_a_stop_and_rises_when_he_is_lifted_out()
    {
        ClearAway(but: "Barsk");
        Visit("CarRide");
        var (car, driver, body) = (Part<VehicleMover>().Transform, Find("Barsk"), Part("Sprung").Transform);
        Host.Step(120);
        // With the driver aboard the body hangs 0.03 to 0.2 below its rest height. The last check
        // wants it back within 0.001 of zero once he is in the hand, so the two together tie the
        // sinking to his weight.
        Assert.InRange(body.LocalXY.Y, -0.2f, -0.03f);

        var finger = Grab(driver);
        finger.DragTo(finger.Position + new Vector2(200f, 0f), 25).Release();
        Assert.True(Loudness("CarEngineLoop") > 0.5f);
        // The engine must be silent only after the car has come to rest, so this wait has to stand
        // between the two loudness checks.
        AssertStops(240, () => car.LocalXY.X);
        Assert.InRange(car.LocalXY.X, 4f, 8f);
        Assert.Equal(0f, Loudness("CarEngineLoop"));

        finger = Grab(driver);
        finger.DragTo(finger.Position + new Vector2(0f, 150f), 10);
        AssertStops(200, () => body.LocalXY.Y);
        Assert.Equal("Hand", PlaceOf(driver));
        Assert.Equal(0f, body.LocalXY.Y, 1e-3f);
    }

    [Theory]
    [InlineData("CarRide", "Sprung", 60f, -50f, "TrumpetG4")]
    [InlineData("CarRide", "Sprung", 18f, -134f, "TrumpetG4")]
    [InlineData("PlaneRail", "Sprung", 60f, -180f, "MetalKnock")]
    [InlineData("PlaneRail", "Sprung", -172f, -260f, "MetalKnock")]
    [InlineData("Train", "chimney", -150f, -80f, "TrainWhistle")]
    [InlineData("Train", "chimney", -110f, -164f, "TrainWhistle")]
    public void A_vehicle_ducks_and_sounds_in_the_frame_of_a_touch(string name, string part, float x, float y, string clip)
    {
        ClearAway();
        Visit(name);
        Host.Step(200);
        // The height of a point one unit up in the part's own space is compared, so the duck
        // counts whether the part sinks or is squashed. The 200 frames before it let the vehicle
        // settle first.
        var before = Part(part).Transform.PointToScene(Vector3.UnitY).Y;

        Host.Press(Pixel(x, y)).Hold(1);

        Assert.NotNull(Playing(clip));
        Assert.True(Part(part).Transform.PointToScene(Vector3.UnitY).Y < before - 0.02f);
    }

    [Theory]
    [InlineData(-40f, -270f)]
    [InlineData(-10f, -250f)]
    public void Tully_is_let_go_over_the_chute_slides_down_flies_off_its_end_and_lands_in_sight(float x, float y)
    {
        ClearAway(but: "Tully");
        Visit("Slide");
        var tully = Find("Tully");

        Carry(tully, Point(x, y));
        Assert.NotNull(Playing("SlideWhee"));
        // The highest count over these frames must be exactly 1, so a drop sound that is missing
        // fails as surely as one that plays twice.
        Assert.Equal(1f, Watch(5, () => AllPlaying("ClothDrop").Count).Max);
        Assert.InRange(Host.StepUntil(() => PlaceOf(tully) == "Air"), 20, 70);
        Host.StepUntil(() => PlaceOf(tully) == "Floor");
        AssertStops(90, () => tully.Transform.XY.X);

        // The landing range is given in pixels and turned into scene units by Point. Tully must be
        // lying still by then, or a position in mid-roll could pass.
        Assert.InRange(tully.Transform.XY.X, Point(300f, 0f).X, Point(520f, 0f).X);
        Assert.Empty(Part<SocketSlide>().MovingSockets);
    }

    [Fact]
    public void The_train_is_dragged_by_any_car_to_each_end_of_its_track_in_one_piece_smoking_and_the_view_follows()
    {
        ClearAway(but: "CupOrangeEmpty");
        Visit("Train");
        var cars = Fixture.GetAllInChildren<PathTrainCar>();
        var length = cars[2].Transform.LocalXY.X - cars[0].Transform.LocalXY.X;
        Assert.Equal(Point(-240f, 0f).X, cars[0].LeftEdge!.XY.X, 0.01f);

        // The first pass pulls the first car to the left, the second pulls the last car to the
        // right, starting from the end that the first pass reached.
        foreach (var (car, toPixel) in new[] { (0, 20f), (2, 1260f) })
        {
            var view = ViewX;
            var finger = Host.Press(PixelOf(cars[car].Transform.XY + new Vector2(0f, 0.75f))).Hold(1);
            finger.DragTo(finger.Position with { X = toPixel }, 40);
            Assert.NotNull(Playing("Chuff"));
            Assert.True(Fixture.GetAllInChildren<ParticleEmitter>().Count > 1);
            // The finger rests near the side of the picture for 900 frames, long enough for the
            // train to reach the end of its track while the view moves along.
            finger.Hold(900).Release();
            AssertStops(60, () => cars[1].Transform.LocalXY.X);

            var (first, last) = (cars[0].PathBodyTangent!.LeftBody!.PathPosition, cars[2].PathBodyTangent!.RightBody!.PathPosition);
            // Going left, the foremost body must be at distance 0 on the path. Going right, the
            // path's length less the last body's distance must be 0.
            Assert.Equal(0f, car == 0 ? first.Distance : last.Path!.Data!.Length - last.Distance, 0.01f);
            Assert.Equal(length, cars[2].Transform.LocalXY.X - cars[0].Transform.LocalXY.X, 0.01f);
            Assert.True(MathF.Abs(ViewX - view) > 2f && Find("CupOrangeEmpty").Transform.IsAtOrBelow(cars[2].Transform));
        }
    }

    [Fact]
    public void Whoever_is_stood_on_the_engine_stays_there_though_the_fence_behind_it_is_free()
    {
        ClearAway();
        Visit("Train");
        // Several sockets may bear the name "Seat", so the highest one is taken as the roof.
        var roof = Fixture.GetAllInChildren<Socket>().FindAll(socket => socket.Object.Name == "Seat").MaxBy(socket => socket.Position.Y)!;
        var elsewhere = new List<string>();

        foreach (var kind in PieceKinds.All.Where(kind => kind.IsCast))
        {
            foreach (var high in new[] { 0f, 0.3f, 0.7f })
            {
                var rider = PutOnFloor(kind.Name, -4f);
                Carry(rider, roof.Position + new Vector2(0f, high));
                Host.Step(10);
                // Misses are collected rather than asserted at once, so a single run names every
                // kind and height that fails.
                if (!roof.Contains(rider)) elsewhere.Add($"{kind.Name}, let go {high} above the roof");
                // The roof must be free again before the next rider is carried there.
                PieceUtil.Stash(rider);
            }
        }

        Assert.True(elsewhere.Count == 0, string.Join('\n', elsewhere));
    }

    [Fact]
    public void The_plane_runs_off_at_a_tap_bounces_back_from_the_end_and_stops()
    {
        Visit("PlaneRail");
        var plane = Part<PathVehicleMover>().Transform;
        Host.Tap(Pixel(0f, -180f));

        var (blades, thinnest) = (Part("propeller").Transform, 1f);
        // The blades' vertical scale runs down past zero as they turn. The smallest value so far
        // is kept, so the swoosh need not fall in the very frame in which the scale is below -0.8.
        Host.StepUntil(() => (thinnest = MathF.Min(thinnest, blades.LocalScale.Y)) < -0.8f && Playing("Swoosh") is not null);
        Assert.True(Loudness("PropellerLoop") > 0.5f);
        Host.StepUntil(() => plane.LocalXY.X > 6.52f);
        AssertStops(600, () => plane.LocalXY.X);

        // The plane was beyond 6.52 a moment ago, so a rest between -3 and 4 proves that it came
        // back.
        Assert.InRange(plane.LocalXY.X, -3f, 4f);
        var crossing = Part("crossing blades").Transform;
        // The two blades stand a quarter turn apart, so their scales act as cosine and sine: 0.6
        // and 0.8, for example, give a length of 1.
        Assert.Equal(1f, new Vector2(blades.LocalScale.Y, crossing.LocalScale.Y).Length(), 0.01f);
        Assert.True(Find("Pokopoko").Transform.IsAtOrBelow(plane));
    }

    [Fact]
    public void A_second_finger_takes_the_plane_over_without_the_first_counting_as_a_tap()
    {
        Visit("PlaneRail");
        var plane = Part<PathVehicleMover>().Get<Moveable>()!;
        var start = plane.LocalPosition.X;
        // This first finger is never released, so it is still down when the second one presses the
        // plane.
        Grab(Find("Pokopoko"));

        var second = Host.Press(Pixel(0f, -180f)).Hold(3);
        Assert.Equal(start, plane.LocalPosition.X, 0.01f);
        second.DragTo(Pixel(144f, -180f), 10).Hold(60);

        // A drag of 144 pixels makes 2 units, which is 72 pixels to the unit.
        Assert.Equal(start + 2f, plane.LocalPosition.X, 0.1f);
    }

    [Fact]
    public void Vehicles_allocate_nothing_at_rest_or_rolling()
    {
        ClearAway();
        Visit("CarRide");
        var drivers = Root.GetAllInChildren<VantoPlayset.Spots.SpotDriver>()
            .FindAll(driver => driver.Object.Name is "Car" or "Plane" or "Steps");
        Part<VehicleMover>().Velocity = new(0.1f, 0f);
        Host.Step(3);

        // If the names matched nothing, the loop below would be empty and pass with zero bytes, so
        // the count is checked first.
        Assert.True(drivers.Count >= 5);
        // The drivers were gathered beforehand and are called directly, so neither the search nor
        // the rest of a frame is counted.
        Assert.Equal(0, AllocatedBy(() =>
        {
            foreach (var driver in drivers) driver.UpdateDriver();
        }));
    }
}
