/*
 * Drives the step controllers of the character creator against a NotingView, which writes down the
 * calls it gets and lets a test act as the user. The constructor puts that view on a step object
 * below Creator, and a test then adds providers and controllers there, mostly through AddHats or
 * AddStyles. From there control runs from Open, which sets the worn outfit, through Show, Pick,
 * Request and Hide on the view, to Settle, which lets the pending building work finish. Results
 * are read back from the view's Notes and Tiles, from Preview and from
 * Creator.CharacterDefinition. Picks are made while the view is shown, because a hidden step
 * ignores them.
 */
using VantoCore.Analytics;
using VantoKinlo.Creator;
using VantoKinlo.Creator.Analytics;
using VantoKinlo.Creator.Outfits;
using VantoKinlo.Creator.Processors;
using VantoKinlo.Creator.Providers;
using VantoKinlo.Rigs;
using static Tests.Creator.Dolls;

namespace Tests.Creator;

public sealed class StepTests : EditingTest
{
    private readonly SceneObject m_Step;
    private readonly NotingView m_View;

    public StepTests()
    {
        m_Step = new("Hat Step", Creator.Transform);
        m_View = m_Step.Add<NotingView>();
    }

    /// <summary>
    /// AddHats offers four hats, but the later-dated cape is left out, so the crown moves up to
    /// option 2. That gives "list --* 1": two known options, a new third one, and the cap at index
    /// 1 selected. On the second showing the star is gone and the selection is 2.
    /// </summary>
    [Fact]
    public void A_plain_step_selects_what_is_worn_marks_the_new_once_and_takes_picks_only_while_shown()
    {
        var step = AddHats();
        Open(Wearing("Small", "hat=Cap"));
        // This pick comes before the view is shown and must be ignored. If it counted, the cap
        // would come off and the first selection would be 0 instead of 1.
        m_View.Pick(0);
        // Disabling the controller must take its request handler off the view, and enabling it
        // must connect the two again, or the showing below would write no notes.
        step.Enabled = false;
        Assert.Null(m_View.RequestHatOption);
        step.Enabled = true;

        m_View.Show(false);
        Assert.Equal(["clear", "list --* 1", "select 1"], m_View.Notes);
        Assert.True(step.HasNewContent);
        m_View.Pick(2);
        m_View.Hide(false);
        // Another pick on a hidden view. Option 0 is the empty hat, so the crown still being on
        // the preview proves that the pick was dropped.
        m_View.Pick(0);
        Settle();

        Assert.Equal("Small Crown", Preview);
        m_View.Show(false);
        Assert.Equal(["clear", "list --- 2", "select 2"], m_View.Notes);
    }

    [Fact]
    public void A_step_that_was_opened_before_any_preview_gets_its_options_with_the_first()
    {
        AddHats();
        // With the factory busy, EditCharacter yields no preview yet, so the showing that follows
        // has no body to choose options for and must write nothing. Settle then delivers the first
        // preview and with it the list, cap selected.
        KeepTheFactoryBusy();
        Creator.EditCharacter(Wearing("Small", "hat=Cap"), null);
        m_View.Show(false);
        Assert.Empty(m_View.Notes);

        Settle();
        Assert.Equal(["list --- 1"], m_View.Notes);
    }

    /// <summary>
    /// The expected tile "Small Dress Cape" has one cause per word and per gap: the dress is option
    /// 1, the cape comes from the fixed part, the cap falls to the slot filter that keeps just the
    /// top, and the chair falls to the unmount processor. The skin property turns the tile blue.
    /// The last two assertions check that none of this reaches the edited character or its preview.
    /// </summary>
    [Fact]
    public void Tiles_wear_their_option_as_the_processors_beside_the_builder_say()
    {
        AddStyles<ClothingStepController, ColoredPartSubcontroller>(Colored("top=Shirt"), Colored("top=Dress"));
        m_Step.Add<UnmountPreviewProcessor>().m_CharacterCreator = Creator;
        m_Step.Author<SlotFilterPreviewProcessor>(filter => (filter.m_CharacterCreator, filter.m_SlotsToKeep) = (Creator, [Slot("top")]));
        // The cape's slot is not among those the filter keeps, and the character wears no cape, so
        // the part shows up just because m_AddSlotIfMissing lets the processor create the slot.
        m_Step.Author<FixedPartPreviewProcessor>(peg => (peg.m_SlotInfo, peg.m_PartInfo) = (Slot("cape"), Part("Cape")))
            .m_AddSlotIfMissing = true;
        m_Step.Author<CharacterPropertyPreviewProcessor>(skin =>
            (skin.m_CharacterProperty, skin.m_NewKinloResource) = (new() { m_Identifier = "skin" }, Palette.Swatches![1]));
        Open(Wearing("Small", "hat=Cap"));
        Creator.ApplyMount("Chair", "seat", null);
        Settle();

        m_View.Show(false);
        m_View.Request(1);
        Settle();

        Assert.Equal("Small Dress Cape", PartsOf(Assert.Single(m_View.Tiles)));
        Assert.True(m_View.Tiles[0]!.ActiveSelf);
        Assert.Equal("blue", m_View.Tiles[0]!.Get<KinloCharacter>()!.Properties!["skin"]);
        Assert.Equal("Chair Small Cap", Preview);
        Assert.DoesNotContain("skin", Creator.CharacterDefinition.Properties!);
    }

    /// <summary>
    /// Runs the same scenario for the plain and the coloured list. Two requests for one option must
    /// give exactly two answers, and once the view is hidden and the body changed, neither tile may
    /// be alive and the preview must be the sole rig left.
    /// </summary>
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void A_request_is_answered_once_and_leaves_nothing_behind_whenever_the_body_changes(bool isColored)
    {
        if (isColored) AddStyles<ClothingStepController, ColoredPartSubcontroller>(Colored("top=Shirt"));
        else AddHats();
        // The number of frames between request and hiding grows from 0 to 4, so the interruption
        // hits the tile build at a different stage in each round. Tiles is cleared per round
        // because the view is shared by the rounds.
        for (var frames = 0; frames < 5; frames++)
        {
            Open(Wearing("Small"));
            m_View.Tiles.Clear();
            m_View.Show(false);
            m_View.Request(0);
            m_View.Request(0);
            Host.Step(frames);
            m_View.Hide(false);
            Creator.ApplyCharacterRig("Tall");
            Settle();

            Assert.Equal([false, false], m_View.Tiles.Select(tile => tile.IsAlive()));
            Assert.Equal([Creator.CharacterPreview!], Rigs);
        }
    }

    /// <summary>
    /// Uses the provider without a step controller. The refresh arrives one frame into the build,
    /// when no tile has been handed out yet. The callback must then run once, with the blue skin,
    /// and before the "updated 0" notice, since a listener needs the tile before it can hear that
    /// it changed.
    /// </summary>
    [Fact]
    public void A_tile_that_is_refreshed_while_it_is_built_arrives_once_in_the_new_colours()
    {
        var provider = m_Step.Add<OutfitOptionProvider>();
        Open(Wearing("Small"));
        provider.Initialize(Plain("hat=Cap"), Creator.CharacterPreview!, Creator.CharacterDefinition);
        var heard = new List<string>();

        provider.GetOutfitOption(0, (_, tile) => heard.Add($"{PartsOf(tile)} {tile!.Get<KinloCharacter>()!.Properties!["skin"]}"));
        Host.Step();
        Assert.Empty(heard);
        // The definition is changed in place before the update call, so the build in progress
        // started with the earlier skin and has to take over the new one.
        Creator.CharacterDefinition.Properties!["skin"] = "blue";
        provider.UpdateOutfitOptions(Creator.CharacterPreview!, Creator.CharacterDefinition, index => heard.Add($"updated {index}"));
        Settle();

        Assert.Equal(["Small Cap blue", "updated 0"], heard);
    }

    /// <summary>
    /// The impersonator's outfit is plain and names its slots in another order than the coloured
    /// one, so a match must depend on neither colour nor order. Index 2 is the third colour of the
    /// single style.
    /// </summary>
    [Fact]
    public void A_picture_stands_in_for_every_colour_of_its_outfit_and_stays_a_picture()
    {
        var provider = m_Step.Add<OutfitOptionProvider>();
        var picture = SceneObject.Asleep("Picture");
        m_Step.Add<OutfitOptionImpersonator>().m_Impersonators =
            [new() { m_RigPartInfo = Part("Small"), m_Outfit = Plain("cape=", "top=Dress"), m_Impersonator = picture }];
        Open(Wearing("Small"));
        provider.Initialize(Colored("top=Dress", "cape="), Creator.CharacterPreview!, Creator.CharacterDefinition);

        SceneObject? tile = null;
        provider.GetOutfitOption(2, (_, made) => tile = made);
        // The picture is there without a Settle, so this answer comes during the call itself.
        // After the refresh the tile must still wear no parts, which is what the empty PartsOf
        // result shows.
        Assert.Equal("Picture", tile?.Name);
        provider.UpdateOutfitOptions(Creator.CharacterPreview!, Creator.CharacterDefinition, null);
        Settle();
        Assert.Equal("", PartsOf(tile));
    }

    /// <summary>
    /// The palette runs red, blue, cream. With nothing worn the list and the wheel's turn start at
    /// -1, while "wheel 3 0" gives three colours with the first preselected, which is why the first
    /// dress comes out red. After that a colour pick keeps the dress and a style pick keeps the
    /// blue.
    /// </summary>
    [Fact]
    public void A_coloured_step_keeps_the_style_for_a_colour_and_the_colour_for_a_style()
    {
        AddStyles<ClothingStepController, ColoredPartSubcontroller>(Colored("top=Shirt"), Colored("top=Dress"));
        Open(Wearing("Small"));
        m_View.Show(false);
        Assert.Equal(["clear wheel", "clear", "list -- -1", "wheel 3 0", "turn -1", "select -1"], m_View.Notes);

        Assert.Equal(("Small Dress", "red"), After(() => m_View.Pick(1)));
        Assert.Equal(("Small Dress", "blue"), After(() => m_View.PickColor(1)));
        Assert.Equal(("Small Shirt", "blue"), After(() => m_View.Pick(0)));
    }

    /// <summary>
    /// The picks follow each other with no Settle between them, so the preview still shows the
    /// older state. A controller that read the other half of the choice from the preview would lose
    /// it: the dress would not be blue here, nor the shirt cream below.
    /// </summary>
    [Fact]
    public void Picks_of_style_and_colour_add_up_also_before_the_preview_has_caught_up()
    {
        AddStyles<ClothingStepController, ColoredPartSubcontroller>(Colored("top=Shirt"), Colored("top=Dress"));
        Open(Wearing("Small"));
        m_View.Show(false);

        m_View.Pick(1);
        m_View.PickColor(1);
        Assert.Equal(("Small Dress", "blue"), After(() => { }));
        m_View.PickColor(2);
        Assert.Equal(("Small Shirt", "cream"), After(() => m_View.Pick(0)));
    }

    /// <summary>
    /// The first style puts on a shirt and empties the cape slot. Over a cap it removes nothing, so
    /// a colour pick puts it on. A long shirt would be replaced and a cape taken off, so in those
    /// two cases the outfit stays as it is. The blue is remembered all the same and shows on the
    /// dress picked next.
    /// </summary>
    [Theory]
    [InlineData("hat=Cap", "Small Cap Shirt")]
    [InlineData("top=LongShirt", "Small LongShirt")]
    [InlineData("cape=Cape", "Small Cape")]
    public void A_colour_without_a_style_puts_the_first_on_unless_something_would_come_off(string worn, string then)
    {
        AddStyles<ClothingStepController, ColoredPartSubcontroller>(Colored("top=Shirt", "cape="), Colored("top=Dress"));
        Open(Wearing("Small", worn));
        m_View.Show(false);

        Assert.Equal(then, After(() => m_View.PickColor(1)).Parts);
        Assert.Equal("blue", After(() => m_View.Pick(1)).Color);
    }

    /// <summary>
    /// Opening the step is enough to change the character here. From an undressed body the dress
    /// fills one slot and the other style two, so the dress is nearer. Cream, at index 2, is the
    /// whitest of the three colours.
    /// </summary>
    [Fact]
    public void A_step_that_insists_dresses_the_character_in_the_nearest_style_and_the_whitest_colour()
    {
        AddStyles<ClothingStepController, ColoredPartSubcontroller>(Colored("top=Shirt", "cape=Cape"), Colored("top=Dress"))
            .m_ForceSelection = true;
        Open(Wearing("Small"));

        Assert.Equal(("Small Dress", "cream"), After(() => m_View.Show(false)));
        // The four notes before these clear the view and fill the list and the wheel, as in the
        // coloured step's opening above.
        Assert.Equal(["turn 2", "select 1"], m_View.Notes[4..6]);
    }

    /// <summary>
    /// The dress is put on in colour 1 and also empties cape and hat. A second outfit then empties
    /// those two slots again with its colour 0. The step must still recognise the dress and its
    /// colour, so the emptied slots may not count against the match.
    /// </summary>
    [Fact]
    public void Clothes_still_count_as_worn_when_another_step_has_emptied_a_slot_that_they_empty_too()
    {
        var dress = Colored("top=Dress", "cape=", "hat=");
        AddStyles<ClothingStepController, ColoredPartSubcontroller>(Colored("top=Shirt"), dress);
        Open(Wearing("Small"));
        Creator.ApplyOutfit(dress.GetOutfit(1, null));
        Creator.ApplyOutfit(Colored("cape=", "hat=").GetOutfit(0, null));

        m_View.Show(false);
        Assert.Equal(["turn 1", "select 1"], m_View.Notes[^2..]);
    }

    /// <summary>
    /// Style 0 means no wheelchair, so the blue picked first has nothing to colour and must be kept
    /// until style 1 brings a chair. The colour is read from the first part in the definition
    /// because After looks just at the top slot. A single tile shows that the picks caused no
    /// further answer.
    /// </summary>
    [Fact]
    public void A_colour_picked_on_foot_is_the_colour_of_the_next_wheelchair()
    {
        AddStyles<WheelchairStepController, ColoredMountSubcontroller>(Colored("seat="), Colored("seat=Chair"));
        Open(Wearing("Small"));
        m_View.Show(false);
        m_View.Request(0);

        After(() => m_View.PickColor(1));
        After(() => m_View.Pick(1));
        Assert.Equal(("Chair Small", "blue"), (Preview, Creator.CharacterDefinition.Parts![0].Properties!["colors"]));
        Assert.Equal("Small", PartsOf(m_View.Tiles.Single()));

        m_View.Hide(false);
        m_View.Show(false);
        Assert.Equal(["turn 1", "select 1"], m_View.Notes[^2..]);
    }

    /// <summary>
    /// Two visits of 60 and 120 frames add up to 3 seconds at 60 frames a second. The shirt is
    /// applied while the step is closed, so neither it nor the time spent in Settle may count. The
    /// choice is the crown, which was picked on the second visit as option 2.
    /// </summary>
    [Fact]
    public void The_exit_event_tells_how_long_a_step_was_open_in_all_and_what_was_last_chosen_there()
    {
        AddHats();
        m_Step.Author<CreatorStepAnalyticsObserver>(observer => observer.m_CharacterCreator = Creator);
        Dictionary<string, object?> sent = [];
        // Each tracked event replaces the dictionary, so sent holds the latest one. That lets the
        // test check that an ordinary event carries no step data before it looks at the exit
        // event.
        KinloAnalyticsConfig.TrackEventImpl = (name, info) => sent = AnalyticsService.GetDecoratedEventInfo(name, info);
        Open(Wearing("Small"));
        foreach (var seconds in (int[])[1, 2])
        {
            m_View.Show(false);
            m_View.Pick(seconds);
            Host.Step(60 * seconds);
            m_View.Hide(false);
            Creator.ApplyOutfit(Plain("top=Shirt"));
            Settle();
        }

        KinloAnalytics.TrackEvent("Other");
        Assert.Equal("""{ "Name" : "Other", "Kinlo Character Number" : 0 }""", KinloAnalytics.DictionaryToString(sent));
        KinloAnalytics.TrackCreatorExit();
        Assert.Equal(3f, (float)sent["Kinlo Step Hat Duration"]!, 0.001f);
        Assert.Equal("hat=Crown", sent["Kinlo Step Hat Choice"]);
    }

    /// <summary>
    /// Runs the action, lets the preview catch up, and returns what is worn together with the
    /// colour in the top slot. Tests about other slots ignore the colour.
    /// </summary>
    private (string Parts, string? Color) After(Action pick)
    {
        pick();
        Settle();
        return (Preview, ColorIn("top"));
    }

    /// <summary>
    /// Builds a plain hat step whose options exist for the Small body alone. The list comes first
    /// because the controller needs it, and the link back to the controller is set once that
    /// exists.
    /// </summary>
    private HatStepController AddHats()
    {
        Asset[] hats = [Plain("hat="), Plain("hat=Cap"), Dated("2030-01-01", "hat=Cape"), Dated("2025-01-01", "hat=Crown")];
        m_Step.Add<OutfitOptionProvider>();
        m_Step.Add<RigOutfitOptionProvider>().m_RigOutfitCollections =
            [new() { m_RigPartInfo = Part("Small"), m_OutfitCollection = new OutfitCollectionInfo { m_Outfits = hats } }];
        var list = m_Step.Add<OutfitStepSubcontroller>();
        var step = m_Step.Author<HatStepController>(step => (step.m_View, step.m_Subcontroller) = (m_View, list));
        list.m_StepController = step;
        return step;
    }

    /// <summary>
    /// Builds a coloured step for the Small body. TStep is any component, so the concrete
    /// controller is found by type test and given the shared view and the matching list. The list
    /// is returned so that a test can change its settings before Open.
    /// </summary>
    private TList AddStyles<TStep, TList>(params Asset[] styles) where TStep : Component where TList : ColoredSubcontroller
    {
        var list = m_Step.Add<TList>();
        var set = new ColoredPartOutfitCollectionSetInfo { m_ColoredPartOutfitCollections = [.. styles] };
        list.m_RigOutfitCollections = [new() { m_RigPartInfo = Part("Small"), m_ColoredPartOutfitCollectionSet = set }];
        // For the two list types in use one of these is null. The assignment below is skipped for
        // a mount list, and a part list starts out not insisting on a selection, so that opening a
        // step leaves the character as it is.
        var (parts, mounts) = (list as ColoredPartSubcontroller, list as ColoredMountSubcontroller);
        parts?.m_ForceSelection = false;
        list.m_StepController = m_Step.Author<TStep>(step =>
        {
            if (step is ClothingStepController clothes) (clothes.m_View, clothes.m_Subcontroller) = (m_View, parts);
            if (step is WheelchairStepController chairs) (chairs.m_View, chairs.m_Subcontroller) = (m_View, mounts);
        });
        return list;
    }
}
