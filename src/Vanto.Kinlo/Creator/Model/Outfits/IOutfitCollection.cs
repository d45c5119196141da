namespace VantoKinlo.Creator.Outfits;

/// <summary>Outfits in an order. An index always means the n-th of those that the filter includes; without a filter, all count.</summary>
public interface IOutfitCollection
{
    /// <summary>How many outfits the filter includes.</summary>
    int GetOutfitCount(IOutfitFilter? filter);

    /// <summary>One of them; null for an index beyond the count.</summary>
    IOutfit? GetOutfit(int index, IOutfitFilter? filter);
}
