using Nestwick.Paths;
using Nestwick.Spots.Vehicles;
using VantoPlayset.Core;
using Path = Nestwick.Paths.Path;

namespace Tests;

public sealed class RailTests : GameTest
{
    [Theory]
    [InlineData(-3f, 0f, 0f, 0, 0)]
    [InlineData(4f, 4f, 0f, 0, 1)]
    [InlineData(10f, 10f, 0f, 0, 1)]
    [InlineData(12f, 10f, 2f, 1, 2)]
    [InlineData(99f, 10f, 10f, 1, 2)]
    public void A_place_is_found_by_its_distance_and_again_by_nearness(float distance, float x, float y, int before, int after)
    {
        var path = Rail(default, new(10f, 0f), new(10f, 10f));

        var point = path.GetDistancePointOnPath(distance);

        Assert.Equal((new(x, y), before, after), (point.Position, point.SegmentPointA, point.SegmentPointB));
        Assert.Equal(before == 0 ? Vector2.UnitX : Vector2.UnitY, point.Tangent);
        Assert.Equal(point.Distance, path.GetClosestPointOnPath(point.Position - point.Normal).Distance, 1e-5f);
    }

    [Fact]
    public void Far_from_a_path_there_is_no_place_and_that_cannot_be_moved()
    {
        var path = Rail(default, new(10f, 0f));

        Assert.Equal(default, path.MovePoint(path.GetClosestPointOnPath(new(3f, 120f)), 1f));
        Assert.StartsWith("Cannot perform MovePoint because", Assert.Single(TakeWarnings()));
    }

    [Theory]
    [InlineData(3f, 0f, 0.2f)]
    [InlineData(7f, 0f, -0.2f)]
    [InlineData(3f, -0.05f, -0.2f)]
    [InlineData(7f, 0.05f, 0.2f)]
    public void A_tap_sends_a_vehicle_on_its_way_or_if_it_stands_towards_the_middle(float x, float speed, float after)
    {
        var (mover, body) = Vehicle(x, speed);
        mover.UpdateMover();

        mover.ApplyForceOnTap(new(0.2f, 0f));
        mover.UpdateMover();

        Assert.Equal(after, body.Velocity.X, 1e-4f);
    }

    [Theory]
    [InlineData(9.75f, 0.1f, 0f, 9.8f)]
    [InlineData(0.25f, -0.1f, 0f, 0.2f)]
    [InlineData(1.2f, -0.5f, -1f, 1f)]
    public void The_ends_throw_a_vehicle_back_unless_a_wheel_behind_it_stops_it_first(float x, float speed, float wheel, float after)
    {
        var (mover, body) = Vehicle(x, speed, wheel);

        for (var frame = 0; frame < 4; frame++) mover.UpdateMover();

        Assert.Equal(after, body.LocalPosition.X, 1e-3f);
    }

    private static Path Rail(params Vector2[] corners)
    {
        var rail = new SceneObject("rail") { Transform = { XY = new(173.3f, 0f) } };
        rail.Add<PathData>().Trace(corners);
        return rail.Add<Path>();
    }

    private static (PathVehicleMover Mover, Moveable Body) Vehicle(float x, float speed, float wheelOffset = 0f)
    {
        var path = Rail(default, new(10f, 0f));
        var body = new SceneObject("vehicle", path.Transform) { Transform = { LocalXY = new(x, 0f) } }.Add<Moveable>();
        var hub = new SceneObject("wheel", body.Transform) { Transform = { LocalXY = new(wheelOffset, 0f) } }.Add<Moveable>();
        var mover = body.Object.Author<PathVehicleMover>(it =>
        {
            (it.m_Path, it.m_Wheel) = (path, hub.Object.Add<PathVehicleWheel>());
            (it.m_Mass, it.m_SpeedLimit, it.m_BounceForce) = (1f, 1f, 2f);
        });
        mover.SetVelocity(new(speed, 0f));
        return (mover, body);
    }
}
