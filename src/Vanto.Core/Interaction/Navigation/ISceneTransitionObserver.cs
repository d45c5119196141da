namespace VantoNavigation;

/// <summary>Is told of the four phases of a navigation. The first scene of a run comes in without a transition.</summary>
public interface ISceneTransitionObserver
{
    /// <summary>The current scene, if there is one, is about to be covered.</summary>
    void OnSceneWillTransitionOut(SceneController? sceneController, SceneTransition? transition);

    /// <summary>The current scene is covered.</summary>
    void OnSceneDidTransitionOut(SceneController? sceneController, SceneTransition? transition);

    /// <summary>The next scene is active and ready, and is about to be uncovered.</summary>
    void OnSceneWillTransitionIn(SceneController? sceneController, SceneTransition? transition);

    /// <summary>The next scene is in full view, and the navigator is ready again.</summary>
    void OnSceneDidTransitionIn(SceneController? sceneController, SceneTransition? transition);
}
