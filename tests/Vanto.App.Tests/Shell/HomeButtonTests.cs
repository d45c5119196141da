using VantoApp;
using VantoApp.Project;
using VantoLayout;
using VantoTouch;
using VantoUtils;
using static VantoApp.HomeButton.States;

namespace Tests.Shell;

public sealed class HomeButtonTests : ShellTest
{
    private static readonly Vector2 s_On = new(640f, 360f), s_Beside = new(10f, 10f);

    [Theory]
    [InlineData(6, Showing, 0)]
    [InlineData(60, Fired, 1)]
    [InlineData(210, Armed, 0)]
    public void The_second_tap_fires_unless_it_is_too_soon_or_too_late(int framesBetween, HomeButton.States expected, int firings)
    {
        var button = Make();

        Host.Tap(s_On);
        Host.Step(framesBetween);
        Host.Tap(s_On);

        Assert.Equal((expected, firings), (button.State, Told.Count));
    }

    [Fact]
    public void A_touch_elsewhere_disarms_and_a_long_press_does_nothing()
    {
        var button = Make();
        Host.Tap(s_On);
        Assert.Equal("Confirm", FaceOf(button)?.Name);

        Host.Tap(s_Beside);
        var finger = Host.Press(s_On);
        Host.Step(30);
        finger.Release();
        Host.Step(2);

        Assert.Equal((Showing, "Home"), (button.State, FaceOf(button)?.Name));
    }

    [Fact]
    public void A_button_that_has_shrunk_away_is_deaf_and_comes_back_whole()
    {
        var button = Make(button => button.SkipArmedPhase = true);
        button.Hide();
        Host.StepUntil(() => button.State == Hidden, limit: 20);
        Host.Tap(s_On);
        Assert.Empty(Told);

        button.Show();
        Host.Step(70);
        Assert.Equal(Vector3.One, FaceOf(button)?.Transform.LocalScale);
        Host.Tap(s_On);
        Assert.Single(Told);
    }

    [Theory]
    [InlineData(true, Showing)]
    [InlineData(false, Hidden)]
    public void It_shows_by_itself_after_its_delay_if_the_project_allows(bool isAllowed, HomeButton.States expected)
    {
        var button = Make(button => (button.StartHidden, button.AutoShow, button.AutoShowDelay,
            button.EnableByProjectType, button.EnableInStandaloneProject) = (true, true, 0.5f, true, isAllowed));

        Host.Step(28);
        Assert.Equal(Hidden, button.State);
        Host.Step(4);
        Assert.Equal(expected, button.State);
    }

    [Fact]
    public void The_handler_shows_it_a_second_after_the_arrival_and_keeps_it_working_after_a_refusal()
    {
        Navigator.NavigateToContent(Farm, false);
        var button = Make(button => button.SkipArmedPhase = true, handled: true);
        Arrive();
        Assert.InRange(Host.StepUntil(() => button.State == Showing), 59, 62);

        var isReady = false;
        var slow = AddScene<VantoNavigation.DelayableSceneController>("Slow", scene => scene.IsReadyCheck += () => isReady);
        Scenes.NavigateToScene(slow, null, null, null, true, false);
        Host.Tap(s_On);
        Assert.Equal((Showing, ProjectNavigatorState.Content), (button.State, Navigator.State));

        isReady = true;
        Arrive();
        Host.Tap(s_On);
        Assert.Equal("Home", Arrive());
    }

    private static SceneObject? FaceOf(HomeButton button) =>
        button.Object.GetAllInChildren<BounceScaleBehaviour>().SingleOrDefault()?.Object;

    private HomeButton Make(Action<HomeButton>? setUp = null, bool handled = false)
    {
        var top = SceneObject.Asleep("HomeButton");
        if (handled) top.Author<ProjectHomeButtonHandler>();
        top.Author(setUp);
        var board = new SceneObject("Artboard", top.Transform).Author<Artboard>();
        var camera = new SceneObject("Camera", board.Transform).Add<Camera>();
        var meshes = new SceneObject("Meshes", board.Transform) { Transform = { LocalXY = new(568f, -320f) } };
        meshes.Author<TouchArea>(area => (area.Camera, area.UseRendererBounds, area.Extents) = (camera, false, new(50f)));
        meshes.Add<TouchAreaObserver>();
        new SceneObject("Home", meshes.Transform).Author<BounceScaleBehaviour>();
        new SceneObject("Confirm", meshes.Transform).Author<BounceScaleBehaviour>().Object.SetActive(false);

        var button = top.Clone().Get<HomeButton>()!;
        button.Object.KeepAcrossScenes();
        button.Action = () => Told.Add("fired");
        return button;
    }
}
