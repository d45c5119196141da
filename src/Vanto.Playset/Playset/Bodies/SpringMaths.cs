namespace VantoPlayset.Core;

/// <summary>What all springs have in common, whether they turn, stretch or scale.</summary>
internal static class SpringMaths
{
    public const float LeastMass = 0.1f;

    public static float Energy(float displacement, float speed, float stiffness) =>
        (speed * speed + displacement * stiffness * displacement) * 0.5f;

    /// <summary>What is left of a velocity after a frame. It ends at 0, not among the tiny numbers on which arithmetic crawls.</summary>
    public static float Damped(float velocity, float damping) =>
        MathF.Abs(velocity) < 1e-12f ? 0f : velocity * (1f - Maths.Clamp01(damping));

    /// <summary>Whether a swing, in radians or shares of a size, is far too small to see and may be ended.</summary>
    public static bool HasSettled(float displacement, float velocity) => MathF.Abs(velocity) < 1e-6f && MathF.Abs(displacement) < 1e-5f;

    /// <summary>The velocity that a push gives a mass; none to a mass that was never set.</summary>
    public static float Response(float push, float mass) => mass > 0f ? push / mass : 0f;

    /// <summary>The factor by which a velocity is cut for an energy beyond a limit.</summary>
    public static float Brake(float energy, float limit) => energy > limit && energy > 0f ? MathF.Sqrt(MathF.Max(0f, limit) / energy) : 1f;
}
