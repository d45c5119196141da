using Nestwick.Desktop;
using VantoApp.Project;
using VantoStore;
using Xunit.Abstractions;

namespace Tests.Game;

public sealed class MashingTests(ITestOutputHelper output) : RoadTest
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
        var (dice, fingers, entries, busyFor) = (new Random(seed), new List<ScriptedPointer>(), 0, 0);
        StartUp.Begin();
        Navigator.DidNavigateToContent += _ => entries++;

        for (var frame = 0; frame < Frames; frame++)
        {
            Mash(dice, fingers);
            Host.Step();
            busyFor = Navigator.IsBusy ? busyFor + 1 : 0;
            if (busyFor > LongestWait) Assert.Fail($"Stuck in {Scene} on the way {Navigator.State} at frame {frame}.");
        }

        output.WriteLine($"The school was entered {entries} times.");
        Assert.True(entries >= 5, "The mashing has not been down the road often enough to prove anything.");
        fingers.ForEach(finger => finger.Cancel());
        Host.Restore();
        Host.Step(LongestWait);

        // A tap on the house that was under way has ended by now, so this is the school, the title or its gate.
        if (World.FindFirst<AgeVerificationParentalLockView>() is not null) Host.Press(KeyboardKey.Escape);
        if (IsPlaying) GoHome();
        Host.StepUntil(() => IsAtTitle && World.FindFirst<AgeVerificationParentalLockView>() is null);
        Enter();
        Assert.True(SoundListener.Volume > 0f);
        GoHome();
    }

    private void Mash(Random dice, List<ScriptedPointer> fingers)
    {
        if (fingers.Count < 5 && dice.Next(7) == 0) fingers.Add(Host.Press(Target(dice)));
        for (var i = fingers.Count - 1; i >= 0; i--)
        {
            var roll = dice.Next(100);
            if (roll < 3) fingers[i].MoveTo(Target(dice));
            if (roll < 80) continue;
            if (roll < 82) fingers[i].Cancel();
            else fingers[i].Release();
            fingers.RemoveAt(i);
        }

        if (dice.Next(40) == 0) Host.Press(dice.Next(4) == 0 ? KeyboardKey.Escape : dice.GetItems(Enum.GetValues<KeyboardKey>(), 1)[0]);
        if (dice.Next(900) == 0) Host.Minimise();
        if (GameLoop.IsPaused && dice.Next(5) == 0) Host.Restore();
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
