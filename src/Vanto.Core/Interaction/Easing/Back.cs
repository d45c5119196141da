namespace VantoEasing;

/// <summary>Eases with a run-up or an overshoot; an overshoot of 0 stands for the usual one, a tenth of the way.</summary>
public sealed class Back : TolerantEasing<Back>, IEasingFamily
{
    private const float UsualOvershoot = 1.70158f;

    /// <summary>Backs away before it starts.</summary>
    public static float EaseIn(float a, float b, float t, float overshoot) => _EaseIn(t, a, b - a, 1f, overshoot);

    /// <summary>Shoots past the end and comes back.</summary>
    public static float EaseOut(float a, float b, float t, float overshoot) => _EaseOut(t, a, b - a, 1f, overshoot);

    /// <summary>Backs away first and shoots past the end.</summary>
    public static float EaseInOut(float a, float b, float t, float overshoot) => _EaseInOut(t, a, b - a, 1f, overshoot);

    /// <inheritdoc cref="EaseIn(float, float, float, float)"/>
    public static Vector3 EaseIn(Vector3 a, Vector3 b, float t, float overshoot) => a + (b - a) * EaseIn(0f, 1f, t, overshoot);

    /// <inheritdoc cref="EaseOut(float, float, float, float)"/>
    public static Vector3 EaseOut(Vector3 a, Vector3 b, float t, float overshoot) => a + (b - a) * EaseOut(0f, 1f, t, overshoot);

    /// <inheritdoc cref="EaseInOut(float, float, float, float)"/>
    public static Vector3 EaseInOut(Vector3 a, Vector3 b, float t, float overshoot) => a + (b - a) * EaseInOut(0f, 1f, t, overshoot);

    /// <inheritdoc cref="EaseIn(float, float, float, float)"/>
    public static float _EaseIn(float t, float b, float c, float d, float s) => c * RunUp(t / d, OrUsual(s)) + b;

    /// <inheritdoc cref="EaseOut(float, float, float, float)"/>
    public static float _EaseOut(float t, float b, float c, float d, float s) => c * (1f - RunUp(1f - t / d, OrUsual(s))) + b;

    /// <inheritdoc cref="EaseInOut(float, float, float, float)"/>
    public static float _EaseInOut(float t, float b, float c, float d, float s)
    {
        s = OrUsual(s) * 1.525f;
        return (t /= d / 2f) < 1f ? c / 2f * RunUp(t, s) + b : c / 2f * (2f - RunUp(2f - t, s)) + b;
    }

    public static float _EaseIn(float t, float b, float c, float d) => _EaseIn(t, b, c, d, UsualOvershoot);

    public static float _EaseOut(float t, float b, float c, float d) => _EaseOut(t, b, c, d, UsualOvershoot);

    public static float _EaseInOut(float t, float b, float c, float d) => _EaseInOut(t, b, c, d, UsualOvershoot);

    private static float OrUsual(float overshoot) => _Approximately(overshoot, 0f) ? UsualOvershoot : overshoot;

    private static float RunUp(float t, float s) => t * t * ((s + 1f) * t - s);
}
