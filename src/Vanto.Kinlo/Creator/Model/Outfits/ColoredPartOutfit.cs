using VantoKinlo.Colors;

namespace VantoKinlo.Creator.Outfits;

/// <summary>An outfit with the swatch that colours it; the default value stands for none.</summary>
public readonly record struct ColoredPartOutfit(IOutfit? Outfit, IColorPalette? Palette, int SwatchIndex, string? PartPropertyIdentifier);
