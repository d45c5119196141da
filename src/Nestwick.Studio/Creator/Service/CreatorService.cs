/*
 * Assembles the creator's logic as one tree: a root with the controller, character factory, date
 * filter and random chooser, and below it an object for each step. Add is the way in. It makes the
 * root first, because the service needs the controller component, then lets Steps build the
 * children and wires the controller to the room. Each step joins a view from the dressing room to
 * one or more lists from OptionSketches, and the Wire overloads tie list and step to each other.
 */
using VantoKinlo.Colors;
using VantoKinlo.Creator;
using VantoKinlo.Creator.Analytics;
using VantoKinlo.Creator.Outfits;
using VantoKinlo.Creator.Processors;
using VantoKinlo.Creator.Providers;
using VantoKinlo.Creator.Views;
using VantoKinlo.Identifiers;
using VantoKinlo.Rigs;

namespace Nestwick.Studio;

/// <summary>The workings of the creator, which nobody sees: the editing service, and below it a controller for each step.</summary>
internal sealed class CreatorService
{
    /// <summary>
    /// Words for the slots to empty on a tile, separated by spaces and put into longer lists below.
    /// OptionSketches compares them with the part of a slot's id before its first hyphen, so a word
    /// must match that part exactly.
    /// </summary>
    private const string Headgear = "covering hat hood";

    /// <summary>
    /// One tab of the costume step for each, in this order. The wardrobe is asked for a costume by
    /// each name, and for another with the HoodOnly suffix.
    /// </summary>
    private static readonly string[] s_CostumesBySeason = ["Bee", "Rocket", "Mushroom", "Snowman"];

    private readonly DressingRoom m_Room;
    private readonly Wardrobe m_Wardrobe;
    private readonly Catalogue m_Catalogue;
    private readonly OptionSketches m_Options;
    private readonly CharacterCreatorController m_Creator;

    /// <summary>
    /// The controller is still unwired here and is only passed on. The catalogue must be made
    /// before the options, which take it.
    /// </summary>
    private CreatorService(Wardrobe wardrobe, DressingRoom room, CharacterCreatorController creator)
    {
        m_Room = room;
        m_Wardrobe = wardrobe;
        m_Creator = creator;
        m_Catalogue = new(wardrobe);
        m_Options = new(wardrobe, m_Catalogue, creator);
    }

    /// <summary>Puts the workings into a room, at the scene's origin, where tiles are built.</summary>
    public static void Add(Book book, DressingRoom room)
    {
        var wardrobe = Wardrobe.Of(book);
        // The controller has to exist before the service, since the steps' observers and tile
        // processors are given a reference to it.
        var root = Thing("Creator").With(out CharacterCreatorController creator).With<KinloAnalytics>();
        var service = new CreatorService(wardrobe, room, creator);
        // One date filter serves three users: the season manager here, and the controller as both
        // its outfit filter and its release filter. A change to its setup reaches all three.
        root.With(out KinloCharacterFactory factory, factory => factory.m_BaseCharacterTemplate = wardrobe.BaseTemplate)
            .With(out ReleaseAfterOutfitFilter date)
            .With<SeasonManager>(seasons => seasons.m_ReleaseAfterFilter = date)
            .With(out RandomCharacter chance, chance => chance.m_RigConfigs = [.. wardrobe.Bodies.Select(service.m_Catalogue.Chances)])
            .Holding(service.Steps())
            .Then(item =>
            {
                creator.m_View = room.View;
                creator.m_CharacterPreviewLayer = room.HiddenLayer;
                creator.m_CharacterFactory = factory;
                creator.m_OutfitFilter = creator.m_ReleaseAfterFilter = date;
                creator.m_ResourceEquivalenceInfo = service.m_Catalogue.Equivalences();
                creator.m_RandomCharacter = room.Scene.m_RandomCharacterCreator = chance;
                // Steps are found by searching the children, so a new entry in Steps needs no
                // registration here, and the order there matters.
                creator.m_Steps = [.. item.GetAllInChildren<ICharacterCreatorStep>().Cast<Component>()];
            });
        // Gives the room the controller that its views work with.
        room.Serve(creator);
        // The keepsakes stand beside the creator under the room's root, not below it, and their
        // controller goes straight into the scene's field.
        room.Root.Holding(root, Keepsakes.Make(wardrobe, creator, out room.Scene.m_MomentsController));
    }

    /// <summary>
    /// Ties both ways: the step must know its list, and the list must know the step it reports to.
    /// The view comes as a plain Component, so the compiler does not check that it is a TView.
    /// </summary>
    private static void Wire<TView, TList>(SingleListStepController<TView, TList> step, Component view, TList list)
        where TView : class, ICharacterCreatorStepView where TList : OutfitListSubcontroller
    {
        (step.m_View, step.m_Subcontroller) = (view, list);
        list.m_StepController = step;
    }

    /// <summary>
    /// For a step that also has a colour wheel. View and list are left to the overload with three
    /// arguments, and only the colour provider is added.
    /// </summary>
    private static void Wire<TView>(
        PaletteStepController<TView> step, Component view, OutfitStepSubcontroller list, CharacterSwatchOptionProvider colors)
        where TView : class, ICharacterCreatorStepView
    {
        Wire(step, view, list);
        step.m_ColorProvider = colors;
    }

    /// <summary>
    /// For a step with several lists. Their order in the call is their order in the step, and each
    /// list points back to the same step.
    /// </summary>
    private static void Wire<TView, TList>(TabbedStepController<TView, TList> step, Component view, params TList[] lists)
        where TView : class, ICharacterCreatorStepView where TList : OutfitListSubcontroller
    {
        (step.m_View, step.m_Subcontrollers) = (view, lists);
        foreach (var list in lists) list.m_StepController = step;
    }

    /// <summary>
    /// Returns the setup for a provider instead of running it, so that it can be handed to With. It
    /// pairs a property of the character with the palette to choose from, as for skin and hair.
    /// </summary>
    private static Action<CharacterSwatchOptionProvider> Offering(CharacterPropertyIdentifierInfo property, ColorPaletteInfo palette) =>
        colors => (colors.m_CharacterProperty, colors.m_ColorPalette) = (property, palette);

    // The hub turns to the last step that has something new, and a first visit is to open on the clothes.
    private Sketch[] Steps() =>
    [
        Thing("Hub Step").With<HubStepController>(hub => hub.m_View = m_Room.Hub),
        Body(),
        Step("Head", m_Room.Head, m_Options.Figures(Wear.Head, $"hair {Headgear}", out var heads))
            .With<HeadShapeStepController>(step => Wire(step, m_Room.Head, heads)),
        Step("Skin", m_Room.Skin, m_Options.Figures(Wear.Skin, $"hair eyewear {Headgear}", out var marks))
            .With(out var skinColors, Offering(m_Wardrobe.Dyes.Skin, m_Wardrobe.Dyes.Skins))
            .With<SkinFeatureStepController>(step => Wire(step, m_Room.Skin, marks, skinColors)),
        Step("Hair", m_Room.Hair, m_Options.Figures(Wear.Hair, Headgear, out var styles))
            .With(out var hairColors, Offering(m_Wardrobe.Dyes.Hair, m_Wardrobe.Dyes.Hairs))
            .With<HairStepController>(step => Wire(step, m_Room.Hair, styles, hairColors)),
        Step("Eyewear", m_Room.Eyewear, m_Options.Styles(Wear.Eyewear, m_Wardrobe[Wear.Eyewear], Headgear, out var glasses))
            .With<EyewearStepController>(step => Wire(step, m_Room.Eyewear, glasses)),
        Step("Covering", m_Room.Covering, m_Options.Styles(Wear.Covering, m_Wardrobe[Wear.Covering], "hat hood", out var coverings))
            .With<HeadCoveringStepController>(step => Wire(step, m_Room.Covering, coverings)),
        Step("Hat", m_Room.Hat, m_Options.Figures(Wear.Hat, "hood", out var hats))
            .With<HatStepController>(step => Wire(step, m_Room.Hat, hats)),
        Step("Footwear", m_Room.Footwear, m_Options.Pictures(Wear.Footwear, out var shoes))
            .With<FootwearStepController>(step => Wire(step, m_Room.Footwear, shoes)),
        Accessories(),
        Costume(),
        Step("Wheelchair", m_Room.Wheelchair, m_Options.Wheelchairs(out var chairs))
            .With<WheelchairStepController>(step => Wire(step, m_Room.Wheelchair, chairs)),
        Voice(),
        Clothing(),
    ];

    /// <summary>
    /// The common frame of a step: a named object that holds its lists and reports to analytics.
    /// Lists are arguments and so are made first, which is why a chained With can already use their
    /// out variables. Body passes none.
    /// </summary>
    private Sketch Step(string name, Component view, params IEnumerable<Sketch> lists) => Thing($"{name} Step")
        .With<CreatorStepAnalyticsObserver>(observer => (observer.m_View, observer.m_CharacterCreator) = (view, m_Creator))
        .Holding(lists);

    private Sketch Body() => Step("Body", m_Room.Body).With<BehaviourOptionPostProcessor>().With<BodyStepController>(step =>
    {
        step.m_View = m_Room.Body;
        (step.m_SkinPropertyIdentifier, step.m_SkinColorPalette) = (m_Wardrobe.Dyes.Skin, m_Wardrobe.Dyes.Skins);
        // One option for each body, with the empty base outfit, so that changing the body leaves
        // the chosen clothes alone.
        foreach (var body in m_Wardrobe.Bodies)
            step.m_BodyOptions.Add(new() { m_RigPartInfo = body, m_BaseOutfit = m_Catalogue.BaseOutfit(body) });
    });

    private Sketch Clothing()
    {
        // Nearly the whole head is emptied on these tiles, but "head" is missing from the words on
        // purpose: that slot gets the peg instead.
        var options = m_Options.Styles(Wear.Clothing, m_Wardrobe[Wear.Clothing], $"ears face skin hair eyewear {Headgear}", out var clothes)
            .With<FixedPartPreviewProcessor>(peg => (peg.m_SlotInfo, peg.m_PartInfo) = (m_Wardrobe.Slot("head"), m_Wardrobe.HeadPeg));
        return Step("Clothing", m_Room.Clothing, options).With<ClothingStepController>(step => Wire(step, m_Room.Clothing, clothes));
    }

    /// <summary>
    /// Does not use Step, because it has an observer of its own, which needs the finished step
    /// controller and therefore comes after it. Worn things are the first list and the observer's
    /// left one, held things the second and the right one; keep both places in agreement.
    /// </summary>
    private Sketch Accessories() => Thing("Accessories Step")
        .Holding(m_Options.Pictures(Wear.Accessory, out var worn), m_Options.Pictures(Wear.HandAccessory, out var held))
        .With(out AccessoriesStepController step, step => Wire(step, m_Room.Accessories, worn, held))
        .With<AccessoriesStepAnalyticsObserver>(observer =>
        {
            (observer.m_View, observer.m_AccessoriesStepController) = (m_Room.Accessories, step);
            (observer.m_LeftSubcontroller, observer.m_RightSubcontroller) = (worn, held);
        });

    private Sketch Costume()
    {
        var (sketch, tabs) = (Step("Costume", m_Room.Costume), new List<ColoredPartSubcontroller>());
        foreach (var costume in s_CostumesBySeason)
        {
            // For "Bee" this gives nothing, the bee, and the bee's hood-only form. Nothing comes
            // first and a coloured costume second, because the catalogue lends the second
            // garment's palette to one that has none.
            string[] choices = [Garment.None, costume, costume + Wardrobe.HoodOnly];
            sketch.Holding(m_Options.Styles(Wear.Costume, [.. choices.Select(name => m_Wardrobe[Wear.Costume, name])], "", out var tab));
            tabs.Add(tab);
        }
        // Wired only after the loop, when the list of tabs is complete.
        return sketch.With<CostumeStepController>(step => Wire(step, m_Room.Costume, [.. tabs]));
    }

    /// <summary>
    /// Also built without Step, for its own observer. It needs the preview besides its view, and
    /// step and list are linked both ways by hand.
    /// </summary>
    private Sketch Voice() => Thing("Voice Step")
        .Holding(m_Options.Voices(out var voices))
        .With<VoiceStepAnalyticsObserver>(observer => (observer.m_VoiceStepView, observer.m_VoiceSubcontroller) = (m_Room.Voice, voices))
        .With<VoiceStepController>(step =>
        {
            (step.m_View, step.m_CharacterPreview) = (m_Room.Voice, m_Room.Preview);
            (step.m_Subcontroller, voices.m_StepController) = (voices, step);
        });
}
