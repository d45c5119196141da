namespace VantoUtils;

/// <summary>Curves, angles and distributions.</summary>
public static class MathUtil
{
    private const float RootOfTwoPi = 2.5066283f;

    /// <summary>A point of a quadratic Bezier curve.</summary>
    public static Vector3 Bezier(Vector3 p0, Vector3 p1, Vector3 p2, float t)
    {
        var u = 1f - t;
        return u * u * p0 + 2f * u * t * p1 + t * t * p2;
    }

    /// <summary>A point of a cubic Bezier curve.</summary>
    public static Vector3 Bezier(Vector3 p0, Vector3 p1, Vector3 p2, Vector3 p3, float t)
    {
        var u = 1f - t;
        return u * u * u * p0 + 3f * u * u * t * p1 + 3f * u * t * t * p2 + t * t * t * p3;
    }

    /// <summary>The derivative of a cubic Bezier curve, not normalised.</summary>
    public static Vector3 BezierTangent(Vector3 p0, Vector3 p1, Vector3 p2, Vector3 p3, float t)
    {
        var u = 1f - t;
        return -3f * u * u * p0 + (3f * u * u - 6f * u * t) * p1 + (6f * u * t - 3f * t * t) * p2 + 3f * t * t * p3;
    }

    /// <summary>1 or -1, with equal chance.</summary>
    public static float RandomSign() => Dice.Range(0, 2) == 0 ? 1f : -1f;

    /// <summary>The degrees from one direction to another, counter-clockwise positive; 0 for opposite ones.</summary>
    public static float SignedAngle(Vector3 from, Vector3 to) => SignedAngle(from, to, Vector3.UnitZ);

    /// <summary>The degrees from one direction to another, positive about an axis; 0 for opposite ones.</summary>
    public static float SignedAngle(Vector3 from, Vector3 to, Vector3 positiveAxis)
    {
        var cross = Vector3.Cross(from, to);
        if (cross.LengthSquared() == 0f) return 0f;
        var angle = Vectors.Angle(from, to);
        return Vector3.Dot(positiveAxis, cross) < 0f ? -angle : angle;
    }

    /// <summary>The point at a distance and an angle.</summary>
    public static Vector2 PolarToCartesian(Polar polar) => new Vector2(MathF.Cos(polar.Theta), MathF.Sin(polar.Theta)) * polar.Radius;

    /// <summary>The distance and angle of a point.</summary>
    public static Polar CartesianToPolar(Vector2 point) => new(point.Length(), MathF.Atan2(point.Y, point.X));

    /// <summary>The point at a distance and two angles.</summary>
    public static Vector3 SphericalToCartesian(Spherical point) => SphericalToCartesian(point.Radius, point.Theta, point.Phi);

    /// <inheritdoc cref="SphericalToCartesian(Spherical)"/>
    public static Vector3 SphericalToCartesian(float radius, float theta, float phi) =>
        PolarToCartesian(new(radius * MathF.Sin(phi), theta)).WithZ(radius * MathF.Cos(phi));

    /// <summary>The distance and angles of a point; the origin has no Phi.</summary>
    public static Spherical CartesianToSpherical(Vector3 point) =>
        new(point.Length(), MathF.Atan2(point.Y, point.X), MathF.Acos(point.Z / point.Length()));

    /// <summary>The same angle within (0, 360].</summary>
    public static float PositiveAngle(float degrees) => WrappedPeriodic(degrees, 360f, 180f);

    /// <summary>The same angle within (-180, 180].</summary>
    public static float WrappedAngle(float degrees) => WrappedPeriodic(degrees, 360f);

    /// <summary>Wraps a value into the period around <paramref name="shift"/>, whose upper end belongs to it.</summary>
    public static float WrappedPeriodic(float t, float period, float shift = 0f)
    {
        period = MathF.Abs(period);
        var rest = (t - shift) % period;
        if (rest <= -period / 2f) rest += period;
        else if (rest > period / 2f) rest -= period;
        return rest + shift;
    }

    /// <summary>The density of the standard normal distribution.</summary>
    public static float Gaussian01(float x) => MathF.Exp(-x * x / 2f) / RootOfTwoPi;

    /// <summary>The density of a normal distribution.</summary>
    public static float Gaussian(float mean, float deviation, float x) => Gaussian01((x - mean) / deviation) / deviation;
}
