namespace VantoPaths;

/// <summary>A place on a path. Without a path, its local values stand for those in the scene.</summary>
/// <param name="LocalPosition">Where it lies in the path's own space.</param>
/// <param name="LocalTangent">The direction of travel in the path's own space.</param>
/// <param name="Distance">The way from the start of the path.</param>
/// <param name="Path">The path, if it names one.</param>
public readonly record struct PathPoint(Vector2 LocalPosition, Vector2 LocalTangent, float Distance, Path? Path = null)
{
    /// <summary>Where it lies in the scene.</summary>
    public Vector2 Position => Path.OrNull()?.Transform.PointToScene(LocalPosition.WithZ(0f)).XY() ?? LocalPosition;

    /// <summary>The direction of travel in the scene; the path's scale does not count.</summary>
    public Vector2 Tangent => Path.OrNull()?.Transform.DirectionToScene(LocalTangent.WithZ(0f)).XY() ?? LocalTangent;

    /// <summary>The direction to the left of travel in the path's own space.</summary>
    public Vector2 LocalNormal => LeftOf(LocalTangent);

    /// <summary>The direction to the left of travel in the scene.</summary>
    public Vector2 Normal => LeftOf(Tangent);

    /// <summary>Splits a scene vector into its parts along the path and to the left of it.</summary>
    public Vector2 InverseTransformVector(Vector2 vector) => Split(vector, Tangent);

    /// <summary>How far a scene point lies ahead of this one and to the left of it.</summary>
    public Vector2 InverseTransformPoint(Vector2 point) => InverseTransformVector(point - Position);

    internal static Vector2 LeftOf(Vector2 direction) => new(-direction.Y, direction.X);

    internal static Vector2 Split(Vector2 vector, Vector2 ahead) => new(Vector2.Dot(vector, ahead), Vector2.Dot(vector, LeftOf(ahead)));
}
