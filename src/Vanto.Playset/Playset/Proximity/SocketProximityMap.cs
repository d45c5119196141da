using VantoPlayset.Proximity;

namespace VantoPlayset.Sockets;

/// <summary>The sockets that pieces can snap into, ranked along the map's own x axis so that panning keeps their order.</summary>
/// <remarks>It must not stand on or below a socket, or its markers would take that one for their own.</remarks>
public sealed class SocketProximityMap : ProximityPointMap<SocketProximityPoint>
{
    /// <summary>The space in which points are ranked.</summary>
    public Transform PointContainer => field ??= new SceneObject("ProximityMapRange", Transform).Transform;

    /// <summary>The marker at the low end of a query.</summary>
    public SocketProximityPoint MinPoint => field ??= MakeMarker("Min");

    /// <summary>The marker at the high end of a query.</summary>
    public SocketProximityPoint MaxPoint => field ??= MakeMarker("Max");

    /// <summary>The points between two places in the scene, both included. Pass a list to have it cleared and filled.</summary>
    public List<SocketProximityPoint> GetPoints(Vector2 min, Vector2 max, List<SocketProximityPoint>? into = null)
    {
        (MinPoint.Transform.XY, MaxPoint.Transform.XY) = (min, max);
        return GetPoints(MinPoint, MaxPoint, into);
    }

    public override Vector2 GetMapPosition(SocketProximityPoint point) => PointContainer.PointToLocal(point.Position.WithZ(0f)).XY();

    private SocketProximityPoint MakeMarker(string name) => new SceneObject(name, PointContainer).Add<SocketProximityPoint>();
}
