using Nestwick.Desktop;
using VantoKinlo;
using VantoKinlo.Creator;
using VantoKinlo.Creator.Views;
using VantoKinlo.Creator.Views.Controls;
using VantoKinlo.Rigs;
using VantoNavigation;
using Xunit.Abstractions;

namespace Tests.Creator;

/// <summary>For a longer run or another seed: <c>SOAK_FRAMES=50000 SOAK_SEED=8 dotnet test --filter CreatorFingers</c>.</summary>
public sealed class CreatorFingersTests(ITestOutputHelper output) : VisitTest
{
    [Fact]
    public void Random_fingers_leave_one_friend_on_screen_no_stray_one_and_a_way_out()
    {
        var (dice, fingers, seen) = (new Random(Soak.Seed ?? 7), new List<ScriptedPointer>(), new HashSet<string>());
        var (edits, visits) = (0, 0);
        KinloProjectConfig.OnCharacterEdited += _ => edits++;
        StartInSchool();
        SceneNavigator.Instance!.OnDidNavigateToScene += scene => visits += scene is CharacterCreatorSceneController ? 1 : 0;

        for (var frame = 0; frame < (Soak.Frames ?? 5_000); frame++)
        {
            Mash(dice, fingers);
            Host.Step();
            if (!IsInCreator) continue;
            seen.Add(Child.Screen.Name);
            if (frame % 10 == 0) AssertNobodyStrays();
        }

        output.WriteLine($"{edits} edits in {visits} visits and {seen.Count} views.");
        Assert.True(edits > 50 && visits > 1 && seen.Count > 7, "The fingers have not got far enough to prove anything.");
        fingers.ForEach(finger => finger.Cancel());
        Host.Step(300);
        if (!IsInCreator) EnterCreator();
        if (Child.Views.CurrentView is not HubStepView) Child.ToHub();
        AssertWears(Edited, World.FindFirst<CharacterPreview>()!.PreviewCharacter!);
        Assert.Empty(Child.Creator.CharacterFactory.ActiveAssemblyObjects);
        var (slot, looks) = (KinloProjectConfig.CreatorConfig.SelectedCharacterIndex, Looks(Edited));
        LeaveCreator();
        Assert.Equal(looks, Looks(Stored(slot)));
    }

    private static void AssertNobodyStrays()
    {
        var shown = World.FindAll<KinloCharacter>().Where(character => character.GetInParents<Selectable>() is null);
        Assert.Equal([World.FindFirst<CharacterPreview>()!.PreviewCharacter!], shown);
        var building = Child.Creator.CharacterFactory.ActiveAssemblyObjects.Values;
        Assert.DoesNotContain(
            World.FindAll<KinloCharacter>(includeInactive: true),
            character => character.Transform.Parent is null && !building.Contains(character.Object));
    }

    /// <summary>Mostly where something can be hit, but never on the house.</summary>
    private static Vector2 Target(Random dice) => dice.Next(60) switch
    {
        < 4 when Scene == CreatorHost.CreatorScene => Child.ToHubButton,
        4 when IsInCreator => Child.LeaveButton,
        < 9 when Scene != CreatorHost.CreatorScene => Child.RosterButton,
        _ => new(dice.Next(150, 1280), dice.Next(720)),
    };

    private void Mash(Random dice, List<ScriptedPointer> fingers)
    {
        if (fingers.Count < 5 && dice.Next(3) == 0) fingers.Add(Host.Press(Target(dice)));
        for (var i = fingers.Count - 1; i >= 0; i--)
        {
            var roll = dice.Next(100);
            if (roll < 12) fingers[i].MoveTo(fingers[i].Position + new Vector2(dice.Next(-200, 200), dice.Next(-40, 40)));
            if (roll < 80) continue;
            if (roll < 82) fingers[i].Cancel();
            else fingers[i].Release();
            fingers.RemoveAt(i);
        }
    }
}
