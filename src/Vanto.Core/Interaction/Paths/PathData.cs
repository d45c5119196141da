namespace VantoPaths;

/// <summary>A flattened spline: at least two vertices in the order of travel, with a tangent and a distance for each.</summary>
public sealed class PathData : Asset
{
    /// <summary>The corners, in the path's own space.</summary>
    [Authored] public Vector2[] Vertices = [];

    /// <summary>The direction from each corner to the next.</summary>
    [Authored] public Vector2[] Tangents = [];

    /// <summary>The way from the first corner to each.</summary>
    [Authored] public float[] Distances = [];

    /// <summary>The way from end to end.</summary>
    public float Length => Distances is [.., var last] ? last : 0f;

    /// <summary>The nearest point to one in the path's own space, the earlier of two equally near ones; it names no path.</summary>
    public PathPoint GetClosestPointOnPath(Vector2 localPoint)
    {
        var (best, closest) = (float.PositiveInfinity, default(PathPoint));
        for (var i = 0; i < Vertices.Length - 1; i++)
        {
            var point = ClosestPointOnLine(Vertices[i], Vertices[i + 1], localPoint);
            var gap = Vector2.Distance(point, localPoint);
            if (gap < best) (best, closest) = (gap, new(point, Tangents[i], Distances[i] + Vector2.Distance(Vertices[i], point)));
        }

        return closest;
    }

    private static Vector2 ClosestPointOnLine(Vector2 start, Vector2 end, Vector2 point)
    {
        var direction = (end - start).Normalized();
        var along = Vector2.Dot(point - start, direction);
        return along <= 0f ? start : along >= Vector2.Distance(start, end) ? end : start + direction * along;
    }
}
