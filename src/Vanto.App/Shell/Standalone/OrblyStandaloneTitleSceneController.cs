using VantoApp;
using VantoApp.ContentSettings;
using VantoApp.Project;
using VantoNavigation;
using VantoStore;

namespace Standalone.Project;

/// <summary>A title that hands the screen to the title overlay, and enters the project's one content when that closes.</summary>
public class OrblyStandaloneTitleSceneController : TitleSceneController
{
    [Authored] internal List<Asset?> m_ContentSettings = [];

    private bool m_HasStarted;

    public override bool IsReady => m_HasStarted && base.IsReady;

    /// <summary>Hands the title's settings, if it has any, to the content.</summary>
    public virtual void ApplyContentSettings()
    {
        if (m_ContentSettings.Count > 0) ContentSettingsUtil.SetContentSettings(m_ContentSettings);
    }

    /// <summary>Finds the content and opens the overlay. Without a facade the start button stays the way in.</summary>
    public virtual void OpenTitleOverlay()
    {
        if (ContentInfo is null && ProjectInfo.Instance is { ContentInfo: [var only] }) ContentInfo = only;
        if (ContentInfo is null) Log.Warning("Project Info does not seem initialized properly, run update project");
        if (StandaloneStore.Facade is { } facade) StartRoutine(OpenWhenFree(facade));
    }

    public override void OnSceneDidTransitionIn(SceneController? sceneController, SceneTransition? transition) => OpenTitleOverlay();

    protected override void OnFirstFrame()
    {
        base.OnFirstFrame();
        m_HasStarted = true;
    }

    /// <summary>A facade that is busy drops the call without a word, which would leave the title with no way on.</summary>
    private IEnumerator OpenWhenFree(IStandaloneStoreFacade facade)
    {
        // If the loading scene is missing, the title comes in again on the way to the content, and must not open a view over that.
        while (!facade.IsReady || ProjectNavigator.Existing is { State: ProjectNavigatorState.NavigateToContent }) yield return null;
        DisableAllTouchAreas();
        facade.OpenAndGoToOnboarding("Title", Continue, Object);
    }

    private void Continue()
    {
        ApplyContentSettings();
        StopMusicAndNavigateToNextScene();
    }
}
