using VantoPaths;

namespace Nestwick.Paths;

/// <summary>A line of straight stretches in its object's space, on which places are found by distance or by nearness.</summary>
public sealed class Path : Component
{
    private const float SearchReach = 100f;

    /// <summary>The spline that the path was drawn as, while it is being authored.</summary>
    public CubicBezierPath? Bezier;

    [Authored] internal List<Vector2> m_ControlPoints = [];
    [Authored] internal List<Vector3> m_ControlVerts = [];
    [Authored] internal PathType m_PathType;
    [Authored] internal PathData? m_PathData;

    /// <summary>The ways in which a path can have been drawn.</summary>
    public enum PathType { Linear = 0, Spline = 1, SVG = 2 }

    /// <summary>How the path was drawn.</summary>
    public PathType Type => m_PathType;

    /// <summary>The points that it was drawn through.</summary>
    public IReadOnlyList<Vector2> ControlPoints => m_ControlPoints;

    /// <summary>The control points of the spline that it was drawn as.</summary>
    public IReadOnlyList<Vector3> ControlVerts => m_ControlVerts;

    /// <summary>The data, if it was authored or has been looked for.</summary>
    public PathData? Data => m_PathData.OrNull();

    /// <summary>The data; unless authored, the first at or below the object.</summary>
    public PathData PathData => this.CachedInChildren(ref m_PathData) ?? throw new InvalidOperationException($"{this} has no data.");

    /// <summary>The length of the whole path.</summary>
    public float Length => PathData.Length;

    /// <summary>The corners.</summary>
    public Vector2[] Vertices => PathData.Vertices;

    /// <summary>The first corner.</summary>
    public Vector2 Start => Vertices[0];

    /// <summary>The last corner.</summary>
    public Vector2 End => Vertices[^1];

    /// <summary>Whether a point belongs to this path.</summary>
    public bool ContainsPoint(Point point) => point.Path == this;

    /// <summary>The place nearest to a point of the path's own space; the empty point if that is 100 or more away.</summary>
    public Point GetClosestPointOnPath(Vector2 referencePoint)
    {
        var (best, closest) = (SearchReach, default(Point));
        for (var i = 0; i < Vertices.Length - 1; i++)
        {
            var position = ClosestPointOnLine(Vertices[i], Vertices[i + 1], referencePoint);
            if (Vector2.Distance(position, referencePoint) is var gap && gap >= best) continue;

            (best, closest) = (gap, PointAt(position, PathData.Distances[i] + Vector2.Distance(Vertices[i], position), i, i + 1));
        }

        return closest;
    }

    /// <summary>The place at a distance along the path, or the end that it lies beyond.</summary>
    public Point GetDistancePointOnPath(float distance)
    {
        var distances = PathData.Distances;
        distance = Maths.Clamp(distance, 0f, Length);
        var found = Array.BinarySearch(distances, distance);
        var after = found < 0 ? ~found : found;
        var before = Math.Max(0, after - 1);
        var share = Maths.InverseLerp(distances[before], distances[after], distance);
        return PointAt(Vectors.Lerp(Vertices[before], Vertices[after], share), distance, before, after);
    }

    /// <summary>The place a distance further on than a point of this path; any other point stays as it is.</summary>
    public Point MovePoint(Point point, float distance)
    {
        if (ContainsPoint(point)) return GetDistancePointOnPath(point.Distance + distance);

        Log.Warning($"Cannot perform MovePoint because {this} does not contain {point}", this);
        return point;
    }

    /// <summary>Draws the path for one frame, as if its object stood at the origin.</summary>
    public void UpdateDebug()
    {
        for (var i = 1; i < Vertices.Length; i++) Annotations.Line(Vertices[i - 1].WithZ(0f), Vertices[i].WithZ(0f), new(0f, 1f, 0f));
    }

    private static Vector2 ClosestPointOnLine(Vector2 start, Vector2 end, Vector2 point) =>
        start == end ? start : Vectors.Lerp(start, end, Vector2.Dot(point - start, end - start) / Vector2.DistanceSquared(start, end));

    private Point PointAt(Vector2 position, float distance, int before, int after) =>
        new(position, distance, before, after, Transform.DirectionToScene(PathData.Normals[before].WithZ(0f)).XY(), this);
}
