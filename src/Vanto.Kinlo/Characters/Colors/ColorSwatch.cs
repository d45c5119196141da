namespace VantoKinlo.Colors;

/// <summary>A swatch that is made while the game runs.</summary>
public sealed class ColorSwatch : IColorSwatch
{
    [Authored] private Rgba[] m_Colors = [];

    /// <summary>Makes a swatch without colours.</summary>
    public ColorSwatch() { }

    /// <summary>Makes a swatch of copies of some colours.</summary>
    public ColorSwatch(Rgba[]? colors) => m_Colors = [.. colors ?? []];

    /// <summary>Makes a swatch with the colours of another.</summary>
    public ColorSwatch(IColorSwatch? source) : this(source?.Colors) { }

    public Rgba[] Colors => m_Colors;
}
