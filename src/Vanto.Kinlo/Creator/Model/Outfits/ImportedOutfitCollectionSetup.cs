namespace VantoKinlo.Creator.Outfits;

/// <summary>Says what imported placeholders stand for. Content has to call it before any step counts its options.</summary>
public sealed class ImportedOutfitCollectionSetup : Component
{
    [Authored] internal OutfitCollectionRemap[] m_RemappedOutfitCollections = [];
    [Authored] internal ColoredPartOutfitCollectionSetRemap[] m_RemappedColoredPartOutfitCollectionSets = [];

    /// <summary>Registers every target under its placeholder's id.</summary>
    [SceneCallable]
    public void AddAll()
    {
        foreach (var remap in m_RemappedOutfitCollections)
        {
            ImportedOutfitCollectionMap.AddOutfitCollection(remap.ImportedOutfitCollection?.Identifier, remap.OutfitCollection);
        }
        foreach (var remap in m_RemappedColoredPartOutfitCollectionSets)
        {
            ImportedOutfitCollectionMap.AddColoredPartOutfitCollectionSet(
                remap.ImportedColoredPartOutfitCollectionSet?.Identifier, remap.ColoredPartOutfitCollectionSet);
        }
    }

    /// <summary>Leaves the placeholders empty again.</summary>
    [SceneCallable]
    public void RemoveAll()
    {
        foreach (var remap in m_RemappedOutfitCollections)
        {
            ImportedOutfitCollectionMap.RemoveOutfitCollection(remap.ImportedOutfitCollection?.Identifier);
        }
        foreach (var remap in m_RemappedColoredPartOutfitCollectionSets)
        {
            ImportedOutfitCollectionMap.RemoveColoredPartOutfitCollectionSet(remap.ImportedColoredPartOutfitCollectionSet?.Identifier);
        }
    }

    /// <summary>A placeholder and its collection. Only assets can be set: anything else counts as none.</summary>
    public sealed class OutfitCollectionRemap
    {
        [Authored] internal Asset? m_ImportedOutfitCollection;
        [Authored] internal Asset? m_OutfitCollection;

        /// <summary>The placeholder.</summary>
        public IImportedOutfitCollection? ImportedOutfitCollection
        {
            get => m_ImportedOutfitCollection.As<IImportedOutfitCollection>();
            set => m_ImportedOutfitCollection = value as Asset;
        }

        /// <summary>What it stands for.</summary>
        public IOutfitCollection? OutfitCollection
        {
            get => m_OutfitCollection.As<IOutfitCollection>();
            set => m_OutfitCollection = value as Asset;
        }
    }

    /// <summary>A placeholder and its set. Only assets can be set: anything else counts as none.</summary>
    public sealed class ColoredPartOutfitCollectionSetRemap
    {
        [Authored] internal Asset? m_ImportedColoredPartOutfitCollectionSet;
        [Authored] internal Asset? m_ColoredPartOutfitCollectionSet;

        /// <summary>The placeholder.</summary>
        public IImportedColoredPartOutfitCollectionSet? ImportedColoredPartOutfitCollectionSet
        {
            get => m_ImportedColoredPartOutfitCollectionSet.As<IImportedColoredPartOutfitCollectionSet>();
            set => m_ImportedColoredPartOutfitCollectionSet = value as Asset;
        }

        /// <summary>What it stands for.</summary>
        public IColoredPartOutfitCollectionSet? ColoredPartOutfitCollectionSet
        {
            get => m_ColoredPartOutfitCollectionSet.As<IColoredPartOutfitCollectionSet>();
            set => m_ColoredPartOutfitCollectionSet = value as Asset;
        }
    }
}
