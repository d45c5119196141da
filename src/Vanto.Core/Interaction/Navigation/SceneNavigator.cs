using VantoCore;
using VantoCore.Scenes;

namespace VantoNavigation;

/// <summary>Moves the game from one scene to the next, behind transitions.</summary>
/// <remarks>A target that cannot be had is reported, and the scene that was left comes in again.</remarks>
public sealed partial class SceneNavigator : AppSingleton<SceneNavigator>
{
    /// <summary>Whether a navigation runs.</summary>
    public enum States
    {
        /// <summary>None runs; so it is already when observers hear that the next scene is in.</summary>
        Ready,

        /// <summary>One runs, and any other is refused.</summary>
        Busy,
    }

    /// <summary>Raised when the old scene has gone, before the next one is activated.</summary>
    public event SceneNavigatorEventHandler? OnWillNavigateToScene;

    /// <summary>Raised last of all.</summary>
    public event SceneNavigatorEventHandler? OnDidNavigateToScene;

    /// <summary>Raised before the current scene is covered, after its controller was told.</summary>
    public event SceneTransitionEventHandler? OnSceneWillTransitionOut;

    /// <summary>Raised once the current scene is covered, before its controller is told.</summary>
    public event SceneTransitionEventHandler? OnSceneDidTransitionOut;

    /// <summary>Raised before the next scene is uncovered, after its controller was told.</summary>
    public event SceneTransitionEventHandler? OnSceneWillTransitionIn;

    /// <summary>Raised once the next scene is in full view, before its controller is told.</summary>
    public event SceneTransitionEventHandler? OnSceneDidTransitionIn;

    /// <summary>The scene whose controller is current; empty until the first one registers.</summary>
    public SceneReference CurrentScene { get; private set; }

    /// <summary>The scene that was current before the last navigation.</summary>
    public SceneReference PreviousScene { get; private set; }

    /// <summary>The target of the last navigation that was started.</summary>
    public SceneReference TargetScene { get; private set; }

    /// <summary>Whether a navigation runs.</summary>
    public States State { get; private set; }

    /// <summary>Whether a navigation runs.</summary>
    public bool IsBusy => State == States.Busy;

    /// <summary>Whether no navigation runs.</summary>
    public bool IsReady => State == States.Ready;

    /// <summary>The controller of the current scene, if there is one.</summary>
    public SceneController? CurrentSceneController => ControllerOf(CurrentScene);

    /// <summary>Whether a navigation to a scene would be accepted now.</summary>
    public bool CanNavigateToScene(SceneReference sceneReference) => sceneReference != CurrentScene && !IsBusy;

    /// <summary>Starts a navigation, which takes over the transitions and the indicator; a refused one destroys them and warns.</summary>
    public void NavigateToScene(SceneReference sceneReference, SceneTransition? transitionOut, SceneTransition? transitionIn,
        LoadingIndicator? progressIndicator, bool unloadCurrentScene, bool unloadUnusedAssets)
    {
        if (TryNavigateToScene(sceneReference, transitionOut, transitionIn, progressIndicator, unloadCurrentScene, unloadUnusedAssets))
            return;

        transitionOut?.Object.Destroy();
        transitionIn?.Object.Destroy();
        progressIndicator?.Object.Destroy();
        Log.Warning($"SceneNavigator : NavigateToScene \"{sceneReference.ScenePath}\" aborted because it is the current scene " +
            "or a navigation is already in progress.");
    }

    /// <summary>Starts a navigation if it can be, and otherwise leaves the transitions and the indicator alone.</summary>
    public bool TryNavigateToScene(SceneReference sceneReference, SceneTransition? transitionOut, SceneTransition? transitionIn,
        LoadingIndicator? progressIndicator, bool unloadCurrentScene, bool unloadUnusedAssets)
    {
        if (!CanNavigateToScene(sceneReference)) return false;

        (State, TargetScene) = (States.Busy, sceneReference);
        LoadScene(sceneReference, jumpQueue: true);
        var into = Adopt(transitionIn, SceneTransition.Directions.In);
        var outOf = Adopt(transitionOut, SceneTransition.Directions.Out);
        var indicator = Adopt(progressIndicator.OrNull() ?? EmptyLoadProgressIndicator.Create());
        StartRoutine(Navigate(outOf, into, indicator, unloadCurrentScene, unloadUnusedAssets));
        return true;
    }

    private SceneTransition Adopt(SceneTransition? given, SceneTransition.Directions direction)
    {
        var transition = given.OrNull() ?? EmptyTransition.Create();
        transition.Direction = direction;
        transition.Object.Name += direction;
        return Adopt(transition);
    }

    private T Adopt<T>(T part) where T : Component
    {
        part.Object.SetActive(false);
        part.Transform.SetParent(Transform);
        return part;
    }
}
