namespace Engine;

/// <summary>A run of colours over 0..1, with colour and alpha keyed apart and blended in straight lines.</summary>
public sealed class KeyGradient
{
    [Authored] private Key[] m_ColorKeys = [];
    [Authored] private Key[] m_AlphaKeys = [];

    /// <summary>Makes a gradient without keys, which is white everywhere.</summary>
    public KeyGradient() { }

    /// <summary>Makes a gradient whose keys give both colour and alpha.</summary>
    public KeyGradient(params ReadOnlySpan<Key> keys) : this(keys, keys) { }

    /// <summary>Makes a gradient that takes colour from one set of keys and alpha from the other.</summary>
    public KeyGradient(ReadOnlySpan<Key> colorKeys, ReadOnlySpan<Key> alphaKeys)
    {
        m_ColorKeys = [.. colorKeys.ToArray().OrderBy(key => key.Time)];
        m_AlphaKeys = [.. alphaKeys.ToArray().OrderBy(key => key.Time)];
    }

    /// <summary>The colour at a time.</summary>
    public Rgba Evaluate(float time) => Blend(m_ColorKeys, time) with { A = Blend(m_AlphaKeys, time).A };

    private static Rgba Blend(Key[] keys, float time)
    {
        if (keys.Length == 0) return Rgba.White;
        for (var i = 1; i < keys.Length; i++)
        {
            var (a, b) = (keys[i - 1], keys[i]);
            if (time <= b.Time) return Rgba.Lerp(a.Color, b.Color, Maths.InverseLerp(a.Time, b.Time, time));
        }

        return keys[^1].Color;
    }

    /// <summary>The colour at one time.</summary>
    public readonly record struct Key(float Time, Rgba Color);
}
