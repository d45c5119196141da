namespace VantoKinlo.Colors;

/// <summary>The swatches of one colour wheel.</summary>
public sealed class ColorPaletteInfo : Asset, IColorPalette
{
    private static readonly Rgba s_Magenta = new(1f, 0f, 1f);

    [Authored] internal string? m_Identifier;
    [Authored] internal List<ColorSwatchInfo?>? m_Swatches = [];
    [Authored] internal ColorChannelsInfo? m_ChannelsInfo;

    public string? Identifier => m_Identifier;

    public Rgba[] PrimaryColors => GetColors(0) ?? [];

    public List<ColorSwatchInfo?>? Swatches => m_Swatches;

    /// <summary>One channel of each swatch, magenta where there is none; null without a list of swatches.</summary>
    public Rgba[]? GetColors(int swatchColorIndex) =>
        m_Swatches?.Select(swatch => swatch.OrNull().ColorAt(swatchColorIndex) ?? s_Magenta).ToArray();
}
