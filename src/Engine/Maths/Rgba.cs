using System.Globalization;

namespace Engine;

/// <summary>A colour as four shares from 0 to 1, alpha not multiplied in.</summary>
public readonly record struct Rgba(float R, float G, float B, float A = 1f)
{
    /// <summary>Opaque white, which tints nothing.</summary>
    public static Rgba White => new(1f, 1f, 1f);

    /// <summary>Opaque black.</summary>
    public static Rgba Black => new(0f, 0f, 0f);

    /// <summary>No colour at all.</summary>
    public static Rgba Clear => default;

    /// <summary>Tints one colour with another.</summary>
    public static Rgba operator *(Rgba a, Rgba b) => FromVector(a.ToVector() * b.ToVector());

    /// <summary>Scales all four shares.</summary>
    public static Rgba operator *(Rgba color, float factor) => FromVector(color.ToVector() * factor);

    /// <summary>Reads red, green, blue and alpha from x, y, z and w.</summary>
    public static Rgba FromVector(Vector4 v) => new(v.X, v.Y, v.Z, v.W);

    /// <summary>The colour a share of the way between two others, never beyond them.</summary>
    public static Rgba Lerp(Rgba from, Rgba to, float t) => FromVector(Vector4.Lerp(from.ToVector(), to.ToVector(), Maths.Clamp01(t)));

    /// <summary>Reads "#rrggbb" or "#rrggbbaa".</summary>
    public static Rgba Parse(string text) =>
        TryParse(text, out var color) ? color : throw new FormatException($"\"{text}\" is not a colour like #rrggbb or #rrggbbaa.");

    /// <summary>Reads "#rrggbb" or "#rrggbbaa" and tells whether the text was one of them.</summary>
    public static bool TryParse(ReadOnlySpan<char> text, out Rgba color)
    {
        color = default;
        if (text is not ['#', .. { Length: 6 or 8 } digits]) return false;
        if (!uint.TryParse(digits, NumberStyles.AllowHexSpecifier, CultureInfo.InvariantCulture, out var bits)) return false;
        if (digits.Length == 6) bits = bits << 8 | 0xFF;
        color = new Rgba32((byte)(bits >> 24), (byte)(bits >> 16), (byte)(bits >> 8), (byte)bits);
        return true;
    }

    /// <summary>Red, green, blue and alpha as x, y, z and w.</summary>
    public Vector4 ToVector() => new(R, G, B, A);

    /// <summary>Whether two colours differ by no more than rounding explains.</summary>
    public bool IsNear(Rgba other) => Vector4.DistanceSquared(ToVector(), other.ToVector()) < 1e-10f;

    /// <summary>The eight upper-case digits RRGGBBAA.</summary>
    public string ToHex() => ((Rgba32)this).ToHex();
}
