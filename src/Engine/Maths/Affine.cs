using System.Runtime.CompilerServices;

namespace Engine;

/// <summary>A placement in space: where the three axes point and where the origin lies.</summary>
public readonly record struct Affine(Vector3 X, Vector3 Y, Vector3 Z, Vector3 Origin)
{
    /// <summary>The placement that changes nothing.</summary>
    public static Affine Identity => new(Vector3.UnitX, Vector3.UnitY, Vector3.UnitZ, default);

    /// <summary>The placement that undoes this one. An axis that was scaled to nothing comes back as 0, never as infinity.</summary>
    public Affine Inverse
    {
        get
        {
            // Unit stand-ins for flat axes keep the other axes invertible; their own rows are zeroed below.
            var x = X == default ? StandIn(Y, Z, Vector3.UnitX) : X;
            var y = Y == default ? StandIn(Z, x, Vector3.UnitY) : Y;
            var z = Z == default ? StandIn(x, y, Vector3.UnitZ) : Z;
            var scale = 1f / Vector3.Dot(x, Vector3.Cross(y, z));
            if (!float.IsFinite(scale)) return default;

            var a = X == default ? default : Vector3.Cross(y, z) * scale;
            var b = Y == default ? default : Vector3.Cross(z, x) * scale;
            var c = Z == default ? default : Vector3.Cross(x, y) * scale;
            return new(new(a.X, b.X, c.X), new(a.Y, b.Y, c.Y), new(a.Z, b.Z, c.Z),
                -new Vector3(Vector3.Dot(a, Origin), Vector3.Dot(b, Origin), Vector3.Dot(c, Origin)));

            static Vector3 StandIn(Vector3 u, Vector3 v, Vector3 fallback) =>
                Vector3.Cross(u, v).Normalized() is var normal && normal != default ? normal : fallback;
        }
    }

    /// <summary>Scales, then turns, then moves.</summary>
    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    public static Affine From(Vector3 position, Quaternion rotation, Vector3 scale)
    {
        var (x, y, z, w) = (rotation.X, rotation.Y, rotation.Z, rotation.W);
        return new(
            new Vector3(1f - 2f * (y * y + z * z), 2f * (x * y + w * z), 2f * (x * z - w * y)) * scale.X,
            new Vector3(2f * (x * y - w * z), 1f - 2f * (x * x + z * z), 2f * (y * z + w * x)) * scale.Y,
            new Vector3(2f * (x * z + w * y), 2f * (y * z - w * x), 1f - 2f * (x * x + y * y)) * scale.Z,
            position);
    }

    /// <summary>The placement that applies <paramref name="inner"/> first and <paramref name="outer"/> second.</summary>
    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    public static Affine operator *(in Affine outer, in Affine inner) =>
        new(outer.Vector(inner.X), outer.Vector(inner.Y), outer.Vector(inner.Z), outer.Point(inner.Origin));

    /// <summary>Maps a point.</summary>
    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    public Vector3 Point(Vector3 point) => Vector(point) + Origin;

    /// <summary>Maps a vector: turned and scaled, not moved.</summary>
    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    public Vector3 Vector(Vector3 vector) => X * vector.X + Y * vector.Y + Z * vector.Z;
}
