namespace Engine;

/// <summary>A curve through keys: cubic between them, level before the first and after the last.</summary>
public sealed class KeyCurve
{
    [Authored] private Key[] m_Keys = [];

    /// <summary>Makes a curve without keys, which is 0 everywhere.</summary>
    public KeyCurve() { }

    /// <summary>Makes a curve from keys in any order.</summary>
    public KeyCurve(params ReadOnlySpan<Key> keys) => m_Keys = [.. keys.ToArray().OrderBy(key => key.Time)];

    /// <summary>The keys by rising time.</summary>
    public ReadOnlySpan<Key> Keys => m_Keys;

    /// <summary>A straight line between two points.</summary>
    public static KeyCurve Line(float startTime, float start, float endTime, float end)
    {
        var slope = startTime == endTime ? 0f : (end - start) / (endTime - startTime);
        return new(new Key(startTime, start, slope, slope), new Key(endTime, end, slope, slope));
    }

    /// <summary>A curve that leaves one point and reaches the other level.</summary>
    public static KeyCurve Ease(float startTime, float start, float endTime, float end) =>
        new(new Key(startTime, start), new Key(endTime, end));

    /// <summary>The value at a time.</summary>
    public float Evaluate(float time)
    {
        if (m_Keys.Length == 0) return 0f;
        if (!(time > m_Keys[0].Time)) return m_Keys[0].Value;
        if (time >= m_Keys[^1].Time) return m_Keys[^1].Value;

        var next = 1;
        while (m_Keys[next].Time <= time) next++;
        var (a, b) = (m_Keys[next - 1], m_Keys[next]);
        if (float.IsInfinity(a.OutSlope) || float.IsInfinity(b.InSlope)) return a.Value;

        var span = b.Time - a.Time;
        var t = (time - a.Time) / span;
        return Maths.SmoothStep(a.Value, b.Value, t) + span * t * (1f - t) * (a.OutSlope * (1f - t) - b.InSlope * t);
    }

    /// <summary>A point of the curve with the slopes at which the curve arrives and leaves; an endless slope makes a step.</summary>
    public readonly record struct Key(float Time, float Value, float InSlope = 0f, float OutSlope = 0f);
}
