namespace VantoNavigation;

/// <summary>Is told of the scene that a navigation leads to.</summary>
public delegate void SceneNavigatorEventHandler(SceneController sceneController);

/// <summary>Is told of a phase of a navigation, like an <see cref="ISceneTransitionObserver"/>.</summary>
public delegate void SceneTransitionEventHandler(SceneController? sceneController, SceneTransition? transition);
