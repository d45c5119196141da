namespace VantoKinlo.Colors;

/// <summary>A few colours that are chosen together.</summary>
public interface IColorSwatch
{
    /// <summary>The colour of each channel.</summary>
    Rgba[] Colors { get; }
}

/// <summary>Swatches that are offered together.</summary>
public interface IColorPalette
{
    /// <summary>The palette's id.</summary>
    string? Identifier { get; }

    /// <summary>The first colour of each swatch; magenta where there is none.</summary>
    Rgba[] PrimaryColors { get; }

    /// <summary>The swatches.</summary>
    List<ColorSwatchInfo?>? Swatches { get; }
}
