using System.Globalization;

namespace VantoVectorGraphics;

internal sealed partial class SVGAttribParser
{
    /// <summary>Reads "#rgb", "#rrggbb", "rgb()", "rgba()", "hsl()" or a colour's name.</summary>
    public static Rgba ParseColor(string colorString)
    {
        if (colorString is ['#', .. var digits])
        {
            var bits = uint.Parse(digits, NumberStyles.HexNumber, CultureInfo.InvariantCulture);
            return digits.Length == 3
                ? new Rgba32(Doubled(bits >> 8), Doubled(bits >> 4), Doubled(bits))
                : new Rgba32((byte)(bits >> 16), (byte)(bits >> 8), (byte)bits);
        }

        var inPercent = colorString.Contains('%');
        if (ArgumentsOf("rgb", 3, colorString) is { } rgb) return new Rgba(Share(rgb[0]), Share(rgb[1]), Share(rgb[2]));
        if (ArgumentsOf("rgba", 4, colorString) is { } rgba)
            return new Rgba(Share(rgba[0]), Share(rgba[1]), Share(rgba[2]), inPercent ? Share(rgba[3]) : ParseFloat(rgba[3]));
        if (ArgumentsOf("hsl", 3, colorString) is { } hsl)
            return HSLToRGB(ParseFloat(hsl[0]) / 360f, ParseFloat(hsl[1]) / 100f, ParseFloat(hsl[2]) / 100f);
        return NamedWebColorDictionary.Find(colorString);

        static byte Doubled(uint digit) => (byte)((digit & 0xF) * 0x11);

        float Share(string text) => byte.Parse(text, CultureInfo.InvariantCulture) / (inPercent ? 100f : 255f);
    }

    private static string[]? ArgumentsOf(string function, int count, string text)
    {
        if (!text.StartsWith(function + "(", StringComparison.Ordinal) || !text.EndsWith(')')) return null;
        var arguments = text[(function.Length + 1)..^1].Split([',', '%'], StringSplitOptions.RemoveEmptyEntries);
        return arguments.Length == count ? arguments : throw new FormatException($"Invalid {function}() color specification");
    }

    private static Rgba HSLToRGB(float hue, float saturation, float lightness)
    {
        var q = lightness < 0.5f ? lightness * (1f + saturation) : lightness + saturation - lightness * saturation;
        var p = 2f * lightness - q;
        return new Rgba(HueToValue(p, q, hue + 1f / 3f), HueToValue(p, q, hue), HueToValue(p, q, hue - 1f / 3f));
    }

    private static float HueToValue(float p, float q, float t)
    {
        t += t < 0f ? 1f : t > 1f ? -1f : 0f;
        return t switch
        {
            < 1f / 6f => p + (q - p) * 6f * t,
            < 1f / 2f => q,
            < 2f / 3f => p + (q - p) * (2f / 3f - t) * 6f,
            _ => p,
        };
    }
}
