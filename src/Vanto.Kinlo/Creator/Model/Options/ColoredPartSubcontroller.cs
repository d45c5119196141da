using static VantoKinlo.KinloCharacterDefinition;

namespace VantoKinlo.Creator;

/// <summary>The logic of coloured things to wear. Nothing is selected while the character wears none of them.</summary>
public sealed class ColoredPartSubcontroller : ColoredSubcontroller
{
    [Authored] internal bool m_ForceSelection = true;

    /// <summary>The character wears none of the outfits and ought to: the style and the colour to put on.</summary>
    public event Action<ColoredPartSubcontroller, int, int>? NoMatchingOutfitFound;

    private protected override Rgba FallbackColor => m_ForceSelection ? Rgba.White : base.FallbackColor;

    /// <summary>Renews the selection of a view that comes back with its options as they were.</summary>
    public void OnLoadedViewWillEnable()
    {
        if (CharacterCreator.CharacterPreview is not null) SelectedOutfitData = CalculateSelectedOutfitData(applyIfInvalid: false);
        SetControlsToSelected();

        // A preview that came while another tab was open has not reached these tiles.
        RefitTiles();
    }

    private protected override void InsistOnSelection()
    {
        if (!m_ForceSelection) return;
        IsActiveEditingStep = true;
        SelectedOutfitData = CalculateSelectedOutfitData(applyIfInvalid: true);
    }

    private protected override OutfitData? CalculateSelectedOutfitData(bool applyIfInvalid)
    {
        var worn = WornSlots;
        if (AllOutfits.Where(LooksWorn).MinBy(outfit => (Score(outfit), DistanceFromColor(outfit))) is { } match) return match;
        if (!applyIfInvalid || AllOutfits.MinBy(Score) is not { } nearest) return null;

        var fallback = GetBestOutfit(nearest.OutfitCollectionIndex, FallbackColor)!;
        NoMatchingOutfitFound?.Invoke(this, fallback.OutfitCollectionIndex, fallback.OutfitIndex);
        return fallback;

        bool LooksWorn(OutfitData outfit) => KinloCharacterDefinitionUtil.CompareSlottedParts(worn, outfit.VisibleSlotDefinitions) == 0;

        int Score(OutfitData outfit) => KinloCharacterDefinitionUtil.CompareSlottedParts(worn, outfit.OutfitSlotDefinitions);
    }

    private protected override void PutOn(KinloCharacterDefinition definition, KinloPartDefinition characterPart, OutfitData outfit) =>
        KinloCharacterDefinitionUtil.UpdateDefinition(characterPart, outfit.OutfitSlotDefinitions);
}
