/*
 * Gives navigation tests a common start: scenes A and B are registered and A is loaded as the
 * first scene. Each scene is built around a controller that writes its events to the shared list
 * Told, so a test can compare the order of events across scenes.
 */
using VantoCore.Scenes;
using VantoNavigation;

namespace Tests.Navigation;

/// <summary>A run that has begun in the scene "A", with controllers that write down what they are told.</summary>
public abstract class NavigationTest : GameTest
{
    protected NavigationTest()
    {
        (A, B) = (AddScene("A"), AddScene("B"));
        SceneLoader.LoadFirst("A");
    }

    protected static SceneNavigator Navigator => SceneNavigator.Instance!;

    protected List<string> Told { get; } = [];

    protected SceneReference A { get; }

    protected SceneReference B { get; }

    protected SceneReference AddScene(string name, Action<Controller>? setUp = null) => TestContent.AddScene($"Assets/{name}.scn", () =>
    {
        // The object is made asleep so that Told and setUp are in place before the controller's
        // OnCreated runs.
        var controller = SceneObject.Asleep(name).Add<Controller>();
        controller.Told = Told;
        setUp?.Invoke(controller);
        return [controller.Object];
    });

    /// <summary>
    /// Returns the number of steps taken, which callers can use as a duration.
    /// </summary>
    protected int Arrive() => Host.StepUntil(() => Navigator.IsReady);

    protected sealed class Controller : DelayableSceneController
    {
        public List<string> Told { get; set; } = [];

        public Action? Created { get; set; }

        public override void OnWillBeDestroyed() => Told.Add($"{Object.Name} goes");

        protected override void OnCreated()
        {
            WillTransitionOut += (_, _) => Told.Add($"{Object.Name} will out");
            DidTransitionOut += (_, _) => Told.Add($"{Object.Name} did out");
            WillTransitionIn += (_, _) => Told.Add($"{Object.Name} will in");
            DidTransitionIn += (_, _) => Told.Add($"{Object.Name} did in");
            // The handlers above are subscribed first and the base method runs last, so events
            // raised from there on are recorded.
            Created?.Invoke();
            base.OnCreated();
        }
    }
}
