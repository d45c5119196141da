using Nestwick.Desktop;
using VantoApp;
using VantoApp.Project;
using VantoNavigation;
using VantoStore;

namespace Tests.Game;

/// <summary>The real game, played as a child plays it: by tapping what is on the screen.</summary>
public abstract class RoadTest : GameTest
{
    protected static readonly Vector2 Doorway = new(640f, 345f), House = new(55f, 665f);

    protected static ProjectNavigator Navigator => ProjectNavigator.Instance!;

    protected static string? Scene => SceneNavigator.Instance!.CurrentScene.ScenePath;

    protected static bool IsPlaying => Navigator is { State: ProjectNavigatorState.Content, IsReady: true };

    /// <summary>Whether the title's own view is up and takes taps.</summary>
    protected static bool IsAtTitle => Navigator is { State: ProjectNavigatorState.Project, IsReady: true } && Shows<TitleView>();

    protected static bool Shows<TView>() where TView : View => World.FindFirst<TView>() is { IsBusy: false };

    protected static Vector2 PlaceOf(string button) =>
        PlaceOf(World.FindAll<CanvasButton>().Single(one => one.Object.Name.Contains(button)));

    protected static Vector2 PlaceOf(CanvasPart? part) => part?.GetInParents<Canvas>() is { } canvas
        ? canvas.SceneToScreen(part.Transform.PointToScene(part.Area.Rect.Center.WithZ(0f)))
        : throw new InvalidOperationException("The view lacks this part.");

    protected static int CountObjects(Transform top) => 1 + top.Children.ToArray().Sum(CountObjects);

    protected void StartAndSkipIntro()
    {
        StartUp.Begin();
        Host.StepUntil(() => Scene == "Shell/Intro" && Navigator.IsReady);
        Host.Tap(Doorway);
        Host.StepUntil(() => IsAtTitle);
    }

    protected void Enter()
    {
        Host.Tap(Doorway);
        Host.StepUntil(() => IsPlaying);
    }

    protected void TapHouseTwice()
    {
        Host.StepUntil(() => World.FindFirst<HomeButton>() is { State: HomeButton.States.Showing });
        Host.Tap(House);
        Host.Step(20);
        Host.Tap(House);
    }

    protected void GoHome()
    {
        TapHouseTwice();
        Host.StepUntil(() => IsAtTitle);
    }
}
