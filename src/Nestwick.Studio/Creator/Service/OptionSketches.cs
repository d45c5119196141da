/*
 * Each public method returns a sketch with a list's logic and hands out the subcontroller, which
 * CreatorService then wires to a step. Plain and Colored are the two bases, for lists without and
 * with a colour wheel, and both fill in a collection for each body. Still and OnFoot add
 * processors for tiles that show the friend.
 */
using VantoKinlo.Creator;
using VantoKinlo.Creator.Processors;
using VantoKinlo.Creator.Providers;
using VantoPlayset.Rigs;

namespace Nestwick.Studio;

/// <summary>Makes the objects that hold the logic of a list, with the processors that shape its tiles.</summary>
internal sealed class OptionSketches(Wardrobe wardrobe, Catalogue catalogue, CharacterCreatorController creator)
{
    /// <summary>A plain list whose tiles are the friend, without what lies in the slots that begin with some words.</summary>
    public Sketch Figures(Wear sort, string leftOut, out OutfitStepSubcontroller list) => OnFoot(Still(Plain(sort, out list), leftOut));

    /// <summary>A plain list whose tiles are drawings of the things themselves.</summary>
    public Sketch Pictures(Wear sort, out OutfitStepSubcontroller list)
    {
        // Pairs each garment with each body, so four garments and two bodies make eight entries.
        // The tile is built in the outer loop, once for a garment, and shared by the bodies.
        var pictures = new List<OutfitOptionImpersonator.ImpersonationData>();
        foreach (var garment in wardrobe[sort])
        {
            // A drawing named "Tile" plus the garment's name is looked up for everything in the
            // sort.
            var tile = Tiles.Flat($"Tile{garment.Name}");
            foreach (var body in wardrobe.Bodies)
            {
                pictures.Add(new() { m_RigPartInfo = body, m_Outfit = Catalogue.Plain(sort, garment, body), m_Impersonator = tile });
            }
        }
        return Plain(sort, out list).With<OutfitOptionImpersonator>(table => table.m_Impersonators = [.. pictures]);
    }

    /// <summary>A list of coloured things to wear. None insists on a choice: opening a step must not change the friend.</summary>
    public Sketch Styles(Wear sort, IReadOnlyList<Garment> garments, string leftOut, out ColoredPartSubcontroller list)
    {
        // If a garment has no palette, the catalogue borrows that of the second one, so the list
        // then needs at least two.
        var options = Colored(sort, garments, leftOut, out list);
        list.m_ForceSelection = false;
        return OnFoot(options);
    }

    /// <summary>
    /// Leaves out OnFoot, which the other coloured lists get: a tile for a wheelchair has to show
    /// the friend sitting in it.
    /// </summary>
    public Sketch Wheelchairs(out ColoredMountSubcontroller list) => Colored(Wear.Wheelchair, wardrobe[Wear.Wheelchair], "", out list);

    public Sketch Voices(out VoiceSubcontroller list)
    {
        // ToArray runs the query once. Each voice thus gets one tile, and the same array serves
        // the options of each body.
        var options = wardrobe.Voices
            .Select(voice => new VoiceSubcontroller.VoiceOptionConfig { m_VoiceInfo = voice, m_IconTemplate = Tiles.Voice(voice.Name) })
            .ToArray();
        FaceExpression[] samples = [wardrobe.Looks.Happy, wardrobe.Looks.Giggling];
        return Thing("Options").With(out list, voices =>
        {
            voices.m_VoiceProperty = wardrobe.Voice;
            voices.m_RigVoiceOptionConfigs =
            [
                .. wardrobe.Bodies.Select(body => new VoiceSubcontroller.RigVoiceOptionConfig
                {
                    m_Rig = body,
                    m_VoiceOptionConfigs = options,
                    m_SampleExpressions = samples,
                }),
            ];
        });
    }

    /// <summary>
    /// A chain of three components, each handed to the next: the tile provider to the outfit
    /// provider, and that to the list. The order of the calls follows from this.
    /// </summary>
    private Sketch Plain(Wear sort, out OutfitStepSubcontroller list) => Thing($"{sort} options")
        .With(out OutfitOptionProvider tiles)
        .With(out RigOutfitOptionProvider outfits, provider =>
        {
            provider.m_OutfitOptionProvider = tiles;
            provider.m_RigOutfitCollections =
            [
                .. wardrobe.Bodies.Select(body => new RigOutfitOptionProvider.RigOutfitCollection
                {
                    m_RigPartInfo = body,
                    m_OutfitCollection = catalogue.List(sort, body),
                }),
            ];
        })
        .With(out list, list => list.m_RigOutfitOptionProvider = outfits);

    /// <summary>
    /// T comes from the caller's out variable, which lets clothes and wheelchairs share this. The
    /// lambda's own "list" hides the out parameter, which C# does not let a lambda capture.
    /// </summary>
    private Sketch Colored<T>(Wear sort, IReadOnlyList<Garment> garments, string leftOut, out T list) where T : ColoredSubcontroller
    {
        var options = Thing($"{sort} options").With(out list, list => list.m_RigOutfitCollections =
        [
            .. wardrobe.Bodies.Select(body => new ColoredSubcontroller.RigColoredPartOutfitCollection
            {
                m_RigPartInfo = body,
                m_ColoredPartOutfitCollectionSet = catalogue.Styles(sort, garments, body),
            }),
        ]);
        return Still(options, leftOut);
    }

    // Accessories never show on a tile: a balloon would not fit on the card.
    private Sketch Still(Sketch options, string leftOut) => options
        .With<RigDriverOptionProcessor>()
        .With<BehaviourPreviewProcessor>()
        .With<RotationLimitProcessor>()
        .With<BehaviourOptionPostProcessor>()
        .With<SlotFilterPreviewProcessor>(filter =>
        {
            // With "hat hood" the words are accessory, hat and hood. An id such as "hat-x" is then
            // emptied, but "hatpin-x" is not, since the whole part before the hyphen must match.
            // An empty leftOut leaves just "accessory", because empty pieces are dropped.
            var words = $"accessory {leftOut}".Split(' ', StringSplitOptions.RemoveEmptyEntries);
            filter.m_CharacterCreator = creator;
            filter.m_SlotsToEmpty = [.. wardrobe.SlotIds.Where(id => words.Contains(id.Split('-')[0])).Select(wardrobe.Slot)];
        });

    /// <summary>
    /// Takes the friend off a mount for the tile only. It is kept apart from Still so that the
    /// wheelchairs can go without it.
    /// </summary>
    private Sketch OnFoot(Sketch options) => options.With<UnmountPreviewProcessor>(processor => processor.m_CharacterCreator = creator);
}
