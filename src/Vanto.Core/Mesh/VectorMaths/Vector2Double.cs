using System.Globalization;
using Clipper2Lib;

namespace VantoVectorGraphics;

#pragma warning disable IDE1006 // These names are fixed across the titles.

/// <summary>A vector of the plane that holds the integer points of polygons without losing digits.</summary>
public struct Vector2Double(double x, double y) : IEquatable<Vector2Double>
{
    /// <summary>The length below which a vector counts as none.</summary>
    public const double kEpsilon = 1e-5;

    /// <summary>The product of lengths below which two vectors have no angle.</summary>
    public const double kEpsilonNormalSqrt = 1e-15;

    /// <summary>The components.</summary>
    public double x = x, y = y;

    /// <summary>The origin.</summary>
    public static Vector2Double zero => default;

    /// <summary>One along both axes.</summary>
    public static Vector2Double one => new(1, 1);

    /// <summary>One along y.</summary>
    public static Vector2Double up => new(0, 1);

    /// <summary>One against y.</summary>
    public static Vector2Double down => new(0, -1);

    /// <summary>One against x.</summary>
    public static Vector2Double left => new(-1, 0);

    /// <summary>One along x.</summary>
    public static Vector2Double right => new(1, 0);

    /// <summary>Beyond every point.</summary>
    public static Vector2Double positiveInfinity => new(double.PositiveInfinity, double.PositiveInfinity);

    /// <summary>Before every point.</summary>
    public static Vector2Double negativeInfinity => -positiveInfinity;

    /// <summary>The length.</summary>
    public readonly double magnitude => Math.Sqrt(sqrMagnitude);

    /// <summary>The squared length.</summary>
    public readonly double sqrMagnitude => x * x + y * y;

    /// <summary>The direction, or zero when the vector is too short to have one.</summary>
    public readonly Vector2Double normalized => magnitude is > kEpsilon and var length ? this / length : zero;

    /// <summary>A component: 0 is x, 1 is y.</summary>
    public double this[int index]
    {
        readonly get => IsX(index) ? x : y;
        set => (IsX(index) ? ref x : ref y) = value;
    }

    /// <summary>Drops the depth.</summary>
    public static implicit operator Vector2Double(Vector3 v) => new(v.X, v.Y);

    /// <summary>Narrows to a point at depth 0.</summary>
    public static implicit operator Vector3(Vector2Double v) => new((float)v.x, (float)v.y, 0f);

    /// <summary>Takes over an integer point.</summary>
    public static implicit operator Vector2Double(Point64 point) => new(point.X, point.Y);

    /// <summary>Cuts off the fractions.</summary>
    public static implicit operator Point64(Vector2Double v) => new((long)v.x, (long)v.y);

    /// <summary>The sum.</summary>
    public static Vector2Double operator +(Vector2Double a, Vector2Double b) => new(a.x + b.x, a.y + b.y);

    /// <summary>The difference.</summary>
    public static Vector2Double operator -(Vector2Double a, Vector2Double b) => new(a.x - b.x, a.y - b.y);

    /// <summary>The opposite.</summary>
    public static Vector2Double operator -(Vector2Double v) => new(-v.x, -v.y);

    /// <summary>The product, axis by axis.</summary>
    public static Vector2Double operator *(Vector2Double a, Vector2Double b) => new(a.x * b.x, a.y * b.y);

    /// <summary>The quotient, axis by axis.</summary>
    public static Vector2Double operator /(Vector2Double a, Vector2Double b) => new(a.x / b.x, a.y / b.y);

    /// <summary>A multiple.</summary>
    public static Vector2Double operator *(Vector2Double v, double d) => new(v.x * d, v.y * d);

    /// <summary>A multiple.</summary>
    public static Vector2Double operator *(double d, Vector2Double v) => v * d;

    /// <summary>A fraction.</summary>
    public static Vector2Double operator /(Vector2Double v, double d) => new(v.x / d, v.y / d);

    /// <summary>Whether two vectors differ by no more than rounding explains; <see cref="Equals(Vector2Double)"/> is exact.</summary>
    public static bool operator ==(Vector2Double a, Vector2Double b) => (a - b).sqrMagnitude < kEpsilon * kEpsilon;

    /// <summary>Whether two vectors differ by more than rounding explains.</summary>
    public static bool operator !=(Vector2Double a, Vector2Double b) => (a - b).sqrMagnitude >= kEpsilon * kEpsilon;

    /// <summary>The product, axis by axis.</summary>
    public static Vector2Double Scale(Vector2Double a, Vector2Double b) => a * b;

    /// <summary>The dot product.</summary>
    public static double Dot(Vector2Double lhs, Vector2Double rhs) => lhs.x * rhs.x + lhs.y * rhs.y;

    /// <summary>The vector turned a quarter counter-clockwise.</summary>
    public static Vector2Double Perpendicular(Vector2Double inDirection) => new(-inDirection.y, inDirection.x);

    /// <summary>A direction after bouncing off a line with a given normal.</summary>
    public static Vector2Double Reflect(Vector2Double inDirection, Vector2Double inNormal) =>
        inDirection - 2 * Dot(inNormal, inDirection) * inNormal;

    /// <summary>The angle between two vectors, 0..180 degrees; 0 when one has no length.</summary>
    public static double Angle(Vector2Double from, Vector2Double to)
    {
        var lengths = Math.Sqrt(from.sqrMagnitude * to.sqrMagnitude);
        return lengths < kEpsilonNormalSqrt ? 0 : Math.Acos(Math.Clamp(Dot(from, to) / lengths, -1, 1)) * 57.295780181884766;
    }

    /// <summary>The turn from one vector to another in degrees, counter-clockwise positive; a half turn is -180.</summary>
    public static double SignedAngle(Vector2Double from, Vector2Double to) =>
        Angle(from, to) * (from.x * to.y - from.y * to.x > 0 ? 1 : -1);

    /// <summary>How far two points lie apart.</summary>
    public static double Distance(Vector2Double a, Vector2Double b) => (a - b).magnitude;

    /// <summary>The vector, shortened to a length if it is longer.</summary>
    public static Vector2Double ClampMagnitude(Vector2Double vector, double maxLength) =>
        vector.sqrMagnitude <= maxLength * maxLength ? vector : vector / vector.magnitude * maxLength;

    /// <summary>The lower component on each axis.</summary>
    public static Vector2Double Min(Vector2Double lhs, Vector2Double rhs) => new(Math.Min(lhs.x, rhs.x), Math.Min(lhs.y, rhs.y));

    /// <summary>The higher component on each axis.</summary>
    public static Vector2Double Max(Vector2Double lhs, Vector2Double rhs) => new(Math.Max(lhs.x, rhs.x), Math.Max(lhs.y, rhs.y));

    /// <summary>Replaces both components.</summary>
    public void Set(double newX, double newY) => (x, y) = (newX, newY);

    /// <summary>Multiplies this vector, axis by axis.</summary>
    public void Scale(Vector2Double scale) => this *= scale;

    /// <summary>Makes this vector its own <see cref="normalized"/>.</summary>
    public void Normalize() => this = normalized;

    public readonly bool Equals(Vector2Double other) => x.Equals(other.x) && y.Equals(other.y);

    public override readonly bool Equals(object? other) => other is Vector2Double vector && Equals(vector);

    public override readonly int GetHashCode() => x.GetHashCode() ^ (y.GetHashCode() << 2);

    public override readonly string ToString() => $"({x:F1}, {y:F1})";

    /// <summary>Both components in a given format, the same in every language.</summary>
    public readonly string ToString(string format) =>
        $"({x.ToString(format, CultureInfo.InvariantCulture)}, {y.ToString(format, CultureInfo.InvariantCulture)})";

    private static bool IsX(int index) => index is 0 or 1 ? index == 0 : throw new IndexOutOfRangeException("Invalid Vector2Double index!");
}
