namespace Engine;

/// <summary>Makes and reads rotations; all angles are degrees, counter-clockwise positive about the depth axis.</summary>
public static class Turns
{
    /// <summary>A turn in the plane of play.</summary>
    public static Quaternion AboutZ(float degrees)
    {
        var (sin, cos) = MathF.SinCos(degrees * Maths.RadiansPerDegree * 0.5f);
        return new(0f, 0f, sin, cos);
    }

    /// <summary>A turn about any axis.</summary>
    public static Quaternion About(Vector3 axis, float degrees) =>
        axis.IsNearZero() ? Quaternion.Identity : Quaternion.CreateFromAxisAngle(axis.Normalized(), degrees * Maths.RadiansPerDegree);

    /// <summary>The turn about z, then about x, then about y.</summary>
    public static Quaternion FromEuler(Vector3 degrees)
    {
        if (degrees is { X: 0f, Y: 0f }) return AboutZ(degrees.Z);
        var radians = degrees * Maths.RadiansPerDegree;
        return Quaternion.CreateFromYawPitchRoll(radians.Y, radians.X, radians.Z);
    }

    /// <summary>The angles that <see cref="FromEuler"/> takes, each within (-180, 180].</summary>
    public static Vector3 ToEuler(this Quaternion q)
    {
        if (q is { X: 0f, Y: 0f }) return new(0f, 0f, Degrees(2f * MathF.Atan2(q.Z, q.W)));

        var sinX = 2f * (q.W * q.X - q.Y * q.Z);
        if (MathF.Abs(sinX) > 0.999999f)
        {
            // Tipped straight up or down, the other two axes coincide: y takes the whole turn.
            return new(90f * Maths.Sign(sinX), Degrees(2f * MathF.Atan2(q.Y, q.W)), 0f);
        }

        return new(
            Degrees(MathF.Asin(sinX)),
            Degrees(MathF.Atan2(2f * (q.W * q.Y + q.X * q.Z), 1f - 2f * (q.X * q.X + q.Y * q.Y))),
            Degrees(MathF.Atan2(2f * (q.W * q.Z + q.X * q.Y), 1f - 2f * (q.X * q.X + q.Z * q.Z))));

        static float Degrees(float radians) => Maths.WrapAngle(radians * Maths.DegreesPerRadian);
    }

    /// <summary>The same rotation with another angle about the depth axis.</summary>
    public static Quaternion WithAngleZ(this Quaternion q, float degrees) =>
        q is { X: 0f, Y: 0f } ? AboutZ(degrees) : FromEuler(q.ToEuler().WithZ(degrees));

    /// <summary>The shortest turn that takes one direction to another; opposite ones turn in the plane of play if they can.</summary>
    public static Quaternion Between(Vector3 from, Vector3 to)
    {
        (from, to) = (from.Normalized(), to.Normalized());
        if (from == default || to == default) return Quaternion.Identity;

        var nearness = 1f + Vector3.Dot(from, to);
        if (nearness > 1e-6f) return Quaternion.Normalize(new(Vector3.Cross(from, to), nearness));

        var axis = Vector3.UnitZ - from * from.Z;
        return About(axis.IsNearZero() ? Vector3.UnitX : axis, 180f);
    }

    /// <summary>A straight blend of two rotations, never beyond them.</summary>
    public static Quaternion Lerp(Quaternion from, Quaternion to, float t) => Quaternion.Lerp(from, to, Maths.Clamp01(t));

    /// <summary>A blend of two rotations at an even pace, never beyond them.</summary>
    public static Quaternion Slerp(Quaternion from, Quaternion to, float t) => Quaternion.Slerp(from, to, Maths.Clamp01(t));

    /// <summary>The vector turned by this rotation.</summary>
    public static Vector3 Turn(this Quaternion q, Vector3 v) => Vector3.Transform(v, q);
}
