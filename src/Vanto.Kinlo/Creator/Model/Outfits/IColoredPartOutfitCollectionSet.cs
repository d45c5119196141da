namespace VantoKinlo.Creator.Outfits;

/// <summary>Styles in an order, each in its colours.</summary>
public interface IColoredPartOutfitCollectionSet
{
    /// <summary>How many styles the filter leaves.</summary>
    int GetColoredPartOutfitCollectionCount(IOutfitFilter? filter);

    /// <summary>One of them; null for an index beyond the count.</summary>
    IColoredPartOutfitCollection? GetColoredPartOutfitCollection(int index, IOutfitFilter? filter);
}
