using VantoCore.Scenes;

namespace VantoNavigation;

/// <summary>A scene controller that leaves its readiness and its phases to subscribers.</summary>
public class DelayableSceneController : SceneController, IDelayableSceneController
{
    public event Func<bool>? IsReadyCheck;

    /// <summary>Raised before the scene is covered.</summary>
    public event SceneTransitionEventHandler? WillTransitionOut;

    /// <summary>Raised once the scene is covered.</summary>
    public event SceneTransitionEventHandler? DidTransitionOut;

    /// <summary>Raised before the scene is uncovered.</summary>
    public event SceneTransitionEventHandler? WillTransitionIn;

    /// <summary>Raised once the scene is in full view.</summary>
    public event SceneTransitionEventHandler? DidTransitionIn;

    public override bool IsReady => ReadyChecks.Pass(ref IsReadyCheck);

    /// <summary>Navigates and releases unused assets, if the navigator is ready; tells whether it was.</summary>
    public static bool NavigateToScene(SceneReference sceneReference, SceneTransition? transitionOut, SceneTransition? transitionIn,
        LoadingIndicator? progressIndicator, bool unloadCurrentScene)
    {
        if (SceneNavigator.Instance is not { IsReady: true } navigator) return false;
        navigator.NavigateToScene(sceneReference, transitionOut, transitionIn, progressIndicator, unloadCurrentScene, true);
        return true;
    }

    public override void OnSceneWillTransitionOut(SceneController? sceneController, SceneTransition? transition) =>
        WillTransitionOut?.Invoke(sceneController, transition);

    public override void OnSceneDidTransitionOut(SceneController? sceneController, SceneTransition? transition) =>
        DidTransitionOut?.Invoke(sceneController, transition);

    public override void OnSceneWillTransitionIn(SceneController? sceneController, SceneTransition? transition) =>
        WillTransitionIn?.Invoke(sceneController, transition);

    public override void OnSceneDidTransitionIn(SceneController? sceneController, SceneTransition? transition) =>
        DidTransitionIn?.Invoke(sceneController, transition);
}
