namespace VantoEasing;

/// <summary>Eases like a spring. An amplitude below the change stands for the change, a period of 0 for the usual one.</summary>
/// <remarks>The vector forms work on a change of 1, so their amplitude is a multiple of the whole way.</remarks>
public sealed class Elastic : TolerantEasing<Elastic>, IEasingFamily
{
    /// <summary>Swings up before it leaves.</summary>
    public static float EaseIn(float a, float b, float t, float amplitude, float period) => _EaseIn(t, a, b - a, 1f, amplitude, period);

    /// <summary>Swings out around the end.</summary>
    public static float EaseOut(float a, float b, float t, float amplitude, float period) => _EaseOut(t, a, b - a, 1f, amplitude, period);

    /// <summary>Swings around both ends.</summary>
    public static float EaseInOut(float a, float b, float t, float amplitude, float period) =>
        _EaseInOut(t, a, b - a, 1f, amplitude, period);

    /// <inheritdoc cref="EaseIn(float, float, float, float, float)"/>
    public static Vector3 EaseIn(Vector3 a, Vector3 b, float t, float amplitude, float period) =>
        a + (b - a) * EaseIn(0f, 1f, t, amplitude, period);

    /// <inheritdoc cref="EaseOut(float, float, float, float, float)"/>
    public static Vector3 EaseOut(Vector3 a, Vector3 b, float t, float amplitude, float period) =>
        a + (b - a) * EaseOut(0f, 1f, t, amplitude, period);

    /// <inheritdoc cref="EaseInOut(float, float, float, float, float)"/>
    public static Vector3 EaseInOut(Vector3 a, Vector3 b, float t, float amplitude, float period) =>
        a + (b - a) * EaseInOut(0f, 1f, t, amplitude, period);

    /// <inheritdoc cref="EaseIn(float, float, float, float, float)"/>
    public static float _EaseIn(float t, float b, float c, float d, float a, float p)
    {
        if (_Approximately(t, 0f)) return b;
        if (_Approximately(t /= d, 1f)) return b + c;
        return b - MathF.Pow(2f, 10f * (t - 1f)) * Swing((t - 1f) * d, c, a, p, 0.3f * d);
    }

    /// <inheritdoc cref="EaseOut(float, float, float, float, float)"/>
    public static float _EaseOut(float t, float b, float c, float d, float a, float p)
    {
        if (_Approximately(t, 0f)) return b;
        if (_Approximately(t /= d, 1f)) return b + c;
        return MathF.Pow(2f, -10f * t) * Swing(t * d, c, a, p, 0.3f * d) + c + b;
    }

    /// <inheritdoc cref="EaseInOut(float, float, float, float, float)"/>
    public static float _EaseInOut(float t, float b, float c, float d, float a, float p)
    {
        if (_Approximately(t, 0f)) return b;
        if (_Approximately(t /= d / 2f, 2f)) return b + c;
        var swing = 0.5f * MathF.Pow(2f, -10f * MathF.Abs(t - 1f)) * Swing((t - 1f) * d, c, a, p, 0.45f * d);
        return t < 1f ? b - swing : swing + c + b;
    }

    public static float _EaseIn(float t, float b, float c, float d) => _EaseIn(t, b, c, d, 0f, 0f);

    public static float _EaseOut(float t, float b, float c, float d) => _EaseOut(t, b, c, d, 0f, 0f);

    public static float _EaseInOut(float t, float b, float c, float d) => _EaseInOut(t, b, c, d, 0f, 0f);

    /// <summary>The undamped wave, shifted so that it is at minus the change at time 0.</summary>
    private static float Swing(float time, float change, float amplitude, float period, float usualPeriod)
    {
        if (_Approximately(period, 0f)) period = usualPeriod;
        var isTooSmall = _Approximately(amplitude, 0f) || amplitude < MathF.Abs(change);
        var phase = isTooSmall ? period / 4f : period / MathF.Tau * MathF.Asin(change / amplitude);
        return (isTooSmall ? change : amplitude) * MathF.Sin((time - phase) * MathF.Tau / period);
    }
}
