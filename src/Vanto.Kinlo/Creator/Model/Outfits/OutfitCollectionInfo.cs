namespace VantoKinlo.Creator.Outfits;

/// <summary>A list of outfit assets.</summary>
public sealed class OutfitCollectionInfo : Asset, IOutfitCollection, IAuthoredHooks
{
    [Authored] internal Asset?[] m_Outfits = [];

    private FilteredOutfits m_Filtered;

    /// <summary>The outfits, unfiltered.</summary>
    public IEnumerable<IOutfit?> Outfits => m_Outfits.Select(static asset => asset.As<IOutfit>());

    /// <inheritdoc/>
    public int GetOutfitCount(IOutfitFilter? filter) => m_Filtered.InitializeCache(Outfits, filter).Count;

    /// <inheritdoc/>
    public IOutfit? GetOutfit(int index, IOutfitFilter? filter) => m_Filtered.InitializeCache(Outfits, filter).ElementAtOrDefault(index);

    void IAuthoredHooks.BeforeSave() => m_Filtered = default;
}
