using VantoCore.Scenes;
using VantoNavigation;

namespace Standalone.Project;

/// <summary>Shows a view whose every button fades on to the intro.</summary>
public sealed class SplashSceneController : SceneController
{
    [Authored] internal SplashView? m_SplashView;

    /// <summary>Where the splash leads.</summary>
    public SceneReference NextScene { get; set; }

    /// <summary>Takes the view away and moves on.</summary>
    public void Continue() => StartRoutine(GoToSplashView(null, true, NavigateToNextScene));

    /// <summary>Replaces the view that shows by another or by none, and then calls something.</summary>
    public IEnumerator GoToSplashView(SplashView? view, bool animated, Action? block)
    {
        if (m_SplashView.OrNull() is { } shown)
        {
            yield return shown.Disappear(animated);
            shown.Object.SetActive(false);
        }

        m_SplashView = view;
        view?.Object.SetActive(true);
        if (view is not null) yield return view.Appear(animated);
        block?.Invoke();
    }

    /// <summary>Fades to the next scene, unless a navigation runs.</summary>
    public void NavigateToNextScene()
    {
        // Asked first, since the fades of a refused try would be left lying about.
        if (SceneNavigator.Instance is { } scenes && scenes.CanNavigateToScene(NextScene))
            scenes.TryNavigateToScene(NextScene, FadeTransition.Create(), FadeTransition.Create(), null, true, true);
    }

    public override void OnSceneWillTransitionIn(SceneController? sceneController, SceneTransition? transition)
    {
        if (m_SplashView.OrNull() is { } view) view.CancelAction = view.ContinueAction = Continue;
        NextScene = StandaloneScenes.IntroOrWarn("[Standalone]");
    }
}
