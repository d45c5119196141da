using System.IO;
using Nestwick.Desktop;
using Nestwick.Studio;
using Tests.Creator;
using Tests.Friends;
using VantoAudio;
using VantoKinlo.Creator;
using VantoNavigation;
using VantoPlayset.Panning;
using VantoPlayset.Pieces;
using VantoStore;
using Xunit.Abstractions;

namespace Tests.Game;

/// <summary>For a longer run or another seed: <c>SOAK_FRAMES=300000 SOAK_SEED=3 dotnet test --filter whole_program</c>.</summary>
public sealed class MashingTests(ITestOutputHelper output) : VisitTest
{
    private const int Frames = 20_000;

    /// <summary>No way through the game keeps the navigator busy for five seconds.</summary>
    private const int LongestWait = 300;

    [Theory]
    [InlineData(1)]
    [InlineData(22)]
    [InlineData(333)]
    [InlineData(4444)]
    [InlineData(55555)]
    public void After_any_mashing_of_fingers_and_keys_the_school_can_still_be_reached(int seed)
    {
        output.WriteLine($"Seed {seed}");
        var entries = 0;
        StartUp.Begin();
        Navigator.DidNavigateToContent += _ => entries++;

        Mash(new(seed), Frames, Target, framesBetweenKeys: 40);

        output.WriteLine($"The school was entered {entries} times.");
        Assert.True(entries >= 5, "The mashing has not been down the road often enough to prove anything.");
        FindTheTitle();
        Enter();
        Assert.True(SoundListener.Volume > 0f);
        GoHome();
    }

    [Fact]
    public void Mashing_the_whole_program_loses_nobody_and_leaves_no_more_behind_than_at_half_time()
    {
        var (dice, frames) = (new Random(Soak.Seed ?? 3), Soak.Frames ?? 16_000);
        List<string?> scenes = [];
        Friend.Store(Friend.Five);
        StartInSchool();
        SceneNavigator.Instance!.OnSceneWillTransitionOut += (_, _) => AssertEverybodyIsThere();
        SceneNavigator.Instance!.OnDidNavigateToScene += scene =>
        {
            scenes.Add(scene.Scene.ScenePath);
            AssertEverybodyIsThere();
        };

        var (halfTime, end) = (Half(), Half());

        var visits = scenes.CountBy(scene => scene ?? "").ToDictionary();
        output.WriteLine($"{string.Join(' ', visits)}. Objects and bytes at half time and at the end: {halfTime}, {end}");
        Assert.True(visits[CreatorHost.CreatorScene] > 2 && visits["Shell/Title"] > 2, "The mashing has not got far enough.");
        Assert.InRange(end.Objects, 0, halfTime.Objects + 20);
        Assert.InRange(end.Bytes, 0, halfTime.Bytes * 1.1);

        (int Objects, long Bytes) Half()
        {
            Mash(dice, frames / 2, TargetOnAVisit, framesBetweenKeys: 400);
            FindTheTitle();
            TakeInfos();
            TakeWarnings();

            // As many players are parked as have sounded at once: that comes and goes.
            var parked = AudioManager.Instance!.AudioPlayerPool.ChildCount;
            return (CountObjects(World.Top.Transform) - parked, GC.GetTotalMemory(forceFullCollection: true));
        }
    }

    private static void AssertEverybodyIsThere()
    {
        if (World.FindFirst<PieceManager>() is not { } stock) return;
        Assert.All(PieceKinds.All.Where(kind => kind.IsCast), kind =>
            Assert.Equal(1, stock.GetInventorySupply(kind.Key) + stock.ActivePieces.Count(piece => piece.SKU == kind.Key)));
        var school = World.FindFirst<Confiner>()!.CalculateBoundary(parallaxDepth: 0f);
        Assert.All(Enumerable.Range(0, CharacterCreatorUtil.SlotCount), slot =>
            Assert.InRange(Friend.Lowest(slot)!.Transform.XY.X, school.X, school.Y));
        Assert.Equal(CharacterCreatorUtil.SlotCount, Directory.GetFiles(Path.GetDirectoryName(FileOf(0))!).Length);
    }

    /// <summary>Mostly at play, and now and then on a way in or out.</summary>
    private static Vector2 TargetOnAVisit(Random dice) => dice.Next(100) switch
    {
        < 8 => Doorway,
        < 12 => House,
        < 14 => Child.RosterButton,
        _ => new(dice.Next(1280), dice.Next(720)),
    };

    /// <summary>Whatever was under way has ended by now, so this is the school, the creator, the title or its gate.</summary>
    private void FindTheTitle()
    {
        Host.Restore();
        Host.Step(LongestWait);
        if (IsInCreator || World.FindFirst<AgeVerificationParentalLockView>() is not null) Host.Press(KeyboardKey.Escape);
        else if (IsPlaying) GoHome();
        Host.StepUntil(() => IsAtTitle && World.FindFirst<AgeVerificationParentalLockView>() is null);
    }

    private void Mash(Random dice, int frames, Func<Random, Vector2> target, int framesBetweenKeys)
    {
        List<ScriptedPointer> fingers = [];
        for (int frame = 0, busyFor = 0; frame < frames; frame++)
        {
            MoveFingers(dice, fingers, target);
            if (dice.Next(framesBetweenKeys) == 0)
                Host.Press(dice.Next(4) == 0 ? KeyboardKey.Escape : dice.GetItems(Enum.GetValues<KeyboardKey>(), 1)[0]);
            if (dice.Next(900) == 0) Host.Minimise();
            if (GameLoop.IsPaused && dice.Next(5) == 0) Host.Restore();

            Host.Step();
            busyFor = Navigator.IsBusy ? busyFor + 1 : 0;
            if (busyFor > LongestWait) Assert.Fail($"Stuck in {Scene} on the way {Navigator.State} at frame {frame}.");
        }

        fingers.ForEach(finger => finger.Cancel());
    }

    private void MoveFingers(Random dice, List<ScriptedPointer> fingers, Func<Random, Vector2> target)
    {
        if (fingers.Count < 5 && dice.Next(7) == 0) fingers.Add(Host.Press(target(dice)));
        for (var i = fingers.Count - 1; i >= 0; i--)
        {
            var roll = dice.Next(100);
            if (roll < 3) fingers[i].MoveTo(target(dice));
            if (roll < 80) continue;
            if (roll < 82) fingers[i].Cancel();
            else fingers[i].Release();
            fingers.RemoveAt(i);
        }
    }

    /// <summary>Mostly where the buttons are, since blind taps would hardly ever set a transition off.</summary>
    private static Vector2 Target(Random dice) => dice.Next(12) switch
    {
        < 3 => Doorway,
        < 8 => House,
        8 => new(dice.Next(2) == 0 ? 70f : 1210f, 60f),
        _ => new(dice.Next(1280), dice.Next(720)),
    };
}
