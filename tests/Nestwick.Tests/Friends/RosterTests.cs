using System.IO;
using Nestwick.Desktop;
using Nestwick.Studio;
using VantoCore.Depth;
using VantoCore.Scenes;
using VantoKinlo;
using VantoKinlo.Content;
using VantoKinlo.Playset;
using VantoKinlo.Rigs;
using VantoKinlo.Storage;
using VantoKinlo.UI;
using VantoNavigation;
using VantoPlayset.Pieces;
using VantoPlayset.Scene;
using VantoPlayset.Scene.Restoring;
using VantoPlayset.Sockets;
using VantoPlayset.Stagings;

namespace Tests.Friends;

public sealed class RosterTests : GameTest
{
    private const string School = $"{ShellChapter.ContentName}/Main";

    private static readonly Vector2 s_Button = new(1214f, 654f);

    private static PlaysetSceneController? Playset => World.FindFirst<PlaysetSceneController>();

    public static TheoryData<string, bool, string> Damage => new()
    {
        { "", false, "Failed to load character JSON" },
        { Text[..900], false, "Failed to load character JSON" },
        { Text + new string(' ', 300_000), false, "Failed to load character JSON" },
        { """{"version":1,"parts":[""" + string.Concat(Enumerable.Repeat("""{"slots":[{"part":""", 9000)), false, "Failed to load" },
        { Text.Replace("BodySmall", "BodyHuge"), false, "No part prefab found for partId:BodyHuge" },
        { Seated.Replace("Racer", "Races"), true, "No part prefab found for partId:WheelchairRaces" },
        { Text.Replace("\"version\":1", "\"version\":9"), true, "Invalid version in KinloCharacterDefinition: 9" },
        { Text.Replace("HatCat", "../HatDog"), true, "No part prefab found for partId:../HatDog" },
        { Text.Replace("skin.peach", "HatCat"), true, "Could not load swatch.  SwatchId:HatCat" },
        { Text.Replace("\"Tiny\"", "\"Huge\""), true, "Could not load voice.  Voice ID:Huge" },
        { Text.Replace("HatCat", "BodySmall"), true, "Part BodySmall is in one of its own slots" },
        { Text.Insert(Text.IndexOf('[') + 1, string.Concat(Enumerable.Repeat("""{"partId":"BodyTall"},""", 5000))), true, "more than" },
    };

    private static string Text => Friend.Five[0].ToJson(isPrettyFormat: false);

    private static string Seated => Friend.Five[3].ToJson(isPrettyFormat: false);

    [Theory]
    [MemberData(nameof(Damage), DisableDiscoveryEnumeration = true)]
    public void A_damaged_file_is_logged_and_left_alone_and_the_school_opens_with_the_others(string text, bool appears, string error)
    {
        Friend.Store(Friend.Five);
        var file = new LocalKinloStorageProvider().PathOf(2);
        File.WriteAllText(file, text);

        Open();
        Host.Step(30);

        var errors = TakeErrors();
        Assert.Contains(error, errors[0]);
        Assert.InRange(errors.Count, 1, 2);
        Assert.Equal([true, true, appears, true, true],
            Enumerable.Range(0, 5).Select(slot => Friend.Lowest(slot)?.Socketable?.Socket is not null));
        Assert.Equal(text, File.ReadAllText(file));
    }

    [Fact]
    public void Five_friends_keep_the_school_waiting_for_less_than_half_a_second_and_none_not_at_all()
    {
        Assert.InRange(Open(), 0, 1);
        Assert.Empty(TakeWarnings());

        Friend.Store(Friend.Five);
        Assert.InRange(Open(), 2, 30);
    }

    [Theory]
    [InlineData(1)]
    [InlineData(5)]
    [InlineData(11)]
    public void A_school_that_ends_while_it_waits_leaves_nothing_of_its_friends_behind(int frames)
    {
        Friend.Store(Friend.Five);
        var school = Start();
        Host.Step(frames);
        Assert.False(Playset!.IsReady);

        World.Unload(school);
        Host.Step(20);

        Assert.Empty(World.FindAll<KinloCharacter>(includeInactive: true));
        Assert.Empty(World.FindAll<KinloPart>(includeInactive: true));
        Assert.Empty(RestorableRootSocket.GlobalExcludeFromSaveCheck);
        Assert.Null(PieceAttacherUtil.OverrideGetPiece);
        Assert.Null(KinloAssetCatalog.LoadSync<SceneObject>("BodySmall")!.Get<Piece>());
    }

    [Fact]
    public void The_button_can_be_pressed_again_until_the_host_leaves_and_a_refusal_leaves_no_state_behind()
    {
        var presses = 0;
        KinloProjectConfig.NavigateToKinloScene = () => ++presses == 2;
        Open();
        Host.Step(60);

        var states = Enumerable.Range(0, 3).Select(_ =>
        {
            Host.Tap(s_Button);
            Host.Step(30);
            return PlaysetSceneRestorer.SceneData is not null;
        });

        Assert.Equal([false, true, true], states.ToList());
        Assert.Equal(2, presses);
    }

    [Fact]
    public void After_a_visit_old_friends_are_where_they_were_and_new_ones_drop_in_one_by_one()
    {
        KinloProjectConfig.NavigateToKinloScene = () => true;
        Friend.Store(null, null, null, Friend.Five[3]);
        Open();
        Friend.Lowest(3)!.Moveable!.LocalPosition += new Vector2(-9f, 0f);
        Host.Step(60);
        var place = Friend.Lowest(3)!.Transform.LocalXY.X;
        Host.Tap(s_Button);
        Host.Step();
        Friend.Store(Friend.Five[..3]);

        Open();
        var (button, arrivals) = (World.FindFirst<BouncyScalingButton>()!, new List<(int Frame, Vector2 Place)>());
        World.FindFirst<PlaysetKinloPresenter>()!.DidPresent += (_, member) => arrivals.Add((FrameClock.Frame, member.Moveable!.Position));
        Assert.False(Friend.InSchool(0).Object.ActiveInHierarchy);
        Host.StepUntil(() => arrivals.Count == 3);
        Host.Step(2);
        Assert.True(World.FindFirst<ParticlesOnPresentKinloMember>()!.Object.GetAllInChildren<ParticleEmitter>() is [_, _, { Count: > 0 }]);
        Assert.True(button.Transform.LocalScale.X < 0.01f);
        Host.Step(120);

        Assert.Equal([(-3.2, 5), (0, 5), (3.2, 5)], arrivals.Select(each => (Math.Round(each.Place.X, 1), Math.Round(each.Place.Y))));
        Assert.Equal(72, arrivals[2].Frame - arrivals[0].Frame);
        Assert.All(Enumerable.Range(0, 4), slot => Assert.Equal("Floor", Friend.Lowest(slot)!.Socketable!.Socket!.Object.Name));
        Assert.Equal("WheelchairSport KinloMember03 HatWizard", Friend.StackOn(Friend.Lowest(3)!));
        Assert.Equal(place, Friend.Lowest(3)!.Transform.LocalXY.X, 0.01f);
        Assert.Equal(1f, button.Transform.LocalScale.X, 0.01f);
        Assert.Empty(TakeWarnings());
    }

    [Fact]
    public void After_each_visit_friends_are_still_in_their_wheelchairs_wherever_these_were_put()
    {
        string[] places = ["Sandpit Top", "StageCurtain Top", "RopeSwing Seat", "BedLagoon Seat"];
        KinloProjectConfig.NavigateToKinloScene = () => true;
        Friend.Store([.. places.Select(_ => Friend.Dressed("Small fern rose Bird", "Head Pear, Wheelchair Racer"))]);
        Open();
        foreach (var (slot, place) in places.Index())
        {
            PieceUtil.Stash(PlaceIn(place).GetFirstContent() as IPiece);
            PieceAttacherUtil.AttachPiece(PlaceIn(place), Friend.Lowest(slot)!);
        }

        for (var visit = 0; visit < 2; visit++)
        {
            Host.Step(120);
            Host.Tap(s_Button);
            Open();

            Assert.Equal(places.Select((_, slot) => $"WheelchairSport KinloMember0{slot}"),
                places.Select(place => Friend.StackOn(PlaceIn(place).GetFirstContent() as IPiece)));
        }

        static Socket PlaceIn(string path) =>
            path.Split(' ').Aggregate(World.Top, (top, name) => top.GetAllInChildren<Layer>().First(layer => layer.Object.Name == name).Object)
                .Get<Socket>()!;
    }

    [Fact]
    public void After_a_visit_a_friend_wears_its_own_hat_alone_and_what_was_in_its_place_is_on_the_floor()
    {
        KinloProjectConfig.NavigateToKinloScene = () => true;
        Friend.Store(Friend.Five);
        Open();
        var (floor, pirate, clown) = (Friend.Lowest(0)!.Socketable!.Socket!, Take("HatPirate"), Take("HatClown"));
        foreach (var slot in (int[])[0, 3]) floor.Attach(PieceUtil.GetChild(Friend.InSchool(slot)));
        PieceAttacherUtil.AttachPiece(Friend.InSchool(0).Socket!, pirate);
        PieceAttacherUtil.AttachPiece(Friend.InSchool(1).Socket!, clown);
        PieceAttacherUtil.AttachPiece(Friend.InSchool(3).Socket!, World.FindAll<Piece>().Single(piece => piece.Object.Name == "Teb"));
        Host.Step(60);

        Host.Tap(s_Button);
        Open();
        Host.Step(120);

        Assert.Equal(["KinloMember00 HatCat", "KinloMember01 HatClown", "WheelchairSport KinloMember03 HatWizard"],
            new[] { 0, 1, 3 }.Select(slot => Friend.StackOn(Friend.Lowest(slot))));
        var onFloor = Friend.Lowest(0)!.Socketable!.Socket!.Contents.OfType<Piece>().Select(piece => piece.Object.Name).ToList();
        Assert.All(["HatPirate", "Teb"], name => Assert.Contains(name, onFloor));
        var teb = World.FindAll<Piece>().Single(piece => piece.Object.Name == "Teb");
        Assert.True(MathF.Abs(teb.Transform.XY.X - Friend.InSchool(3).Transform.XY.X) > 1f);

        static Piece Take(string kind) => (Piece)PieceManager.Instance!.GetPiece(PieceKinds.Get(kind).Key)!;
    }

    [Fact]
    public void A_host_can_have_the_view_go_to_the_friends_once()
    {
        KinloPlaysetSceneCoordinator.IsKinloStagingForced = true;

        Open();

        var coordinator = World.FindFirst<KinloPlaysetSceneCoordinator>()!;
        Assert.Equal([coordinator.KinloStaging!], coordinator.StagingController!.Stagings);
        Assert.False(KinloPlaysetSceneCoordinator.IsKinloStagingForced);
    }

    /// <summary>Opens the school, the second time by way of another scene, and tells for how many frames it waited.</summary>
    private int Open()
    {
        if (Playset is null)
        {
            Start();
        }
        else
        {
            GoTo(CreatorHost.CreatorScene);
            Host.StepUntil(() => Playset is null && SceneNavigator.Instance!.CanNavigateToScene(SceneAt(School)));
            GoTo(School);
            Host.StepUntil(() => Playset is not null);
        }
        var frames = Host.StepUntil(() => Playset!.IsReady);
        Host.Step();
        return frames;
    }

    private LoadedScene Start()
    {
        var start = StartUp.Begin(School);
        Host.StepUntil(() => start.Scene is not null);
        return start.Scene!;
    }

    private static SceneReference SceneAt(string path) => SceneMap.GetSceneReference($"Assets/{path}.scn");

    private static void GoTo(string path) =>
        SceneNavigator.Instance!.NavigateToScene(SceneAt(path), null, null, null, unloadCurrentScene: true, unloadUnusedAssets: true);
}
