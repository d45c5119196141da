namespace VantoPaths;

/// <summary>Lays a flattened spline into the scene, placed by its object.</summary>
public sealed class Path : Component
{
    [Authored] internal PathData? m_Data;

    /// <summary>The line itself, once the path has one.</summary>
    public PathData? Data => m_Data.OrNull();

    /// <summary>The point some way along the path, never beyond its ends; a corner has the tangent that leads to it.</summary>
    /// <exception cref="InvalidOperationException">The path has no data.</exception>
    public PathPoint GetPointAt(float distance)
    {
        var data = Data ?? throw new InvalidOperationException($"The path \"{Transform}\" has no data.");
        distance = Maths.Clamp(distance, 0f, data.Length);
        var found = Array.BinarySearch(data.Distances, distance);
        var after = found < 0 ? ~found : found;
        var before = Math.Max(after - 1, 0);
        var share = Maths.InverseLerp(data.Distances[before], data.Distances[after], distance);
        return new(Vectors.Lerp(data.Vertices[before], data.Vertices[after], share), data.Tangents[before], distance, this);
    }
}
