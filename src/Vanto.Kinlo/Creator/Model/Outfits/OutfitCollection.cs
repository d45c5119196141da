namespace VantoKinlo.Creator.Outfits;

/// <summary>A list of outfits made at run time.</summary>
public sealed class OutfitCollection : IOutfitCollection
{
    /// <summary>The outfits, unfiltered.</summary>
    public List<IOutfit?>? Outfits { get; set; }

    /// <inheritdoc/>
    public int GetOutfitCount(IOutfitFilter? filter) => (Outfits ?? []).IncludedBy(filter).Count();

    /// <inheritdoc/>
    public IOutfit? GetOutfit(int index, IOutfitFilter? filter) => (Outfits ?? []).IncludedBy(filter).ElementAtOrDefault(index);
}
