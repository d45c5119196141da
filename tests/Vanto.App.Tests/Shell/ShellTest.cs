/*
 * Puts a project with one content into a test world and starts the app's navigation in it, as the
 * common ground of the shell's tests. The constructor registers the bundles and scenes, publishes
 * the project as a resource, and only then starts the navigator and loads the first scene, which
 * need what was registered before. Tests move on with GoTo or EnterFarm, and both step the host
 * through Arrive until the navigator is ready. The content writes its callbacks into the list
 * Told, so tests can check their order.
 */
using VantoApp.Content;
using VantoApp.Project;
using VantoCore.Scenes;
using VantoNavigation;

namespace Tests.Shell;

/// <summary>A project of bare scenes with one content, the farm, at rest in its main scene "Home".</summary>
public abstract class ShellTest : GameTest
{
    protected ShellTest()
    {
        TestContent.AddBundle("farm-resources");
        TestContent.AddSubmodule<Content>("Farm", "Assets/Farm");
        Farm = new(Told)
        {
            m_ResourceAssetBundleName = "farm-resources",
            m_SceneAssetBundleName = "farm-scenes",
            m_MainScene = AddScene<DelayableSceneController>("Farm/Main", bundle: "farm-scenes"),
            m_TimeManager = new() { m_FixedTimestep = 0.5f, m_MaximumAllowedTimestep = 1f, m_TimeScale = 1f },
        };

        var spinner = SceneObject.Asleep("Spinner").Add<VantoApp.LoadingSpinner>().Object;
        new SceneObject("Percent", spinner.Transform).Add<CanvasText>();
        Project = new()
        {
            m_ContentInfo = [Farm],
            m_MainScene = AddScene<DelayableSceneController>("Home"),
            m_NavigateToContentScene = AddScene<NavigateToContentSceneController>("ToContent"),
            m_NavigateToProjectScene = AddScene<NavigateToProjectSceneController>("ToProject"),
            m_NavigateToErrorScene = AddScene<NavigateToErrorSceneController>("Error"),
            m_NavigateToContentLoadingSpinner = spinner,
            m_NavigateToProjectLoadingSpinner = spinner,
        };
        TestContent.AddResource(ProjectInfo.ResourcePath, Project);
        ProjectNavigator.Init();
        SceneLoader.LoadFirst("Home");
    }

    protected static ProjectNavigator Navigator => ProjectNavigator.Instance!;

    protected static SceneNavigator Scenes => SceneNavigator.Instance!;

    protected List<string> Told { get; } = [];

    protected ProjectInfo Project { get; }

    protected Content Farm { get; }

    /// <summary>
    /// The objects are made by a factory, so setUp runs when the scene is built and not during this
    /// call. The path "Farm/Main" becomes the asset "Assets/Farm/Main.scn", with one sleeping root
    /// object that is named after the path.
    /// </summary>
    protected static SceneReference AddScene<T>(string path, Action<T>? setUp = null, string bundle = "") where T : Component =>
        TestContent.AddScene($"Assets/{path}.scn", () => [SceneObject.Asleep(path).Author(setUp).Object], bundle);

    /// <summary>Runs until the navigator rests, and tells in which scene.</summary>
    protected string? Arrive()
    {
        Host.StepUntil(() => Navigator.IsReady);
        return Scenes.CurrentScene.ScenePath;
    }

    /// <summary>
    /// Looks the controller up by its type once the navigator rests, so the result is null, despite
    /// the signature, if the scene did not load.
    /// </summary>
    protected T GoTo<T>(string path, Action<T> setUp) where T : SceneController
    {
        Scenes.NavigateToScene(AddScene(path, setUp), null, null, null, true, false);
        Arrive();
        return World.FindFirst<T>()!;
    }

    protected string? EnterFarm()
    {
        Navigator.NavigateToContent(Farm, false);
        return Arrive();
    }

    protected sealed class Content(List<string> told) : ContentInfo
    {
        public override void OnProjectNavigatorWillActivateContent() => told.Add("will activate");

        public override void OnProjectNavigatorDidActivateContent() => told.Add("did activate");

        public override void OnProjectNavigatorWillDeactivateContent() => told.Add("will deactivate");

        public override void OnProjectNavigatorDidDeactivateContent() => told.Add("did deactivate");
    }
}
