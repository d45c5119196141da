namespace VantoKinlo.Creator.Outfits;

/// <summary>Keeps what one filter lets through, until a collection is asked with another filter.</summary>
internal struct FilteredOutfits
{
    public IOutfitFilter? CachedFilter { get; private set; }

    public List<IOutfit?>? CachedOutfits { get; private set; }

    public List<IOutfit?> InitializeCache(IEnumerable<IOutfit?> candidates, IOutfitFilter? filter)
    {
        if (CachedOutfits is null || CachedFilter != filter) (CachedFilter, CachedOutfits) = (filter, [.. candidates.IncludedBy(filter)]);
        return CachedOutfits;
    }
}
