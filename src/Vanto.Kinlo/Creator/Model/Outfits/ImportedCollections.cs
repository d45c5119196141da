using VantoKinlo.Identifiers;

namespace VantoKinlo.Creator.Outfits;

/// <summary>A placeholder for a collection that other content registers; empty until then.</summary>
public sealed class ImportedOutfitCollectionInfo : IdentifierInfo, IImportedOutfitCollection
{
    /// <summary>The registered collection, if any.</summary>
    public IOutfitCollection? Collection => ImportedOutfitCollectionMap.TryGetOutfitCollection(Identifier, out var found) ? found : null;

    /// <inheritdoc/>
    public int GetOutfitCount(IOutfitFilter? filter) => Collection?.GetOutfitCount(filter) ?? 0;

    /// <inheritdoc/>
    public IOutfit? GetOutfit(int index, IOutfitFilter? filter) => Collection?.GetOutfit(index, filter);
}

/// <summary>A placeholder for a set of styles that other content registers; empty until then.</summary>
public sealed class ImportedColoredPartOutfitCollectionSetInfo : IdentifierInfo, IImportedColoredPartOutfitCollectionSet
{
    /// <summary>The registered set, if any.</summary>
    public IColoredPartOutfitCollectionSet? CollectionSet =>
        ImportedOutfitCollectionMap.TryGetColoredPartOutfitCollectionSet(Identifier, out var found) ? found : null;

    /// <inheritdoc/>
    public int GetColoredPartOutfitCollectionCount(IOutfitFilter? filter) =>
        CollectionSet?.GetColoredPartOutfitCollectionCount(filter) ?? 0;

    /// <inheritdoc/>
    public IColoredPartOutfitCollection? GetColoredPartOutfitCollection(int index, IOutfitFilter? filter) =>
        CollectionSet?.GetColoredPartOutfitCollection(index, filter);
}
