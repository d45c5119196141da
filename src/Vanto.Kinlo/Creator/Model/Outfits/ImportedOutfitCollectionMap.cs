namespace VantoKinlo.Creator.Outfits;

/// <summary>What the imported placeholders stand for, by their ids.</summary>
public static class ImportedOutfitCollectionMap
{
    private static readonly PerRun<Dictionary<string, IOutfitCollection>> s_OutfitCollectionMap = new(() => []);
    private static readonly PerRun<Dictionary<string, IColoredPartOutfitCollectionSet>> s_ColoredSetMap = new(() => []);

    private static Dictionary<string, IOutfitCollection> OutfitCollectionMap => s_OutfitCollectionMap.Value;

    private static Dictionary<string, IColoredPartOutfitCollectionSet> ColoredSetMap => s_ColoredSetMap.Value;

    /// <summary>Registers a collection in place of any earlier one of the id.</summary>
    public static void AddOutfitCollection(string? identifier, IOutfitCollection? collection)
    {
        if (identifier is not null && collection is not null) OutfitCollectionMap[identifier] = collection;
    }

    /// <summary>Forgets a collection; false if there was none.</summary>
    public static bool RemoveOutfitCollection(string? identifier) => identifier is not null && OutfitCollectionMap.Remove(identifier);

    /// <summary>Finds the collection of an id.</summary>
    public static bool TryGetOutfitCollection(string? identifier, out IOutfitCollection? collection) =>
        (collection = identifier is null ? null : OutfitCollectionMap.GetValueOrDefault(identifier)) is not null;

    /// <summary>Registers a set in place of any earlier one of the id.</summary>
    public static void AddColoredPartOutfitCollectionSet(string? identifier, IColoredPartOutfitCollectionSet? set)
    {
        if (identifier is not null && set is not null) ColoredSetMap[identifier] = set;
    }

    /// <summary>Forgets a set; false if there was none.</summary>
    public static bool RemoveColoredPartOutfitCollectionSet(string? identifier) =>
        identifier is not null && ColoredSetMap.Remove(identifier);

    /// <summary>Finds the set of an id.</summary>
    public static bool TryGetColoredPartOutfitCollectionSet(string? identifier, out IColoredPartOutfitCollectionSet? set) =>
        (set = identifier is null ? null : ColoredSetMap.GetValueOrDefault(identifier)) is not null;
}
