using Nestwick.Studio.Synthesis;
using VantoKinlo.Creator;
using VantoKinlo.Creator.Views;
using VantoKinlo.Creator.Views.Controls;

namespace Tests.Creator;

/// <summary>Plays the creator with one finger, by what is on the screen.</summary>
internal sealed class Child(HeadlessHost host)
{
    public static readonly Vector2 ToHubButton = new(66f, 654f), RosterButton = new(1214f, 654f);

    /// <summary>The views of the thirteen steps, by their class without "StepView".</summary>
    public static readonly string[] Steps =
    [
        "Clothing", "Hair", "HeadShape", "Body", "SkinFeature", "Eyewear", "HeadCovering", "Voice", "Wheelchair", "Accessories", "Costume",
        "Footwear", "Hat",
    ];

    private const int FramesToSettle = 45;

    public static CharacterCreatorController Creator => World.FindFirst<CharacterCreatorController>()!;

    public static CharacterCreatorView Views => World.FindFirst<CharacterCreatorView>()!;

    /// <summary>Where the creator's door stands.</summary>
    public static Vector2 LeaveButton => PixelOf(World.FindFirst<CharacterCreatorSceneController>()!.NavigateBackButton!.Transform);

    /// <summary>The object of the current view.</summary>
    public static SceneObject Screen => ((Component)Views.CurrentView!).Object;

    public static Vector2 PixelOf(Transform place) => Camera.Main!.SceneToScreen(place.Position).AsVector2();

    /// <summary>The cells of one of the lists that show, in the order of their options.</summary>
    public static List<Selectable> Cells(int list = 0) =>
    [
        .. Screen.GetAllInChildren<ScrollView>()[list].Object.GetAllInChildren<Selectable>(includeInactive: true)
            .OrderBy(cell => MathF.Round(cell.Transform.XY.X, 1)).ThenByDescending(cell => cell.Transform.XY.Y),
    ];

    /// <summary>What carries a step's icon on the flower.</summary>
    public static SceneObject IconOf(string step) => Screen.Get<HubStepView>()!.HolderOf(ViewOf(step))!;

    public void Settle() => host.Step(FramesToSettle);

    /// <summary>Turns the flower until a step's icon is near its top, and taps it.</summary>
    public void Open(string step, bool waits = true)
    {
        var (view, holder) = (ViewOf(step), IconOf(step));
        Until(() => holder.ActiveInHierarchy && PixelOf(holder.Transform) is { Y: > 400f }, () => Drag(new(800f, 440f), new(480f, 440f)));
        host.Tap(PixelOf(holder.Transform));
        host.StepUntil(() => Views.CurrentView == view);
        if (waits) Settle();
    }

    /// <summary>Drags a list until an option is in the chest's window, and taps it.</summary>
    public void Pick(int option, int list = 0, bool waits = true)
    {
        var cell = Cells(list)[option].Transform;
        Until(() => PixelOf(cell).X is > 560f and < 1210f, () => Drag(new(880f, 300f), new(PixelOf(cell).X < 880f ? 1180f : 580f, 300f)));
        host.Tap(PixelOf(cell));
        if (waits) Settle();
    }

    /// <summary>Taps beside the middle of the colour wheel until it has come to a colour.</summary>
    public void TurnTo(int color)
    {
        var (view, selected) = (Screen.GetInChildren<ColoredItemStepView>()!, -1);
        view.ColorOptionDidChange += Note;
        Until(() => selected == color, () =>
        {
            host.Tap(new(1000f, 600f));
            Settle();
        });
        view.ColorOptionDidChange -= Note;

        void Note(ICharacterCreatorStepView sender, int index) => selected = index;
    }

    public void Tab(int season)
    {
        host.Tap(new(452f, 415f - 108f * season));
        Settle();
    }

    public void ToHub()
    {
        host.Tap(ToHubButton);
        host.StepUntil(() => Views.CurrentView is HubStepView);
        Settle();
    }

    /// <summary>Visits a step to pick an option, and perhaps a colour after it.</summary>
    public void Choose(string step, int option, int? color = null)
    {
        Open(step);
        Pick(option);
        if (color is { } index) TurnTo(index);
        ToHub();
    }

    private static ICharacterCreatorStepView ViewOf(string step) => Views.m_ViewOptions.Select(option => option.StepView)
        .OfType<ICharacterCreatorStepView>().First(view => view.GetType().Name.Replace("Step", "") == $"{step}View");

    private static void Until(Func<bool> isThere, Action move)
    {
        for (var moves = 0; !isThere(); moves++)
        {
            if (moves == 30) throw new TimeoutException("The finger does not get there.");
            move();
        }
    }

    private void Drag(Vector2 from, Vector2 to)
    {
        host.Press(from).Hold(1).DragTo(to, 12).Hold(6).Release();
        Settle();
    }
}
