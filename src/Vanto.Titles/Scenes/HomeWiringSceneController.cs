using VantoApp;
using VantoApp.Project;
using VantoNavigation;

namespace VantoTitles;

/// <summary>The controller of a content's main scene that only points the home button at the project.</summary>
public abstract class HomeWiringSceneController : SceneController
{
    /// <summary>Goes back to the project.</summary>
    /// <exception cref="InvalidOperationException">The navigator cannot go there now.</exception>
    public void OnHomeButtonClick() => ProjectNavigator.Instance?.NavigateToProject();

    public override void OnSceneDidTransitionIn(SceneController? sceneController, SceneTransition? transition) =>
        this.GetInChildren<HomeButton>()?.Action = OnHomeButtonClick;
}
