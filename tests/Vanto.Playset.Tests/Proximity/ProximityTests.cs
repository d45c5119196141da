/*
 * Checks maps that find points by their X within a range, and the points that enter, follow and
 * leave them. The socket tests query one shared map through Names, which joins the found objects'
 * names in the order the map gives them. The other tests use the plain map and provider types at
 * the end, which only fix the type parameters of the generic classes under test.
 */
using VantoPlayset.Core;
using VantoPlayset.Proximity;
using VantoPlayset.Sockets;

namespace Tests.Proximity;

public sealed class ProximityTests : GameTest
{
    private readonly SocketProximityMap m_Map = new SceneObject("map").Add<SocketProximityMap>();

    /// <summary>
    /// Sockets are added out of order, yet come back sorted by X with duplicates kept. Both ends
    /// count: 3 to 3 finds all three at 3, and 1 to 5 finds everything. Each socket's Y equals its
    /// X while the query's Y is 0, so Y plays no part.
    /// </summary>
    [Theory]
    [InlineData(2f, 6f, "3 3 3 5")]
    [InlineData(3f, 3f, "3 3 3")]
    [InlineData(1f, 5f, "1 3 3 3 5")]
    [InlineData(6f, 9f, "")]
    public void A_query_includes_both_ends_also_after_the_map_has_panned(float min, float max, string expected)
    {
        foreach (var x in new[] { 3f, 5f, 3f, 1f, 3f }) Make.Socket($"{x}", new(x, x), m_Map.Transform).Object.Add<SocketProximityPoint>();
        // Queries once before the pan, so that anything the map keeps from a query is in place and
        // would show as stale afterwards.
        Names(0f, 0f);

        m_Map.Transform.XY = new(100f, 0f);

        Assert.Equal(expected, Names(100f + min, 100f + max));
    }

    [Fact]
    public void The_socket_on_a_piece_follows_the_piece_into_the_map_along_it_and_out_again()
    {
        Make.Socket("shelf", new(5f, 0f), m_Map.Transform).Object.Add<SocketProximityPoint>();
        var piece = Make.Piece("block");
        // Ties the point to the piece's moveable, so that moving the piece from 0 to 10 carries
        // its socket past the shelf at 5.
        piece.Socket!.Object.Author<SocketProximityPoint>(point => point.m_Moveable = piece.Moveable);
        var floor = Make.Socket("floor", default, m_Map.Transform);

        floor.Attach(piece);
        Assert.Equal("block top shelf", Names(-20f, 20f));

        piece.Moveable!.Position = new(10f, 0f);
        Assert.Equal("shelf block top", Names(-20f, 20f));

        floor.Detach(piece);
        Assert.Equal("shelf", Names(-20f, 20f));
    }

    [Fact]
    public void A_moveable_point_changes_maps_stays_while_disabled_and_leaves_when_destroyed()
    {
        var (first, second) = (new SceneObject("first").Add<PlainMap>(), new SceneObject("second").Add<PlainMap>());
        var body = Make.Body("body", first.Transform);
        var provider = body.Object.Author<PlainMapProvider>(provider => provider.m_Moveable = body);
        var point = body.Object.Author<MoveableProximityPoint>(point => (point.m_Moveable, point.m_MapProvider) = (body, provider));

        body.SetParent(second.Transform);
        // Disabling must not take the point out of its map; only the change of parent and the
        // destruction do that.
        point.Enabled = false;
        Assert.Equal((false, true), (first.Contains(point), second.Contains(point)));

        body.Object.DestroyNow();
        Assert.False(second.Contains(point));
    }

    [Fact]
    public void A_provider_reports_what_its_processor_makes_of_the_points_in_range_once()
    {
        // The gap stands for an unset slot, which the provider has to pass over. Each point goes
        // into both maps, yet must be reported once.
        ProximityPointMap<IProximityPoint>?[] maps = [Make.Place("first").Add<PlainMap>(), null, Make.Place("second").Add<PlainMap>()];
        foreach (var x in new[] { 2f, 3f, 5f, 7f, 8f })
        {
            var body = Make.Place($"{x}", new(x, 50f)).Add<Moveable>();
            var point = body.Object.Author<MoveableProximityPoint>(point => point.m_Moveable = body);
            foreach (var map in maps) map?.AddPoint(point);
        }

        var provider = Make.Place("provider", new(5f, 0f)).Author<ProximityObjectsProvider>(p =>
            (p.m_ProximityMaps, p.m_MaxDistance, p.m_Processor) = (maps, 2f, p.Object.Add<AllButFive>()));

        // With the provider at 5 and a reach of 2, the points at 3, 5 and 7 are in range, both
        // ends included, and 2 and 8 are not. The processor turns 5 into null, which drops it.
        // Sorting keeps the test free of the provider's own order.
        Assert.Equal([3f, 7f], provider.Value.Cast<float>().Order());
    }

    private string Names(float min, float max) =>
        string.Join(' ', m_Map.GetPoints(new Vector2(min, 0f), new Vector2(max, 0f)).Select(point => point.Object.Name));

    private sealed class AllButFive : Component, IProximityPointProcessor
    {
        public object? ProcessPoint(IProximityPoint point) => point.Position.X == 5f ? null : point.Position.X;
    }

    private sealed class PlainMap : ProximityPointMap<IProximityPoint>;

    private sealed class PlainMapProvider : MoveableProximityPointMapProvider<PlainMap>;
}
