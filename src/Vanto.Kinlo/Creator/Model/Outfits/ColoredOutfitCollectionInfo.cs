using VantoKinlo.Colors;
using VantoUtils;

namespace VantoKinlo.Creator.Outfits;

/// <summary>Makes one outfit of the same parts for each swatch of a palette.</summary>
[OutfitReleaseAfter(nameof(m_ReleaseAfter))]
public abstract class ColoredOutfitCollectionInfo : Asset
{
    [Authored] internal ColorPaletteInfo? m_Palette;
    [Authored] internal string? m_ReleaseAfter;
    [Authored] internal PlainOutfitPart[] m_OutfitParts = [];

    /// <summary>The parts that all its outfits have.</summary>
    public IReadOnlyList<PlainOutfitPart> OutfitParts => m_OutfitParts;

    /// <summary>The colours in which it comes.</summary>
    public ColorPaletteInfo? Palette => m_Palette;

    /// <summary>The date from which it is offered; the default date for one that always was.</summary>
    public DateTime ReleaseAfter
    {
        get => DateTimeUtil.ToDateTime(m_ReleaseAfter);
        set => m_ReleaseAfter = DateTimeUtil.ToString(value);
    }

    /// <summary>New outfits, one a swatch, whose parts name that swatch under a property if one is given.</summary>
    private protected IEnumerable<IOutfit?> SwatchOutfits(string? partProperty) => (m_Palette?.Swatches ?? []).Select(swatch => new Outfit
    {
        Name = Name,
        ReleaseAfter = ReleaseAfter,
        OutfitParts =
        [
            .. m_OutfitParts.Select(part => new OutfitPart
            {
                PartIdentifier = part.PartIdentifier,
                SlotIdentifier = part.SlotIdentifier,
                Properties = partProperty is null ? [] : new() { [partProperty] = swatch?.Identifier },
            }),
        ],
    });

    /// <summary>A part that is still to be coloured.</summary>
    public sealed class PlainOutfitPart : AuthoredOutfitPart;
}
