namespace VantoKinlo.Creator.Outfits;

/// <summary>A list of styles, of which those count that have an outfit to offer.</summary>
public sealed class ColoredPartOutfitCollectionSetInfo : Asset, IColoredPartOutfitCollectionSet
{
    [Authored] internal List<Asset?> m_ColoredPartOutfitCollections = [];

    /// <summary>The entries as authored.</summary>
    public IReadOnlyList<Asset?> ColoredPartOutfitCollections => m_ColoredPartOutfitCollections;

    /// <inheritdoc/>
    public int GetColoredPartOutfitCollectionCount(IOutfitFilter? filter) => Members(filter).Count();

    /// <inheritdoc/>
    public IColoredPartOutfitCollection? GetColoredPartOutfitCollection(int index, IOutfitFilter? filter) =>
        Members(filter).ElementAtOrDefault(index);

    private IEnumerable<IColoredPartOutfitCollection> Members(IOutfitFilter? filter) =>
        m_ColoredPartOutfitCollections.OfType<IColoredPartOutfitCollection>().Where(member => member.GetOutfitCount(filter) > 0);
}
