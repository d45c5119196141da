namespace VantoPaths;

/// <summary>A place on a path. Without a path, its local values stand for those in the scene.</summary>
public record struct PathPoint
{
    /// <summary>Where it lies in the path's own space.</summary>
    [Authored] public Vector2 LocalPosition;

    /// <summary>The direction of travel in the path's own space.</summary>
    [Authored] public Vector2 LocalTangent;

    [Authored] internal float m_Distance;
    [Authored] internal Path? m_Path;

    /// <summary>Makes a point of all its values.</summary>
    public PathPoint(Vector2 localPosition, Vector2 localTangent, float distance, Path? path = null)
    {
        LocalPosition = localPosition;
        LocalTangent = localTangent;
        m_Distance = distance;
        m_Path = path;
    }

    /// <summary>The way from the start of the path. Setting it does not move the point.</summary>
    public float Distance { readonly get => m_Distance; set => m_Distance = value; }

    /// <summary>The path, if it names one.</summary>
    public Path? Path { readonly get => m_Path.OrNull(); set => m_Path = value; }

    /// <summary>Where it lies in the scene.</summary>
    public readonly Vector2 Position => Path?.Transform.PointToScene(LocalPosition.WithZ(0f)).XY() ?? LocalPosition;

    /// <summary>The direction of travel in the scene; the path's scale does not count.</summary>
    public readonly Vector2 Tangent => Path?.Transform.DirectionToScene(LocalTangent.WithZ(0f)).XY() ?? LocalTangent;

    /// <summary>The direction to the left of travel in the path's own space.</summary>
    public readonly Vector2 LocalNormal => LeftOf(LocalTangent);

    /// <summary>The direction to the left of travel in the scene.</summary>
    public readonly Vector2 Normal => LeftOf(Tangent);

    /// <summary>Splits a scene vector into its parts along the path and to the left of it.</summary>
    public readonly Vector2 InverseTransformVector(Vector2 vector) => Split(vector, Tangent);

    /// <summary>How far a scene point lies ahead of this one and to the left of it.</summary>
    public readonly Vector2 InverseTransformPoint(Vector2 point) => InverseTransformVector(point - Position);

    internal static Vector2 LeftOf(Vector2 direction) => new(-direction.Y, direction.X);

    internal static Vector2 Split(Vector2 vector, Vector2 ahead) => new(Vector2.Dot(vector, ahead), Vector2.Dot(vector, LeftOf(ahead)));
}
