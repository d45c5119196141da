namespace VantoNavigation;

/// <summary>Shows that a scene is loading, and destroys itself once that scene is in view.</summary>
public abstract class LoadingIndicator : Component, ISceneTransitionObserver
{
    /// <summary>How far the target of the navigation has loaded, from 0 to 1.</summary>
    public float LoadProgress => SceneNavigator.Instance?.TargetSceneLoadProgress ?? 0f;

    public virtual void OnSceneWillTransitionOut(SceneController? sceneController, SceneTransition? transition) { }

    public virtual void OnSceneDidTransitionOut(SceneController? sceneController, SceneTransition? transition) { }

    public virtual void OnSceneWillTransitionIn(SceneController? sceneController, SceneTransition? transition) { }

    public virtual void OnSceneDidTransitionIn(SceneController? sceneController, SceneTransition? transition) => Object.Destroy();
}
