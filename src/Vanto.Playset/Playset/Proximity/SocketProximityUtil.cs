namespace VantoPlayset.Sockets;

/// <summary>Asks several socket maps at once.</summary>
public static class SocketProximityUtil
{
    private static readonly PerRun<List<SocketProximityPoint>> s_Found = new(() => []);

    /// <summary>The points between two places in the scene, map after map. Pass a list to have it cleared and filled.</summary>
    public static List<SocketProximityPoint> GetPoints(
        Vector2 min, Vector2 max, IReadOnlyList<SocketProximityMap?> maps, List<SocketProximityPoint>? into = null)
    {
        into?.Clear();
        into ??= [];
        for (var i = 0; i < maps.Count; i++)
        {
            if (maps[i].OrNull() is { } map) into.AddRange(map.GetPoints(min, max, s_Found.Value));
            else Log.Warning("Attempted to check a null SocketProximityMap. Did you delete a SocketProximityMap by accident?");
        }

        return into;
    }
}
