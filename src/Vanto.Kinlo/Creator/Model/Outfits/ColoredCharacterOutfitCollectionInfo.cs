using VantoKinlo.Identifiers;

namespace VantoKinlo.Creator.Outfits;

/// <summary>A style that takes a colour of the character itself: the palette only decides how many outfits it has.</summary>
public sealed class ColoredCharacterOutfitCollectionInfo : ColoredOutfitCollectionInfo, IOutfitCollection
{
    [Authored] internal CharacterPropertyIdentifierInfo? m_PropertyIdentifier;

    /// <summary>The character's property whose colour it takes.</summary>
    public CharacterPropertyIdentifierInfo? PropertyIdentifier => m_PropertyIdentifier;

    /// <inheritdoc/>
    public int GetOutfitCount(IOutfitFilter? filter) => SwatchOutfits(null).IncludedBy(filter).Count();

    /// <inheritdoc/>
    public IOutfit? GetOutfit(int index, IOutfitFilter? filter) => SwatchOutfits(null).IncludedBy(filter).ElementAtOrDefault(index);
}
