namespace VantoEasing;

/// <summary>No easing at all. It is the one family whose everyday forms stop at their ends.</summary>
public static class Linear
{
    /// <summary>Moves from a to b at an even pace as t runs from 0 to 1.</summary>
    public static float EaseIn(float a, float b, float t) => Maths.Lerp(a, b, t);

    /// <inheritdoc cref="EaseIn(float, float, float)"/>
    public static float EaseOut(float a, float b, float t) => EaseIn(a, b, t);

    /// <inheritdoc cref="EaseIn(float, float, float)"/>
    public static float EaseInOut(float a, float b, float t) => EaseIn(a, b, t);

    /// <inheritdoc cref="EaseIn(float, float, float)"/>
    public static Vector3 EaseIn(Vector3 a, Vector3 b, float t) => Vectors.Lerp(a, b, t);

    /// <inheritdoc cref="EaseIn(float, float, float)"/>
    public static Vector3 EaseOut(Vector3 a, Vector3 b, float t) => EaseIn(a, b, t);

    /// <inheritdoc cref="EaseIn(float, float, float)"/>
    public static Vector3 EaseInOut(Vector3 a, Vector3 b, float t) => EaseIn(a, b, t);

    /// <summary>The value at time t of a change c from b that takes the duration d, running on beyond it.</summary>
    public static float _EaseNone(float t, float b, float c, float d) => c * t / d + b;

    /// <inheritdoc cref="_EaseNone"/>
    public static float _EaseIn(float t, float b, float c, float d) => _EaseNone(t, b, c, d);

    /// <inheritdoc cref="_EaseNone"/>
    public static float _EaseOut(float t, float b, float c, float d) => _EaseNone(t, b, c, d);

    /// <inheritdoc cref="_EaseNone"/>
    public static float _EaseInOut(float t, float b, float c, float d) => _EaseNone(t, b, c, d);
}
