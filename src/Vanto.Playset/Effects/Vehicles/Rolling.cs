using VantoPaths;
using VantoPlayset.Core;
using VantoUtils;

namespace VantoPlayset.Spots.Vehicles;

/// <summary>What all things on wheels have in common.</summary>
public static class Rolling
{
    /// <summary>What friction leaves of a speed in a frame; nothing of one too small to see, so that vehicles truly stop.</summary>
    public static float Slowed(float speed, float friction) => MathF.Abs(speed) < 1e-4f ? 0f : speed * (1f - friction);

    /// <summary>Slows both bodies of an axle for a frame.</summary>
    public static void Slow(PathBodyTangent axle, float friction)
    {
        if (axle.LeftBody is { } left) left.PathVelocity = Slowed(left.PathVelocity, friction);
        if (axle.RightBody is { } right) right.PathVelocity = Slowed(right.PathVelocity, friction);
    }

    /// <summary>Turns a wheel as far as it rolls over a distance to the right; one without a radius stays as it is.</summary>
    public static void Roll(Rotatable? wheel, float distance)
    {
        if (wheel.OrNull() is not { Length: > 0f and var radius } round) return;

        round.AngularVelocity = -distance / radius;
        round.ApplyVelocity();
    }

    /// <summary>Turns a part to an angle the short way round, by its velocity.</summary>
    public static void TurnTo(Rotatable part, float degrees)
    {
        part.AngularVelocity = MathUtil.WrappedAngle(degrees - part.Degrees) * Maths.RadiansPerDegree;
        part.ApplyVelocity();
    }
}
