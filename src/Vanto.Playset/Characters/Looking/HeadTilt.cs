using VantoPlayset.Core;
using VantoPlayset.Sockets;

namespace VantoPlayset.Rigs.Behaviours;

/// <summary>How a head follows a look.</summary>
internal static class HeadTilt
{
    /// <summary>The degrees for a look: none along the axes, most towards the diagonals.</summary>
    public static float Wanted(Vector2 look, float limit) =>
        (1f - MathF.Cos(MathF.PI * look.Length())) / 2f * limit * MathF.Sin(2f * MathF.Atan2(look.Y, look.X));

    /// <summary>Halves a tilt for each piece that stands on the head.</summary>
    public static float Loaded(float tilt, Socket? head) => head.IsAlive() ? MathF.ScaleB(tilt, -head.NestedChildCount) : tilt;

    /// <summary>Moves the rest angle a share of the way, and the head with it, which need not wait for the spring.</summary>
    public static void Approach(RotationSpring spring, float tilt, float response)
    {
        var step = (tilt - spring.RestAngle) * response;
        spring.RestAngle += step;
        spring.Rotatable?.Degrees += step;
    }
}
