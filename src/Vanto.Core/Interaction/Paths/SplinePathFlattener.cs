namespace VantoPaths;

/// <summary>An author's tool that turns a spline into the data of the path beside it.</summary>
[Requires(typeof(Path))]
public sealed class SplinePathFlattener : Component
{
    private Path? m_Path;

    /// <summary>The straight pieces that each segment of the spline becomes.</summary>
    public int Resolution { get; set; } = 16;

    /// <summary>The spline, in the object's space.</summary>
    public CubicBezierPath? Bezier { get; set; }

    /// <summary>The knots and handles of the spline that was flattened last.</summary>
    public List<Vector3>? ControlVerts { get; private set; }

    /// <summary>The flattened points.</summary>
    public List<Vector2> PathPoints { get; set; } = [];

    /// <summary>The path on the same object.</summary>
    public Path? Path => this.Cached(ref m_Path);

    /// <summary>The data of that path, once it has any.</summary>
    public PathData? PathData => Path?.Data;

    /// <summary>Samples the spline and gives the path new data.</summary>
    public PathData Flatten()
    {
        if (Bezier is not { } spline || !spline.IsValid() || Resolution < 1)
            throw new InvalidOperationException($"Flattening \"{Transform}\" takes a spline and a positive resolution.");

        ControlVerts = [.. spline.GetControlVerts()];
        PathPoints = [];
        for (var i = 0; i <= spline.GetNumCurveSegments() * Resolution; i++)
        {
            // A point that repeats the last one would have no direction.
            var point = spline.GetPoint(i / (float)Resolution).XY();
            if (PathPoints is not [.., var last] || CalculateTangent(last, point) != default) PathPoints.Add(point);
        }

        var data = new PathData { Name = Object.Name, Vertices = [.. PathPoints], Tangents = [.. SetTangents()] };
        data.Distances = [.. SetDistances()];
        return Object.GetOrAdd<Path>().m_Data = data;
    }

    /// <summary>The way from the first point to each.</summary>
    public List<float> SetDistances()
    {
        List<float> distances = [0f];
        for (var i = 1; i < PathPoints.Count; i++) distances.Add(distances[^1] + Vector2.Distance(PathPoints[i - 1], PathPoints[i]));
        return distances;
    }

    /// <summary>The direction from each point to the next; the last one repeats the one before it.</summary>
    public List<Vector2> SetTangents()
    {
        if (PathPoints.Count == 1) throw new InvalidOperationException($"The path \"{Transform}\" is a single point and has no direction.");
        List<Vector2> tangents = [.. PathPoints.Zip(PathPoints.Skip(1), CalculateTangent)];
        if (tangents is [.., var last]) tangents.Add(last);
        return tangents;
    }

    private static Vector2 CalculateTangent(Vector2 vertexA, Vector2 vertexB) => (vertexB - vertexA).Normalized();
}
