namespace VantoKinlo.Creator.Outfits;

/// <summary>One style in its colours.</summary>
public interface IColoredPartOutfitCollection : IOutfitCollection
{
    /// <summary>An outfit with the swatch that colours it.</summary>
    ColoredPartOutfit GetColoredPartOutfit(int index, IOutfitFilter? filter);
}
