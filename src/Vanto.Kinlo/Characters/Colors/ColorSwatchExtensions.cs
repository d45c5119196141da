namespace VantoKinlo.Colors;

internal static class ColorSwatchExtensions
{
    /// <summary>The colour of a channel; null if there is no such swatch or channel.</summary>
    public static Rgba? ColorAt(this IColorSwatch? swatch, int channel) =>
        swatch?.Colors is { } colors && channel >= 0 && channel < colors.Length ? colors[channel] : null;
}
