using VantoKinlo.Content;
using VantoKinlo.Creator;
using VantoKinlo.Creator.Outfits;

namespace Nestwick.Studio;

/// <summary>The wardrobe as the creator offers it: outfits with their release dates, counterparts, and what chance may pick.</summary>
internal sealed class Catalogue(Wardrobe wardrobe)
{
    private const string FirstDay = "2025-01-01 00:00:00Z";

    /// <summary>What has been there from the first day sparkles on a child's first visit; the rest stays hidden until its day.</summary>
    private static readonly Dictionary<(Wear, string), string> s_Releases = new()
    {
        [(Wear.Clothing, "Cape")] = FirstDay,
        [(Wear.Hat, "Wizard")] = FirstDay,
        [(Wear.Hat, "Ruddle")] = "2027-03-01 00:00:00Z",
        [(Wear.Hat, "Inko")] = "2027-06-01 00:00:00Z",
    };

    private static readonly (Wear Sort, float Chance)[] s_Chances =
    [
        (Wear.Head, 1f), (Wear.Hair, 1f), (Wear.Clothing, 1f), (Wear.Footwear, 1f), (Wear.Hat, 0.3f), (Wear.Eyewear, 0.2f),
    ];

    /// <summary>A choice without its colours.</summary>
    public static OutfitInfo Plain(Wear sort, Garment garment, PartInfo body) => new()
    {
        Name = $"{sort}{garment.Name}",
        m_ReleaseAfter = ReleaseOf(sort, garment),
        m_PlainOutfitParts = PartsOf<OutfitInfo.PlainOutfitPart>(garment, body),
    };

    /// <summary>All choices of a sort, for a step that has no wheel for their colours.</summary>
    public Asset List(Wear sort, PartInfo body) => Chain(sort, wardrobe[sort], body);

    /// <summary>Choices for a step with a wheel. "Nothing" comes in the colours of the next, so that the wheel is never empty.</summary>
    public Asset Styles(Wear sort, IReadOnlyList<Garment> garments, PartInfo body) => new ColoredPartOutfitCollectionSetInfo
    {
        Name = $"{sort} for {body.Identifier}",
        m_ColoredPartOutfitCollections =
            [.. garments.Select(garment => Colored(sort, garment with { Palette = garment.Palette ?? garments[1].Palette }, body))],
    };

    /// <summary>A body cannot be picked without an outfit, and a real one would undo the child's work: this one is empty.</summary>
    public OutfitInfo BaseOutfit(PartInfo body) =>
        new() { Name = body.Name, m_PlainOutfitParts = [new() { m_Slot = wardrobe.Slot(FriendBody.BaseSlot) }] };

    public ResourceEquivalenceInfo Equivalences() => new()
    {
        Name = "Counterparts",
        m_Rigs = [.. wardrobe.Bodies.Select(body => new ResourceEquivalenceInfo.RigConfig { m_RigPartInfo = body })],
        m_Equivalences =
        [
            .. wardrobe.Parts.Except(wardrobe.Bodies).Select(part => new ResourceEquivalenceInfo.ResourceEquivalence
            {
                m_ResourceInfo = part,
                m_EquivalenceItems =
                [
                    .. wardrobe.Bodies.Select(body => new ResourceEquivalenceInfo.ResourceEquivalenceItem
                    {
                        m_RigPartInfo = body,
                        m_ResourceInfo = wardrobe.Counterpart(part, body),
                    }),
                ],
            }),
        ],
    };

    /// <summary>What an empty slot may come with. Chance pays no heed to dates, so what is released later is left out here.</summary>
    public RandomCharacter.RigRandomizationData Chances(PartInfo body) => new()
    {
        m_Rig = body,
        m_CharacterPalettes =
        [
            new() { m_CharacterProperty = wardrobe.Dyes.Skin, m_Palette = wardrobe.Dyes.Skins },
            new() { m_CharacterProperty = wardrobe.Dyes.Hair, m_Palette = wardrobe.Dyes.Hairs },
        ],
        m_CharacterVoice = new() { m_CharacterProperty = wardrobe.Voice, m_Voices = [.. wardrobe.Voices] },
        m_OutfitCollections =
        [
            .. s_Chances.Select(entry => new RandomCharacter.RandomOutfitCollection
            {
                m_Probability = entry.Chance,
                m_OutfitCollection = Chain(
                    entry.Sort,
                    wardrobe[entry.Sort].Where(one => one.Name != Garment.None && ReleaseOf(entry.Sort, one) is null or FirstDay),
                    body),
            }),
        ],
    };

    private static string? ReleaseOf(Wear sort, Garment garment) => s_Releases.GetValueOrDefault((sort, garment.Name));

    private static T[] PartsOf<T>(Garment garment, PartInfo body) where T : AuthoredOutfitPart, new() =>
        [.. garment.On(body).Select(filling => new T { m_Slot = filling.Slot, m_Part = filling.Part })];

    private CompoundOutfitCollectionInfo Chain(Wear sort, IEnumerable<Garment> garments, PartInfo body) => new()
    {
        Name = $"{sort} for {body.Identifier}",
        m_OutfitCollections = [.. garments.Select(Asset (one) => one.Palette is null ? Plain(sort, one, body) : Colored(sort, one, body))],
    };

    private ColoredPartOutfitCollectionInfo Colored(Wear sort, Garment garment, PartInfo body) => new()
    {
        Name = $"{sort}{garment.Name}",
        m_ReleaseAfter = ReleaseOf(sort, garment),
        m_OutfitParts = PartsOf<ColoredOutfitCollectionInfo.PlainOutfitPart>(garment, body),
        m_Palette = garment.Palette,
        m_PropertyIdentifier = wardrobe.Dyes.PartColors,
    };
}
