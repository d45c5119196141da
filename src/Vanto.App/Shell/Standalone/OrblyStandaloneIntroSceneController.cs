using VantoApp;

namespace Standalone.Project;

/// <summary>An intro that leads to the title which the options name, unless it has a next scene of its own.</summary>
public sealed class OrblyStandaloneIntroSceneController : IntroSceneController
{
    protected override void OnFirstFrame()
    {
        if (string.IsNullOrEmpty(NextScene.ScenePath) && StandaloneScenes.Title is { } title) NextScene = title;
        base.OnFirstFrame();
    }
}
