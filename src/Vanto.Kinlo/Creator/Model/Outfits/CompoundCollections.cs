/*
 * Joins outfit collections, or sets of styles, end to end, so that a caller sees one list with one
 * running index. A count is the sum of the members' counts under a filter; a lookup turns the
 * running index into a member and an index within it, and asks that member with the same filter.
 * An index therefore holds only for the filter it was counted with. The order of the authored
 * entries decides the numbering.
 */
namespace VantoKinlo.Creator.Outfits;

/// <summary>Collections of one kind, one after another.</summary>
public abstract class CompoundCollectionInfo<TMember> : Asset, IOutfitCollection where TMember : class, IOutfitCollection
{
    /// <summary>
    /// Null entries and those of another kind are skipped and take up no index.
    /// </summary>
    [Authored] internal Asset?[] m_OutfitCollections = [];

    /// <summary>The entries that are such collections, other than this one itself.</summary>
    public IEnumerable<TMember> OutfitCollections => m_OutfitCollections.Where(entry => entry != this).OfType<TMember>();

    /// <inheritdoc/>
    public int GetOutfitCount(IOutfitFilter? filter) => OutfitCollections.Sum(member => member.GetOutfitCount(filter));

    /// <inheritdoc/>
    public IOutfit? GetOutfit(int index, IOutfitFilter? filter) =>
        Locate(index, filter) is ({ } member, var within) ? member.GetOutfit(within, filter) : null;

    /// <summary>
    /// With members of 3 and 2 outfits, index 4 gives the second member and 1. Callers take a null
    /// member as no outfit.
    /// </summary>
    private protected (TMember? Member, int Index) Locate(int index, IOutfitFilter? filter) =>
        OutfitCollections.Locate(index, member => member.GetOutfitCount(filter));
}

/// <summary>Any collections, one after another.</summary>
public sealed class CompoundOutfitCollectionInfo : CompoundCollectionInfo<IOutfitCollection>;

/// <summary>Coloured styles, one after another, that count as one style.</summary>
public sealed class CompoundColoredPartOutfitCollectionInfo
    : CompoundCollectionInfo<IColoredPartOutfitCollection>, IColoredPartOutfitCollection
{
    /// <inheritdoc/>
    public ColoredPartOutfit GetColoredPartOutfit(int index, IOutfitFilter? filter) =>
        Locate(index, filter) is ({ } member, var within) ? member.GetColoredPartOutfit(within, filter) : default;
}

/// <summary>Sets of styles, one after another.</summary>
public sealed class CompoundColoredPartOutfitCollectionSetInfo : Asset, IColoredPartOutfitCollectionSet
{
    /// <summary>
    /// A single coloured style may stand here too, as a set of one, or of none when the filter
    /// hides all its outfits.
    /// </summary>
    [Authored] internal List<Asset?> m_ColoredPartOutfitCollectionSets = [];

    /// <summary>The entries as authored.</summary>
    public IReadOnlyList<Asset?> ColoredPartOutfitCollectionSets => m_ColoredPartOutfitCollectionSets;

    /// <summary>
    /// Leaves out this asset, since counting itself as a member would recurse without end.
    /// </summary>
    private IEnumerable<IColoredPartOutfitCollectionSet> Members =>
        m_ColoredPartOutfitCollectionSets.Where(entry => entry != this).OfType<IColoredPartOutfitCollectionSet>();

    /// <inheritdoc/>
    public int GetColoredPartOutfitCollectionCount(IOutfitFilter? filter) =>
        Members.Sum(member => member.GetColoredPartOutfitCollectionCount(filter));

    /// <inheritdoc/>
    public IColoredPartOutfitCollection? GetColoredPartOutfitCollection(int index, IOutfitFilter? filter) =>
        Members.Locate(index, member => member.GetColoredPartOutfitCollectionCount(filter)) is ({ } set, var within)
            ? set.GetColoredPartOutfitCollection(within, filter)
            : null;
}
