namespace VantoPaths;

/// <summary>An object that travels along a path.</summary>
public sealed class PathBody : Component
{
    [Authored] internal float m_PathVelocity;
    [Authored] internal PathPoint m_PathPosition;

    /// <summary>The way that it covers in each step.</summary>
    public float PathVelocity { get => m_PathVelocity; set => m_PathVelocity = value; }

    /// <summary>Its place on the path; setting it moves the object there and keeps its depth.</summary>
    public PathPoint PathPosition
    {
        get => m_PathPosition;
        set
        {
            m_PathPosition = value;
            Transform.XY = value.Position;
        }
    }

    /// <summary>Takes one step, if the body is on a path.</summary>
    public void ApplyVelocity()
    {
        if (PathPosition.Path is { } path) PathPosition = path.GetPointAt(PathPosition.Distance + m_PathVelocity);
    }
}
