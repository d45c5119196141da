using static VantoKinlo.KinloCharacterDefinition;

namespace VantoKinlo.Creator;

/// <summary>The logic of coloured things to sit in. An outfit's first part is the mount; if it names none, that is "on foot".</summary>
public sealed class ColoredMountSubcontroller : ColoredSubcontroller
{
    /// <summary>The character's mount is none of the outfits: the style and the colour nearest to it.</summary>
    public event Action<int, int>? NoMatchingOutfitFound;

    /// <summary>Gives the colour to select wherever the character's mount does not decide it.</summary>
    public Func<Rgba>? PreferredColorFunc { get; set; }

    /// <summary>What the character sits in, or its body if it is on foot.</summary>
    private KinloPartDefinition? Root => CharacterCreator.CharacterDefinition.Parts?.FirstOrDefault();

    private Rgba PreferredColor => PreferredColorFunc?.Invoke() ?? GetDefaultColor();

    /// <summary>The first colour of the first style.</summary>
    public Rgba GetDefaultColor() => FallbackColor;

    /// <summary>The selected colour, or else the default one.</summary>
    public Rgba GetSelectedOutfitColor() => SelectedOutfitData?.Color ?? GetDefaultColor();

    /// <summary>One colour of the selected style.</summary>
    public Rgba GetSelectedOutfitColor(int colorIndex) => OutfitWithColorIndex(colorIndex)?.Color ?? GetSelectedOutfitColor();

    private protected override void InsistOnSelection() => SelectedOutfitData = CalculateSelectedOutfitData(applyIfInvalid: true);

    private protected override OutfitData? CalculateSelectedOutfitData(bool applyIfInvalid)
    {
        var root = Root;

        // Whoever sits in a mount that is not known shows on foot, as do those without one.
        if (!AllOutfits.Any(outfit => SeatOf(outfit)?.Part?.Identifier == root?.Identifier)
            && AllOutfits.FirstOrDefault(static outfit => string.IsNullOrEmpty(SeatOf(outfit)?.Part?.Identifier)) is { } onFoot)
        {
            return GetBestOutfit(onFoot.OutfitCollectionIndex, PreferredColor);
        }
        if (AllOutfits.MinBy(Score) is not { } nearest) return null;
        if (Score(nearest) == 0) return nearest;

        var fallback = GetBestOutfit(nearest.OutfitCollectionIndex, PreferredColor)!;
        if (applyIfInvalid) NoMatchingOutfitFound?.Invoke(fallback.OutfitCollectionIndex, fallback.OutfitIndex);
        return fallback;

        int Score(OutfitData outfit) => KinloCharacterDefinitionUtil.CompareMountParts(
            root, CurrentRigIdentifier, SeatOf(outfit)?.Part?.Identifier, SeatOf(outfit)?.Part?.Properties);
    }

    private protected override void PutOn(KinloCharacterDefinition definition, KinloPartDefinition characterPart, OutfitData outfit)
    {
        var seat = SeatOf(outfit);
        definition.ChangeMount(characterPart, seat?.Part?.Identifier, seat?.Identifier, seat?.Part?.Properties);
    }

    // A mount is in none of the body's slots. Whoever sits in one that is not known shows on foot, and is to keep it.
    private protected override bool TakesOff(OutfitData outfit) =>
        Root?.Identifier != CurrentRigIdentifier && Root?.Identifier != SeatOf(outfit)?.Part?.Identifier;

    private protected override string SuffixOfTile(int index) => $"#{index}";

    private protected override void SetControlsToSelected()
    {
        if (SelectedOutfitData is not null) base.SetControlsToSelected();
    }

    private static KinloSlotDefinition? SeatOf(OutfitData outfit) => outfit.OutfitSlotDefinitions.FirstOrDefault();
}
