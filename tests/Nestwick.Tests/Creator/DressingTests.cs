using Nestwick.Studio;
using Tests.Friends;
using VantoCore.Analytics;
using VantoKinlo;
using VantoKinlo.Creator;
using VantoKinlo.Creator.Analytics;
using VantoKinlo.Creator.Outfits;
using VantoKinlo.Creator.Views;
using VantoKinlo.Creator.Views.Controls;
using VantoKinlo.Rigs;
using Xunit.Abstractions;

namespace Tests.Creator;

public sealed class DressingTests(ITestOutputHelper output) : VisitTest
{
    private const int QuarterSecond = 15, HalfSecond = 30;

    private static KinloCharacter OnScreen => World.FindFirst<CharacterPreview>()!.PreviewCharacter!;

    [Theory]
    [InlineData(2)]
    [InlineData(3)]
    public void Looking_into_every_step_changes_nothing_and_shows_the_tiles_in_time(int who)
    {
        Friend.Store(Friend.Five[who]);
        StartInCreator();
        var before = Edited.ToJson(false);
        foreach (var step in Child.Steps)
        {
            Child.Open(step, waits: false);
            Host.StepUntil(() => Child.Screen.Get<WaypointMover>()!.IsAtTargetPosition);
            var frames = Host.StepUntil(() => Child.Cells().Where(IsInSight).All(cell => !cell.Element!.Name.StartsWith("Placeholder")));

            output.WriteLine($"{step}: {frames} frames");
            Assert.InRange(frames, 0, HalfSecond);
            Child.Settle();
            Child.ToHub();
        }
        Assert.Equal(before, Edited.ToJson(false));

        static bool IsInSight(Selectable cell) => Child.PixelOf(cell.Transform).X is > 480f and < 1290f;
    }

    [Fact]
    public void A_choice_in_any_step_shows_on_the_friend_within_a_quarter_second()
    {
        Friend.Store(Friend.Dressed("Small peach copper Tiny", "Head Round, Hair Crop, Clothing Cape 1"));
        StartInCreator();
        foreach (var step in Child.Steps)
        {
            Child.Open(step);
            var (before, looks) = (OnScreen, Looks(Edited));
            Child.Pick(1, waits: false);
            var frames = Host.StepUntil(() => OnScreen != before);

            output.WriteLine($"{step}: {frames} frames");
            Assert.InRange(frames, 0, QuarterSecond);
            Assert.NotEqual(looks, Looks(Edited));
            AssertWears(Edited, OnScreen);
            Child.ToHub();
        }
    }

    [Fact]
    public void Another_body_and_the_first_again_leave_the_friend_as_it_was()
    {
        var friend = Friend.Dressed("Small lilac silver Deep",
            "Head Wide, Hair Waves, Clothing Cape 7, Covering Turban 5, Accessory Wings, Costume Bee 2, Wheelchair Roamer 1");
        Friend.Store(friend);
        StartInCreator();
        Child.Open("Body");

        Child.Pick(1);
        Assert.DoesNotContain(Looks(Edited), look => look.Contains("Small"));
        AssertWears(Edited, OnScreen);
        Child.Pick(0);
        Assert.Equal(Looks(friend), Looks(Edited));
    }

    [Fact]
    public void Clothes_take_a_costume_off_and_leave_its_hood_on()
    {
        Friend.Store(Friend.Five[2]);
        StartInCreator();

        Child.Choose("Clothing", 3);

        var shown = OnScreen.Object.GetAllInChildren<KinloPart>().Select(part => part.Identifier!.Split('.')[0]).ToHashSet();
        Assert.Superset(new HashSet<string> { "ClothingDressSmall", "CostumeBeeHead" }, shown);
        Assert.DoesNotContain("CostumeBeeSmall", shown);
    }

    [Theory]
    [InlineData("Hat")]
    [InlineData("HeadCovering")]
    public void A_tile_without_anything_on_the_head_takes_the_hood_of_a_costume_off(string step)
    {
        Friend.Store(Friend.Five[2]);
        StartInCreator();

        Child.Choose(step, 0);

        Assert.DoesNotContain(PartsOf(Edited), part => part.Identifier!.StartsWith("CostumeBeeHead"));
        AssertWears(Edited, OnScreen);
    }

    [Theory]
    [InlineData("Clothing")]
    [InlineData("Wheelchair")]
    public void A_tile_that_is_tapped_at_any_moment_while_a_finger_turns_the_wheel_is_what_the_friend_wears(string step)
    {
        Friend.Store(Friend.Five[0]);
        StartInCreator();
        Child.Open(step);
        var (list, choices) = (Child.Screen.GetInChildren<ScrollView>()!, Friend.Wardrobe[Enum.Parse<Wear>(step)]);
        for (var moment = 0; moment <= 30; moment++)
        {
            var finger = Host.Press(new Vector2(1050f, 600f)).Hold(1).DragTo(new(1050f - 8f * moment, 600f), moment);
            Child.Pick(1 + moment % 3, waits: false);
            finger.DragTo(new(780f, 600f), 34 - moment).Release();
            Child.Settle();

            var highlighted = choices[list.SelectedIndex].On(Friend.Wardrobe.Small).First(filling => filling.Part is not null);
            Assert.Contains(highlighted.Part!.Identifier, PartsOf(Edited).Select(part => part.Identifier));
        }
    }

    [Fact]
    public void Whoever_changes_its_mind_at_once_gets_the_colour_and_the_voice_that_it_came_back_to()
    {
        Friend.Store(Friend.Five[0]);
        StartInCreator();
        Child.Open("Hair");
        Host.Press(new Vector2(880f, 600f)).Hold(1).DragTo(new(1000f, 600f), 1).DragTo(new(880f, 600f), 1).Release();
        AssertShowsWhatIsEdited();

        Child.ToHub();
        Child.Open("Voice");
        foreach (var voice in (int[])[4, 0])
        {
            Host.Press(Child.PixelOf(Child.Cells()[voice].Transform)).Release();
            Host.Step();
        }
        AssertShowsWhatIsEdited();

        void AssertShowsWhatIsEdited()
        {
            Child.Settle();
            Assert.Equal(Edited.Properties, KinloCharacterSerializer.Serialize(OnScreen).Properties);
        }
    }

    [Fact]
    public void A_chest_that_is_called_back_on_its_way_out_can_still_be_put_away()
    {
        StartInCreator();
        Child.Open("Accessories");
        Host.Tap(Child.ToHubButton);
        foreach (var step in (string[])["Costume", "Accessories"]) Host.Tap(Child.PixelOf(Child.IconOf(step).Transform));
        Host.Step(120);

        Child.ToHub();

        Assert.Equal([Child.Screen], World.FindAll<SlidingStepView>().Select(view => view.Object));
    }

    [Fact]
    public void A_costume_stays_on_in_the_tabs_of_others_and_its_own_tab_keeps_its_colour()
    {
        Friend.Store(Friend.Five[2]);
        StartInCreator();
        Child.Open("Costume");
        Child.Tab((int)Season.Spring);
        Child.TurnTo(2);
        var bee = Looks(Edited);

        Child.Tab((int)Season.Fall);
        Child.TurnTo(3);
        Assert.Equal(bee, Looks(Edited));
        foreach (var other in (int[])[1, 0])
        {
            Child.Tab((int)Season.Fall);
            Child.Pick(other);
            Child.Tab((int)Season.Spring);
            Child.Pick(1);
            Assert.Equal(bee, Looks(Edited));
        }
    }

    [Theory]
    [InlineData("Clothing")]
    [InlineData("Hair")]
    [InlineData("Body")]
    public void Tiles_take_the_colour_to_which_the_wheel_is_turned(string step)
    {
        Friend.Store(Friend.Five[0]);
        StartInCreator();
        Child.Open(step);
        var before = ColorsOf(Edited);

        Child.TurnTo(5);

        var picked = Assert.Single(ColorsOf(Edited).Except(before));
        var tiles = Child.Cells().Select(cell => cell.Element!.Get<KinloCharacter>()).OfType<KinloCharacter>().ToList();
        Assert.NotEmpty(tiles);
        Assert.All(tiles, tile => Assert.Contains(picked, ColorsOf(KinloCharacterSerializer.Serialize(tile))));
    }

    [Fact]
    public void Every_step_opens_on_what_is_worn_and_on_its_colour_and_costumes_on_the_tab_of_the_season()
    {
        ReleaseAfterOutfitFilter.TestingCurrentDateTime = new(2026, 10, 1);
        Friend.Store(Friend.Dressed("Tall umber rose Deep",
            "Clothing Coat 3, Hair Locs, Head Square, Skin Freckles, Eyewear Flower 1, Footwear Wellies, "
            + "Accessory Wings, HandAccessory Snail, Costume MushroomHood 2, Wheelchair Rover 4"));
        StartInCreator();
        var opened = new List<string>();
        foreach (var step in Child.Steps)
        {
            Child.Open(step);
            var (lists, wheel) = (Child.Screen.GetAllInChildren<ScrollView>(), Child.Screen.GetInChildren<WheelView>());
            opened.Add($"{step} {string.Join('+', lists.Select(list => list.SelectedIndex))}{(wheel is null ? "" : $" in {wheel.SelectedIndex}")}");
            Child.ToHub();
        }

        Assert.Equal(
            "Clothing 8 in 3, Hair 2 in 6, HeadShape 3, Body 1 in 5, SkinFeature 1 in 5, Eyewear 2 in 1, HeadCovering -1 in 0, Voice 5, "
            + "Wheelchair 3 in 4, Accessories 1+4, Costume 2 in 2, Footwear 2, Hat -1",
            string.Join(", ", opened));
    }

    [Fact]
    public void The_ears_of_a_cat_still_count_as_worn_once_the_covering_below_them_was_changed()
    {
        Friend.Store(Friend.Five[0]);
        StartInCreator();

        Child.Choose("HeadCovering", 4);
        Child.Open("Hat");

        var selected = Child.Screen.GetInChildren<ScrollView>()!.SelectedIndex;
        Assert.Equal("Cat", Friend.Wardrobe[Wear.Hat].ElementAtOrDefault(selected)?.Name);
    }

    [Fact]
    public void The_exit_event_names_what_was_last_chosen_in_steps_of_every_kind()
    {
        Friend.Store(Friend.Five[0]);
        StartInCreator();
        Child.Choose("Voice", 5);
        Child.Choose("Wheelchair", 1);
        Child.Choose("Wheelchair", 0);
        Child.Open("Accessories");
        Child.Pick(1);
        Child.Pick(4, list: 1);
        Child.ToHub();

        var told = AnalyticsService.GetDecoratedEventInfo(KinloAnalytics.CreatorExitEventName, []);

        string[] steps = ["Voice", "Wheelchair", "Accessories Left", "Accessories Right", "Hat"];
        Assert.Equal(
            ["Deep", "none", "AccessoryWings", "HandAccessorySnail", null],
            steps.Select(step => told[$"Kinlo Step {step} Choice"]));
    }

    [Fact]
    public void Nothing_allocates_while_the_child_only_looks()
    {
        StartInCreator();
        foreach (var step in (string[])["Clothing", "Voice"])
        {
            Child.Open(step);
            Host.Step(600);

            // The friend's own reactions start routines and sounds now and then; the frames between them count.
            var quiet = Enumerable.Range(0, 300).Count(_ => AllocatedBy(() => Host.Step()) == 0);
            Assert.InRange(quiet, 290, 300);
            Child.ToHub();
        }
    }

    private static HashSet<string?> ColorsOf(KinloCharacterDefinition record) =>
        [.. record.Properties!.Values, .. PartsOf(record).Select(part => part.Properties?.GetValueOrDefault("colors"))];
}
