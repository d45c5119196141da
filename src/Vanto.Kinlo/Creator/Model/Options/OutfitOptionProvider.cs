using VantoKinlo.Creator.Outfits;
using VantoKinlo.Creator.Views;
using VantoKinlo.Rigs;

namespace VantoKinlo.Creator.Providers;

/// <summary>Builds the tiles of a collection on request: the edited character wearing each outfit, or a picture in its place.</summary>
public sealed class OutfitOptionProvider : Component
{
    [Authored] internal Component? m_CharacterCreator;

    private readonly Dictionary<int, OptionThumbnail> m_OutfitDataMap = [];
    private List<IOutfitOptionImpersonator>? m_Impersonators;
    private ThumbnailWorkshop? m_Workshop;

    /// <summary>The editing service: the authored one, or else the nearest above.</summary>
    public ICharacterCreator CharacterCreator => field ??= m_CharacterCreator.As<ICharacterCreator>()
        ?? this.GetInParents<ICharacterCreator>() ?? throw new InvalidOperationException($"{this} is not below a character creator.");

    /// <summary>Where the options come from.</summary>
    public IOutfitCollection? OutfitCollection { get; private set; }

    /// <summary>The hidden copy of the preview from which tiles are copied.</summary>
    public SceneObject? ProcessedPreview => m_Workshop?.ProcessedPreview;

    /// <summary>Its record.</summary>
    public KinloCharacterDefinition? ProcessedPreviewDefinition => m_Workshop?.ProcessedPreviewDefinition;

    private ThumbnailWorkshop Workshop => m_Workshop ??= new(this, CharacterCreator);

    /// <summary>Starts over with a collection and the character that is to wear it.</summary>
    public void Initialize(IOutfitCollection? collection, KinloCharacter previewCharacter, KinloCharacterDefinition previewDefinition)
    {
        Clear();
        OutfitCollection = collection;
        Workshop.CreateProcessedPreview(previewCharacter, previewDefinition, awake: true);
    }

    /// <summary>Destroys all tiles; requests that are still open are answered with none.</summary>
    public void Clear()
    {
        m_OutfitDataMap.Clear();
        m_Workshop?.Clear();
    }

    /// <summary>Builds the tile of an option and calls back once, possibly frames later.</summary>
    public void GetOutfitOption(int index, OptionCompletion? completed)
    {
        if (OutfitCollection is null || ProcessedPreviewDefinition is null)
        {
            completed?.Invoke(index, null);
            return;
        }
        var outfit = OutfitCollection.GetOutfit(index, CharacterCreator.OutfitFilter);
        var definition = new KinloCharacterDefinition(ProcessedPreviewDefinition);
        var rigPart = CharacterCreator.GetCharacterPart(definition);
        KinloCharacterDefinitionUtil.UpdateDefinition(rigPart, OutfitUtil.GetDefinitions(outfit));

        var picture = (m_Impersonators ??= Object.GetAll<IOutfitOptionImpersonator>())
            .Select(impersonator => impersonator.OrNull()?.GetImpersonator(rigPart?.Identifier, outfit))
            .FirstOrDefault(static found => found is not null);
        var thumbnail = m_OutfitDataMap[index] = Workshop.Begin(index, completed);
        if (picture is null) thumbnail.Retrofit(definition);
        else thumbnail.Impersonate(picture);
    }

    /// <summary>Lets later tiles start from a new preview, and gives its properties to those that exist.</summary>
    public void UpdateOutfitOptions(
        KinloCharacter previewCharacter, KinloCharacterDefinition previewDefinition, Action<int>? optionWasUpdated)
    {
        Workshop.CreateProcessedPreview(previewCharacter, previewDefinition, awake: true);
        if (previewDefinition.Properties is null) return;
        foreach (var thumbnail in m_OutfitDataMap.Values.ToArray())
        {
            // A picture has no record: fitting it to one would build a whole character on top of it.
            if (thumbnail.CharacterDefinition is not { } definition) continue;
            definition.MergeProperties(previewDefinition.Properties);
            thumbnail.Retrofit(definition, optionWasUpdated);
        }
    }

    /// <summary>The option nearest to what the processed preview wears; -1 if there are none.</summary>
    public int GetBestOutfitIndex(out bool isPerfectMatch) => GetBestOutfitIndex(ProcessedPreviewDefinition, out isPerfectMatch);

    /// <summary>The first of the options nearest to what a character wears; -1 if there are none.</summary>
    public int GetBestOutfitIndex(KinloCharacterDefinition? definition, out bool isPerfectMatch)
    {
        var outfits = OutfitCollection.ListOutfits(CharacterCreator.OutfitFilter);
        var (index, score) = outfits.NearestTo(CharacterCreator.GetCharacterPart(definition));
        isPerfectMatch = score == 0;
        return index;
    }
}
