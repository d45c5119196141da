namespace Engine;

/// <summary>Arithmetic on single numbers, in the 32-bit precision that all per-frame motion is tuned for.</summary>
public static class Maths
{
    /// <summary>Turns degrees into radians by multiplication.</summary>
    public const float RadiansPerDegree = MathF.PI / 180f;

    /// <summary>Turns radians into degrees by multiplication.</summary>
    public const float DegreesPerRadian = 180f / MathF.PI;

    /// <summary>Limits a value to a range; unlike <see cref="Math.Clamp(float, float, float)"/> it bears limits that cross.</summary>
    public static float Clamp(float value, float min, float max) => value < min ? min : value > max ? max : value;

    /// <summary>Limits a whole number to a range whose limits may cross.</summary>
    public static int Clamp(int value, int min, int max) => value < min ? min : value > max ? max : value;

    /// <summary>Limits a value to 0..1.</summary>
    public static float Clamp01(float value) => Clamp(value, 0f, 1f);

    /// <summary>The value a share of the way between two others, never beyond them.</summary>
    public static float Lerp(float from, float to, float t) => from + (to - from) * Clamp01(t);

    /// <summary>The value a share of the way between two others, running on beyond them.</summary>
    public static float LerpUnclamped(float from, float to, float t) => from + (to - from) * t;

    /// <summary>Where a value lies between two ends, as 0..1; 0 when the ends are equal.</summary>
    public static float InverseLerp(float from, float to, float value) => from == to ? 0f : Clamp01((value - from) / (to - from));

    /// <summary>Interpolates with a soft start and a soft end.</summary>
    public static float SmoothStep(float from, float to, float t)
    {
        t = Clamp01(t);
        return LerpUnclamped(from, to, t * t * (3f - 2f * t));
    }

    /// <summary>Wraps a value into 0..length.</summary>
    public static float Wrap(float value, float length) => Clamp(value - MathF.Floor(value / length) * length, 0f, length);

    /// <summary>Runs up and down between 0 and a length as the value grows.</summary>
    public static float PingPong(float value, float length) => length - MathF.Abs(Wrap(value, 2f * length) - length);

    /// <summary>The same angle within (-180, 180] degrees.</summary>
    public static float WrapAngle(float degrees)
    {
        if (degrees is > -180f and <= 180f) return degrees;
        var wrapped = Wrap(degrees, 360f);
        return wrapped > 180f ? wrapped - 360f : wrapped;
    }

    /// <summary>-1 for a negative value, otherwise 1.</summary>
    public static float Sign(float value) => value < 0f ? -1f : 1f;

    /// <summary>The nearest whole number, halves going to the even one.</summary>
    public static int RoundToInt(float value) => (int)MathF.Round(value);

    /// <summary>Whether two numbers differ by no more than rounding explains.</summary>
    public static bool Approximately(float a, float b) =>
        MathF.Abs(a - b) < MathF.Max(1e-6f * MathF.Max(MathF.Abs(a), MathF.Abs(b)), 8f * float.Epsilon);
}
