using VantoNavigation;

namespace VantoApp.Project;

/// <summary>Announces the backdrop of the spinner on the way into a content.</summary>
public sealed class NavigateToContentSceneController : SceneController;

/// <summary>Announces the backdrop of the spinner on the way home.</summary>
public sealed class NavigateToProjectSceneController : SceneController;
