namespace VantoEasing;

/// <summary>Gives a family of equations its everyday forms: from a to b as t runs from 0 to 1, and on beyond that.</summary>
/// <typeparam name="TFamily">The family's own class.</typeparam>
public abstract class Easing<TFamily> where TFamily : IEasingFamily
{
    private protected Easing() { }

    /// <inheritdoc cref="IEasingFamily._EaseIn"/>
    public static float EaseIn(float a, float b, float t) => TFamily._EaseIn(t, a, b - a, 1f);

    /// <inheritdoc cref="IEasingFamily._EaseOut"/>
    public static float EaseOut(float a, float b, float t) => TFamily._EaseOut(t, a, b - a, 1f);

    /// <inheritdoc cref="IEasingFamily._EaseInOut"/>
    public static float EaseInOut(float a, float b, float t) => TFamily._EaseInOut(t, a, b - a, 1f);

    /// <inheritdoc cref="IEasingFamily._EaseIn"/>
    public static Vector3 EaseIn(Vector3 a, Vector3 b, float t) => a + (b - a) * EaseIn(0f, 1f, t);

    /// <inheritdoc cref="IEasingFamily._EaseOut"/>
    public static Vector3 EaseOut(Vector3 a, Vector3 b, float t) => a + (b - a) * EaseOut(0f, 1f, t);

    /// <inheritdoc cref="IEasingFamily._EaseInOut"/>
    public static Vector3 EaseInOut(Vector3 a, Vector3 b, float t) => a + (b - a) * EaseInOut(0f, 1f, t);
}
