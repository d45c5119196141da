namespace VantoPaths;

/// <summary>Couples two bodies on one path, the right one ahead, so that a vehicle can stand on them.</summary>
/// <remarks>Whatever measures or moves the axle needs both bodies, and throws without them.</remarks>
public sealed class PathBodyTangent : Component
{
    [Authored] internal PathBody? m_LeftBody;
    [Authored] internal PathBody? m_RightBody;
    [Authored] internal float m_MinDistance;

    /// <summary>The body that is nearer to the start of the path.</summary>
    public PathBody? LeftBody => m_LeftBody.OrNull();

    /// <summary>The body that is nearer to its end.</summary>
    public PathBody? RightBody => m_RightBody.OrNull();

    /// <summary>The scene point halfway between the bodies.</summary>
    public Vector2 Midpoint => GetPosition(0.5f);

    /// <summary>Whether the right body is too little ahead for the two to give a direction.</summary>
    public bool IsDistanceTooSmall => Right.PathPosition.Distance - Left.PathPosition.Distance < m_MinDistance;

    /// <summary>The direction from the left body to the right one, or that of the path where they are too close.</summary>
    public Vector2 Direction =>
        IsDistanceTooSmall ? Right.PathPosition.Tangent : (Right.PathPosition.Position - Left.PathPosition.Position).Normalized();

    /// <summary>The direction to the left of that.</summary>
    public Vector2 Normal => PathPoint.LeftOf(Direction);

    /// <summary>The angle of <see cref="Direction"/> from the x axis.</summary>
    public float Radians
    {
        get
        {
            var direction = Direction;
            return MathF.Atan2(direction.Y, direction.X);
        }
    }

    /// <inheritdoc cref="Radians"/>
    public float Degrees => Radians * Maths.DegreesPerRadian;

    private PathBody Left => LeftBody ?? throw Missing("left");

    private PathBody Right => RightBody ?? throw Missing("right");

    /// <summary>The scene point a share of the way from the left body to the right one.</summary>
    public Vector2 GetPosition(float t) => Vectors.Lerp(Left.PathPosition.Position, Right.PathPosition.Position, t);

    /// <summary>Adds to the velocity of both bodies.</summary>
    public void ApplyForce(float force) => SetVelocities(Left.PathVelocity + force, Right.PathVelocity + force);

    /// <summary>Gives both bodies one velocity.</summary>
    public void SetVelocity(float value) => SetVelocities(value, value);

    /// <summary>Multiplies the velocity of both bodies.</summary>
    public void ScaleVelocity(float scale) => SetVelocities(Left.PathVelocity * scale, Right.PathVelocity * scale);

    /// <summary>Limits the speed of both bodies.</summary>
    public void ClampVelocity(float limit) =>
        SetVelocities(Maths.Clamp(Left.PathVelocity, -limit, limit), Maths.Clamp(Right.PathVelocity, -limit, limit));

    /// <summary>Brakes so that the next step stays on the path; returns the force: positive at the start, negative at the end.</summary>
    public float ApplyBounds()
    {
        var roomBehind = Left.PathPosition.Distance + Left.PathVelocity;
        var roomAhead = Right.PathPosition.Path?.Data?.Length - (Right.PathPosition.Distance + Right.PathVelocity) ?? 0f;
        var force = roomBehind < 0f ? -roomBehind : MathF.Min(roomAhead, 0f);
        ApplyForce(force);
        return force;
    }

    /// <summary>Has both bodies take one step.</summary>
    public void ApplyVelocity()
    {
        Left.ApplyVelocity();
        Right.ApplyVelocity();
    }

    /// <summary>Splits a scene vector into its parts along <see cref="Direction"/> and <see cref="Normal"/>.</summary>
    public Vector2 InverseTransformVector(Vector2 vector) => PathPoint.Split(vector, Direction);

    /// <summary>Splits the way from a point between the bodies to a scene point likewise.</summary>
    public Vector2 InverseTransformPoint(Vector2 point, float t) => InverseTransformVector(point - GetPosition(t));

    protected override void OnAuthored() => m_MinDistance = 0.01f;

    private void SetVelocities(float left, float right) => (Left.PathVelocity, Right.PathVelocity) = (left, right);

    private InvalidOperationException Missing(string side) => new($"The axle \"{Transform}\" has no {side} body.");
}
