using VantoApp;
using VantoCore.Scenes;

namespace VantoTitles;

/// <summary>An intro that leads to its own title scene, whatever next scene it was given.</summary>
public abstract class IntroToTitleSceneController : IntroSceneController
{
    /// <summary>The titles' scenes still name one; no way leads there.</summary>
    [Authored] internal SceneReference m_PromoScene;

    [Authored] internal SceneReference m_TitleScene;

    /// <summary>The scene after the intro.</summary>
    public SceneReference ChooseNextScene() => m_TitleScene;

    protected override void OnFirstFrame()
    {
        NextScene = ChooseNextScene();
        base.OnFirstFrame();
    }
}
