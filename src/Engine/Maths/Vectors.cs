namespace Engine;

/// <summary>What the game needs of vectors beyond <see cref="System.Numerics"/>.</summary>
public static class Vectors
{
    private const float NegligibleSquared = 9.9999994e-11f;
    private const float NegligibleLength = 1e-5f;

    /// <summary>The part in the plane of play.</summary>
    public static Vector2 XY(this Vector3 v) => new(v.X, v.Y);

    /// <summary>The point at a given depth.</summary>
    public static Vector3 WithZ(this Vector2 v, float z) => new(v, z);

    /// <summary>The same point at another depth.</summary>
    public static Vector3 WithZ(this Vector3 v, float z) => new(v.X, v.Y, z);

    /// <summary>Whether two vectors differ by no more than rounding explains.</summary>
    public static bool IsNear(this Vector2 a, Vector2 b) => (a - b).LengthSquared() < NegligibleSquared;

    /// <inheritdoc cref="IsNear(Vector2, Vector2)"/>
    public static bool IsNear(this Vector3 a, Vector3 b) => (a - b).LengthSquared() < NegligibleSquared;

    /// <summary>Whether a vector is too short to count.</summary>
    public static bool IsNearZero(this Vector2 v) => v.LengthSquared() < NegligibleSquared;

    /// <inheritdoc cref="IsNearZero(Vector2)"/>
    public static bool IsNearZero(this Vector3 v) => v.LengthSquared() < NegligibleSquared;

    /// <summary>The direction of a vector, or zero when it is too short to have one.</summary>
    public static Vector2 Normalized(this Vector2 v) => v.Length() is > NegligibleLength and var length ? v / length : default;

    /// <inheritdoc cref="Normalized(Vector2)"/>
    public static Vector3 Normalized(this Vector3 v) => v.Length() is > NegligibleLength and var length ? v / length : default;

    /// <summary>The vector, shortened to a length if it is longer.</summary>
    public static Vector2 ClampLength(this Vector2 v, float max) => v.LengthSquared() > max * max ? v / v.Length() * max : v;

    /// <summary>The point a share of the way between two others, never beyond them.</summary>
    public static Vector2 Lerp(Vector2 from, Vector2 to, float t) => from + (to - from) * Maths.Clamp01(t);

    /// <inheritdoc cref="Lerp(Vector2, Vector2, float)"/>
    public static Vector3 Lerp(Vector3 from, Vector3 to, float t) => from + (to - from) * Maths.Clamp01(t);

    /// <summary>The vector turned counter-clockwise by some degrees.</summary>
    public static Vector2 Rotated(this Vector2 v, float degrees)
    {
        var (sin, cos) = MathF.SinCos(degrees * Maths.RadiansPerDegree);
        return new(v.X * cos - v.Y * sin, v.X * sin + v.Y * cos);
    }

    /// <summary>The angle between two vectors, 0..180 degrees; 0 when one has no length.</summary>
    public static float Angle(Vector3 from, Vector3 to) =>
        from.LengthSquared() * to.LengthSquared() < 1e-30f
            ? 0f
            : MathF.Atan2(Vector3.Cross(from, to).Length(), Vector3.Dot(from, to)) * Maths.DegreesPerRadian;

    /// <inheritdoc cref="Angle(Vector3, Vector3)"/>
    public static float Angle(Vector2 from, Vector2 to) => Angle(from.WithZ(0f), to.WithZ(0f));

    /// <summary>The turn from one vector to another in degrees, counter-clockwise positive.</summary>
    public static float SignedAngle(Vector2 from, Vector2 to) => Angle(from, to) * Maths.Sign(from.X * to.Y - from.Y * to.X);

    /// <summary>One step of a critically damped approach that takes about <paramref name="seconds"/> and keeps its speed.</summary>
    public static Vector3 SmoothDamp(Vector3 current, Vector3 target, ref Vector3 velocity, float seconds, float deltaTime)
    {
        var stiffness = 2f / MathF.Max(seconds, 1e-4f);
        var decay = MathF.Exp(-stiffness * deltaTime);
        var offset = current - target;
        var drift = (velocity + stiffness * offset) * deltaTime;
        velocity = (velocity - stiffness * drift) * decay;
        return target + (offset + drift) * decay;
    }
}
