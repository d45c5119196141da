using VantoKinlo.Content;
using VantoKinlo.Creator.Outfits;
using VantoKinlo.Creator.Views;
using VantoKinlo.Rigs;

namespace VantoKinlo.Creator.Providers;

/// <summary>Gives an option provider the collection that fits the present body.</summary>
public sealed class RigOutfitOptionProvider : Component
{
    [Authored] internal OutfitOptionProvider? m_OutfitOptionProvider;
    [Authored] internal RigOutfitCollection[] m_RigOutfitCollections = [];

    private Dictionary<string, RigOutfitCollection>? m_OutfitRigOutfitMap;

    /// <summary>What builds the tiles.</summary>
    public OutfitOptionProvider OutfitOptionProvider =>
        this.Cached(ref m_OutfitOptionProvider) ?? throw new InvalidOperationException($"{this} has no option provider.");

    /// <summary>The body that was last asked about.</summary>
    public string? CurrentRigIdentifier { get; private set; }

    /// <summary>The outfits for that body, if it has any.</summary>
    public IOutfitCollection? CurrentOutfitCollection => RigMap.GetValueOrDefault(CurrentRigIdentifier ?? "")?.OutfitCollection;

    private Dictionary<string, RigOutfitCollection> RigMap =>
        m_OutfitRigOutfitMap ??= m_RigOutfitCollections.MapById(static entry => entry.RigIdentifier);

    private IOutfitFilter? Filter => OutfitOptionProvider.CharacterCreator.OutfitFilter;

    private IEnumerable<IOutfit?> AllOutfits => RigMap.Values.SelectMany(entry => entry.OutfitCollection.ListOutfits(Filter));

    /// <summary>Starts over with the outfits for a body.</summary>
    public void Initialize(string? rigIdentifier, KinloCharacter previewCharacter, KinloCharacterDefinition previewDefinition)
    {
        CurrentRigIdentifier = rigIdentifier;
        OutfitOptionProvider.Initialize(CurrentOutfitCollection, previewCharacter, previewDefinition);
    }

    /// <inheritdoc cref="OutfitOptionProvider.Clear"/>
    public void Clear() => OutfitOptionProvider.Clear();

    /// <inheritdoc cref="OutfitOptionProvider.GetOutfitOption"/>
    public void GetOutfitOption(int index, OptionCompletion? completed) => OutfitOptionProvider.GetOutfitOption(index, completed);

    /// <inheritdoc cref="OutfitOptionProvider.UpdateOutfitOptions"/>
    public void UpdateOutfitOptions(
        KinloCharacter previewCharacter, KinloCharacterDefinition previewDefinition, Action<int>? optionWasUpdated) =>
        OutfitOptionProvider.UpdateOutfitOptions(previewCharacter, previewDefinition, optionWasUpdated);

    /// <inheritdoc cref="OutfitOptionProvider.GetBestOutfitIndex(out bool)"/>
    public int GetBestOutfitIndex(out bool isPerfectMatch) => OutfitOptionProvider.GetBestOutfitIndex(out isPerfectMatch);

    /// <inheritdoc cref="OutfitOptionProvider.GetBestOutfitIndex(KinloCharacterDefinition?, out bool)"/>
    public int GetBestOutfitIndex(KinloCharacterDefinition? definition, out bool isPerfectMatch) =>
        OutfitOptionProvider.GetBestOutfitIndex(definition, out isPerfectMatch);

    /// <summary>Whether any body has an outfit to offer.</summary>
    public bool HasAnyContent(CreatorSessionDetail sessionDetail) => AllOutfits.Any();

    /// <summary>Whether any body has an outfit that is new in a session.</summary>
    public bool HasUpdatedContent(CreatorSessionDetail sessionDetail) => AllOutfits.Any(outfit => outfit.IsNewIn(sessionDetail));

    /// <summary>Makes a body the present one, and counts its outfits.</summary>
    public int CurrentOutfitCount(string? rigIdentifier)
    {
        CurrentRigIdentifier = rigIdentifier;
        return CurrentOutfitCollection?.GetOutfitCount(Filter) ?? 0;
    }

    /// <summary>The outfits for one body.</summary>
    public sealed class RigOutfitCollection
    {
        [Authored] internal PartInfo? m_RigPartInfo;
        [Authored] internal Asset? m_OutfitCollection;

        /// <summary>The body's id.</summary>
        public string? RigIdentifier => m_RigPartInfo?.Identifier;

        /// <summary>The outfits.</summary>
        public IOutfitCollection? OutfitCollection => m_OutfitCollection.As<IOutfitCollection>();
    }
}
