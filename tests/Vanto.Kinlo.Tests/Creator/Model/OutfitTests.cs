/*
 * Checks how outfits are collected, filtered by date, coloured, scored and drawn at random. The
 * tests mostly build small collections with the dolls' helpers and ask them directly, without
 * building a preview. The date filter of the base class, set to 1 June 2025, decides what counts
 * as released, and s_Future serves throughout as the outfit that is still to come. Season and icon
 * tests move that date and watch what follows from it.
 */
using VantoKinlo.Creator;
using VantoKinlo.Creator.Outfits;
using VantoKinlo.Storage;
using static Tests.Creator.Dolls;

namespace Tests.Creator;

public sealed class OutfitTests : EditingTest
{
    private static readonly OutfitInfo s_Future = Dated("2030-01-01 00:00:00Z", "hat=Crown");

    /// <summary>
    /// Each name picks a different collection class below, and all of them must give the same
    /// outfits at the same indexes.
    /// </summary>
    public static TheoryData<string> Kinds => ["asset", "list", "compound", "imported"];

    [Theory]
    [MemberData(nameof(Kinds))]
    public void An_index_counts_only_the_outfits_that_the_filter_includes(string kind)
    {
        // The last outfit is released at the very moment the filter stands at, so the limit itself
        // counts as released.
        var (first, last) = (Plain("hat="), Dated("2025-06-01 00:00:00Z", "hat=Cap"));
        var asset = new OutfitCollectionInfo { m_Outfits = [first, s_Future, last] };
        var compound = new CompoundOutfitCollectionInfo();
        // The compound contains itself and a part that is no collection. Both must be passed over,
        // or listing would never end or would fail. A single outfit counts as a collection of one.
        compound.m_OutfitCollections = [first, compound, Part("no collection"), new OutfitCollectionInfo { m_Outfits = [s_Future, last] }];
        // The imported collection holds only the identifier "hats" and finds its outfits through
        // this registration.
        ImportedOutfitCollectionMap.AddOutfitCollection("hats", asset);
        IOutfitCollection hats = kind switch
        {
            "asset" => asset,
            "list" => new OutfitCollection { Outfits = [first, s_Future, last] },
            "compound" => compound,
            _ => new ImportedOutfitCollectionInfo { m_Identifier = "hats" },
        };

        Assert.Equal([first, last], hats.ListOutfits(Filter));
        Assert.Equal([first, s_Future, last], hats.ListOutfits(null));
        // Two outfits pass the filter, so 2 is already out of range although the unfiltered list
        // has three; such an index gives null and does not throw.
        Assert.Equal([null, null], new[] { hats.GetOutfit(-1, Filter), hats.GetOutfit(2, Filter) });
    }

    [Fact]
    public void Sets_pass_over_styles_that_have_nothing_to_offer_and_styles_name_their_swatches()
    {
        var (shirt, later, dress) = (Colored("top=Shirt"), Colored("top=Cape"), Colored("top=Dress", "cape="));
        // This style now has no outfit to offer in June 2025, and it must vanish both from the
        // outer set and from the nested one.
        later.ReleaseAfter = new(2030, 1, 1);
        var inner = new ColoredPartOutfitCollectionSetInfo { m_ColoredPartOutfitCollections = [later, shirt] };
        var set = new CompoundColoredPartOutfitCollectionSetInfo { m_ColoredPartOutfitCollectionSets = [later, inner, dress] };
        Assert.Equal([shirt, dress], set.ListCollections(Filter));

        // Shirt takes indexes 0 to 2, one for each colour, and Dress starts at 3, so index 4 is
        // Dress with swatch 1, blue.
        var fifth = new CompoundColoredPartOutfitCollectionInfo { m_OutfitCollections = [shirt, dress] }.GetColoredPartOutfit(4, Filter);
        Assert.Equal(1, fifth.SwatchIndex);
        // The emptied cape slot is still listed, with a part that has no identifier but carries
        // the colour.
        Assert.Equal(
            [("top", "Dress", "blue"), ("cape", null, "blue")],
            OutfitUtil.GetDefinitions(fifth.Outfit)
                .Select(slot => (slot.Identifier, slot.Part!.Identifier, slot.Part.Properties!["colors"])));
    }

    [Fact]
    public void A_placeholder_is_empty_unless_a_set_up_has_registered_its_target()
    {
        var placeholder = new ImportedColoredPartOutfitCollectionSetInfo { m_Identifier = "tops" };
        var setup = Creator.Object.Add<ImportedOutfitCollectionSetup>();
        setup.m_RemappedColoredPartOutfitCollectionSets =
            [new() { ImportedColoredPartOutfitCollectionSet = placeholder, ColoredPartOutfitCollectionSet = Colored("top=Shirt") }];

        // The placeholder is asked three times: before, during and after the registration. It has
        // to look up its target each time, since a remembered answer would fail one of these
        // checks.
        Assert.Empty(placeholder.ListCollections(null));
        setup.AddAll();
        Assert.Single(placeholder.ListCollections(null));
        setup.RemoveAll();
        Assert.Empty(placeholder.ListCollections(null));
    }

    /// <summary>
    /// The previous session began on 1 March and this one on 1 June. The start is included and the
    /// end is not, so an outfit is new in one session only, and a date that cannot be read is never
    /// new.
    /// </summary>
    [Theory]
    [InlineData("2025-03-01 00:00:00Z", true)]
    [InlineData("2025-02-28 23:59:59Z", false)]
    [InlineData("2025-06-01 00:00:00Z", false)]
    [InlineData("soon", false)]
    public void An_outfit_is_new_from_the_previous_session_until_before_this_one(string release, bool isNew) =>
        Assert.Equal(isNew, OutfitUtil.IsNew(Dated(release), new(2025, 3, 1), new(2025, 6, 1)));

    [Fact]
    public void A_testing_date_moves_releases_and_season_and_clearing_it_brings_the_own_date_back()
    {
        var seasons = Creator.Object.Author<SeasonManager>(manager => manager.m_ReleaseAfterFilter = Filter);

        // The testing date is static and goes before the date set on the filter; the season
        // manager follows because it asks the same filter.
        ReleaseAfterOutfitFilter.TestingCurrentDateTime = new(2030, 2, 28);
        Assert.Equal((true, Season.Winter), (Filter.IsOutfitIncluded(s_Future), seasons.CurrentSeason));

        // The default date means that no testing date is set, so the filter returns to its own
        // June 2025.
        ReleaseAfterOutfitFilter.TestingCurrentDateTime = default;
        Assert.Equal((false, Season.Summer), (Filter.IsOutfitIncluded(s_Future), seasons.CurrentSeason));
        Assert.True(Filter.IsOutfitIncluded(Dated("2025-01-01 00:00:00Z")));
    }

    [Fact]
    public void A_compound_filter_offers_only_what_each_of_its_filters_does()
    {
        var later = Creator.Object.Add<ReleaseAfterOutfitFilter>();
        later.CurrentDateTime = new(2031, 1, 1);
        var compound = Creator.Object.Add<CompoundOutfitFilter>();
        IOutfit?[] outfits = [Plain("hat="), s_Future, null];

        // The null and the creator have no say here. The future outfit passes because of the 2031
        // date alone, while a null outfit is refused.
        compound.m_Filters = [null, Creator, later];
        Assert.Equal([true, true, false], outfits.Select(compound.IsOutfitIncluded));
        // The filter at June 2025 refuses the future outfit although the other one would let it
        // through.
        compound.m_Filters = [later, Filter];
        Assert.Equal([true, false, false], outfits.Select(compound.IsOutfitIncluded));
    }

    /// <summary>
    /// There are only three meshes, so a season without one of its own gets the last, as December
    /// does with index 2.
    /// </summary>
    [Theory]
    [InlineData(3, 0)]
    [InlineData(8, 1)]
    [InlineData(12, 2)]
    public void An_icon_takes_the_mesh_of_the_season_or_else_its_last(int month, int shown)
    {
        Creator.Object.Author<SeasonManager>(manager => manager.m_ReleaseAfterFilter = Filter);
        Filter.CurrentDateTime = new(2025, month, 1);
        var holder = new SceneObject("Icon").Add<MeshHolder>();

        // The date and the manager are ready before the icon is made, because the mesh is expected
        // on the holder at once, without a further frame.
        var icon = holder.Object.Author<SeasonalIcon>(it => it.m_SeasonalMeshes = [new(), new(), new()]);

        Assert.Same(icon.SeasonalMeshes[shown], holder.Mesh);
    }

    [Fact]
    public void A_random_character_takes_certain_collections_in_order_and_impossible_ones_never()
    {
        var generator = Creator.Object.Add<RandomCharacter>();
        // Collections with probability 1 apply in their listed order: the first gives Cap and
        // Shirt, then the second replaces Cap with Crown. The one with probability 0 would bring
        // Dress and must never show. No date filter is set on the generator, so the future outfit
        // can be drawn.
        generator.m_RigConfigs =
        [
            new()
            {
                m_Rig = Part("Tall"),
                m_CharacterPalettes = [new() { m_CharacterProperty = new() { m_Identifier = "skin" }, m_Palette = Palette }],
                m_OutfitCollections =
                [
                    new() { m_Probability = 1f, m_OutfitCollection = Plain("hat=Cap", "top=Shirt") },
                    new() { m_Probability = 1f, m_OutfitCollection = s_Future },
                    new() { m_Probability = 0f, m_OutfitCollection = Plain("top=Dress") },
                ],
            },
        ];
        var roster = new RandomKinloCharacterStorageProvider(30, generator);

        Assert.All(roster.Definitions!, one =>
            Assert.Equal(["Crown", "Shirt"], one.Parts![0].Slots!.Select(slot => slot.Part!.Identifier)));
        // All three colours have to turn up among the 30 characters. With an even, independent
        // choice, one would be missing only about once in 60,000 runs.
        Assert.Equal(["blue", "cream", "red"], roster.Definitions!.Select(one => one.Properties!["skin"]).Distinct().Order());
        KinloStoredCharacter loaded = default;
        // An index past the end wraps around: 32 of 30 leads to definition 2, yet the result keeps
        // the index that was asked for.
        roster.Load(32, result => loaded = result.Character);
        Assert.Equal(new(32, roster.Definitions![2]), loaded);
    }

    /// <summary>
    /// Each row is compared with Small in Cap and Shirt. An emptied cape equals a missing one, so
    /// it adds nothing. Dress and Cape change two slots of one group and count 50 once. Tall
    /// without the hat gives 100 + 35, and the chair, where hat and shirt are gone too, gives 100 +
    /// 35 + 50.
    /// </summary>
    [Theory]
    [InlineData("Small", "hat=Cap top=Shirt", 0)]
    [InlineData("Small", "hat=Cap top=Shirt cape=", 0)]
    [InlineData("Small", "hat=Cap top=Dress cape=Cape", 50)]
    [InlineData("Tall", "top=Shirt", 135)]
    [InlineData("Chair", "seat=", 185)]
    public void A_change_scores_the_body_and_each_group_of_slots_once(string rig, string worn, int score)
    {
        SlotGroupScore[] groups =
            [new() { m_Slots = [Slot("hat")], m_Score = 35 }, new() { m_Slots = [Slot("top"), Slot("cape")], m_Score = 50 }];
        var last = Creator.GetCharacterPart(Wearing("Small", "hat=Cap", "top=Shirt"));

        // The 100 is the score for a different body and is added to the scores of the groups.
        Assert.Equal(score, ChangeScore.Between(last, Creator.GetCharacterPart(Wearing(rig, worn.Split(' '))), 100, groups));
    }
}
