/*
 * Supplies easing curves as pure functions of elapsed time t, start b, change c and duration d.
 * The inherited forms in Easing reach them through the static abstract interface members, with b -
 * a as the change and 1 as the duration. Most in-out forms rescale t to run from 0 to 2 and join
 * two half curves where it reaches 1. Nothing clamps t, and a duration of 0 can lead to a division
 * by zero.
 */
namespace VantoEasing;

/// <summary>Eases by the second power.</summary>
public sealed class Quadratic : Easing<Quadratic>, IEasingFamily
{
    public static float _EaseIn(float t, float b, float c, float d) => c * (t /= d) * t + b;

    /// <summary>
    /// The assignment runs before the last factor reads t, so both use the scaled time: at half
    /// time, -c * 0.5 * -1.5 gives 0.75c.
    /// </summary>
    public static float _EaseOut(float t, float b, float c, float d) => -c * (t /= d) * (t - 2f) + b;

    public static float _EaseInOut(float t, float b, float c, float d) =>
        (t /= d / 2f) < 1f ? c / 2f * t * t + b : -c / 2f * ((t -= 1f) * (t - 2f) - 1f) + b;
}

/// <summary>Eases by the third power.</summary>
public sealed class Cubic : Easing<Cubic>, IEasingFamily
{
    public static float _EaseIn(float t, float b, float c, float d) => c * (t /= d) * t * t + b;

    public static float _EaseOut(float t, float b, float c, float d) => c * ((t = t / d - 1f) * t * t + 1f) + b;

    public static float _EaseInOut(float t, float b, float c, float d) =>
        (t /= d / 2f) < 1f ? c / 2f * t * t * t + b : c / 2f * ((t -= 2f) * t * t + 2f) + b;
}

/// <summary>Eases by the fourth power.</summary>
public sealed class Quartic : Easing<Quartic>, IEasingFamily
{
    public static float _EaseIn(float t, float b, float c, float d) => c * (t /= d) * t * t * t + b;

    /// <summary>
    /// The shifted time runs from -1 to 0, but its fourth power is positive, hence the minus that
    /// the odd powers lack: at half time, -c * (0.0625 - 1) gives 0.9375c.
    /// </summary>
    public static float _EaseOut(float t, float b, float c, float d) => -c * ((t = t / d - 1f) * t * t * t - 1f) + b;

    public static float _EaseInOut(float t, float b, float c, float d) =>
        (t /= d / 2f) < 1f ? c / 2f * t * t * t * t + b : -c / 2f * ((t -= 2f) * t * t * t - 2f) + b;
}

/// <summary>Eases by the fifth power.</summary>
public sealed class Quintic : Easing<Quintic>, IEasingFamily
{
    public static float _EaseIn(float t, float b, float c, float d) => c * (t /= d) * t * t * t * t + b;

    public static float _EaseOut(float t, float b, float c, float d) => c * ((t = t / d - 1f) * t * t * t * t + 1f) + b;

    public static float _EaseInOut(float t, float b, float c, float d) =>
        (t /= d / 2f) < 1f ? c / 2f * t * t * t * t * t + b : c / 2f * ((t -= 2f) * t * t * t * t + 2f) + b;
}

/// <summary>Eases along a sine wave.</summary>
public sealed class Sine : Easing<Sine>, IEasingFamily
{
    public static float _EaseIn(float t, float b, float c, float d) => -c * MathF.Cos(t / d * (MathF.PI / 2f)) + c + b;

    public static float _EaseOut(float t, float b, float c, float d) => c * MathF.Sin(t / d * (MathF.PI / 2f)) + b;

    public static float _EaseInOut(float t, float b, float c, float d) => -c / 2f * (MathF.Cos(MathF.PI * t / d) - 1f) + b;
}

/// <summary>Eases along a quarter circle; beyond the circle the result is not a number.</summary>
public sealed class Circular : Easing<Circular>, IEasingFamily
{
    public static float _EaseIn(float t, float b, float c, float d) => -c * (Arc(t / d) - 1f) + b;

    public static float _EaseOut(float t, float b, float c, float d) => c * Arc(t / d - 1f) + b;

    public static float _EaseInOut(float t, float b, float c, float d) =>
        (t /= d / 2f) < 1f ? -c / 2f * (Arc(t) - 1f) + b : c / 2f * (Arc(t - 2f) + 1f) + b;

    private static float Arc(float x) => MathF.Sqrt(1f - x * x);
}

/// <summary>Eases by doubling, ten times over.</summary>
public sealed class Exponential : TolerantEasing<Exponential>, IEasingFamily
{
    /// <summary>
    /// At t = 0 the power is 2^-10, so without the special case the curve would start c / 1024 away
    /// from b.
    /// </summary>
    public static float _EaseIn(float t, float b, float c, float d) => _Approximately(t, 0f) ? b : c * Doubled(t / d - 1f) + b;

    public static float _EaseOut(float t, float b, float c, float d) => _Approximately(t, d) ? b + c : c * (1f - Doubled(-t / d)) + b;

    public static float _EaseInOut(float t, float b, float c, float d)
    {
        // Both tests need the unscaled t, so they must come before the division below.
        if (_Approximately(t, 0f)) return b;
        if (_Approximately(t, d)) return b + c;
        return (t /= d / 2f) < 1f ? c / 2f * Doubled(t - 1f) + b : c / 2f * (2f - Doubled(1f - t)) + b;
    }

    private static float Doubled(float x) => MathF.Pow(2f, 10f * x);
}

/// <summary>Eases like a dropped ball.</summary>
public sealed class Bounce : Easing<Bounce>, IEasingFamily
{
    /// <summary>
    /// The bounce out, run backwards in time and flipped; it is computed from a start of 0 so that
    /// b is added only once.
    /// </summary>
    public static float _EaseIn(float t, float b, float c, float d) => c - _EaseOut(d - t, 0f, c, d) + b;

    /// <summary>
    /// The switch binds tighter than the multiplication, so c scales the chosen hop, and the arms
    /// read the scaled t. Neighbouring hops meet at 1: at 2 / 2.75 the second gives 0.25 + 0.75.
    /// </summary>
    public static float _EaseOut(float t, float b, float c, float d) => b + c * (t /= d) switch
    {
        < 1f / 2.75f => Hop(t, 0f),
        < 2f / 2.75f => Hop(t - 1.5f / 2.75f, 0.75f),
        < 2.5f / 2.75f => Hop(t - 2.25f / 2.75f, 0.9375f),
        _ => Hop(t - 2.625f / 2.75f, 0.984375f),
    };

    public static float _EaseInOut(float t, float b, float c, float d) =>
        t < d / 2f ? _EaseIn(t * 2f, 0f, c, d) * 0.5f + b : _EaseOut(t * 2f - d, 0f, c, d) * 0.5f + c * 0.5f + b;

    /// <summary>
    /// The factor is 2.75 squared, so a distance of 1 / 2.75 from the vertex adds 1.
    /// </summary>
    private static float Hop(float fromTop, float lift) => 7.5625f * fromTop * fromTop + lift;
}
