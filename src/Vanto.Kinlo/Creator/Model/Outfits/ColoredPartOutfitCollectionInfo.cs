using VantoKinlo.Identifiers;

namespace VantoKinlo.Creator.Outfits;

/// <summary>A style whose parts take each swatch of a palette in turn. It also serves as a set of one.</summary>
public sealed class ColoredPartOutfitCollectionInfo
    : ColoredOutfitCollectionInfo, IColoredPartOutfitCollection, IColoredPartOutfitCollectionSet, IAuthoredHooks
{
    [Authored] internal PartPropertyIdentifierInfo? m_PropertyIdentifier;

    private FilteredOutfits m_Filtered;

    /// <summary>The property under which the parts name their swatch.</summary>
    public PartPropertyIdentifierInfo? PropertyIdentifier => m_PropertyIdentifier;

    /// <inheritdoc/>
    public int GetOutfitCount(IOutfitFilter? filter) => Included(filter).Count;

    /// <inheritdoc/>
    public IOutfit? GetOutfit(int index, IOutfitFilter? filter) => Included(filter).ElementAtOrDefault(index);

    /// <inheritdoc/>
    public ColoredPartOutfit GetColoredPartOutfit(int index, IOutfitFilter? filter) =>
        new(GetOutfit(index, filter), m_Palette, index, m_PropertyIdentifier?.Identifier);

    /// <inheritdoc/>
    public int GetColoredPartOutfitCollectionCount(IOutfitFilter? filter) => Math.Min(GetOutfitCount(filter), 1);

    /// <summary>The style itself, whatever the index, unless the filter hides all its outfits.</summary>
    public IColoredPartOutfitCollection? GetColoredPartOutfitCollection(int index, IOutfitFilter? filter) =>
        GetOutfitCount(filter) > 0 ? this : null;

    void IAuthoredHooks.BeforeSave() => m_Filtered = default;

    private List<IOutfit?> Included(IOutfitFilter? filter) =>
        m_Filtered.InitializeCache(SwatchOutfits(m_PropertyIdentifier?.Identifier), filter);
}
