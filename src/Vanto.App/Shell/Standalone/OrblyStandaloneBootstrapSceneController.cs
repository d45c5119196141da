using VantoApp;
using VantoApp.Analytics;
using VantoAppLifecycle;
using VantoCore.Analytics;
using VantoCore.Scenes;
using VantoMixpanelBinding;
using VantoNavigation;
using VantoPlatform;

namespace Standalone.Project;

/// <summary>The first scene of an app with one content: wires the analytics, and goes on to the intro that the options name.</summary>
public sealed class OrblyStandaloneBootstrapSceneController : BootstrapSceneController
{
    [Authored] internal SceneReference m_SplashScene;

    /// <summary>The splash scene, if the build has one; the start-up does not lead there.</summary>
    public SceneReference SplashScene => m_SplashScene;

    public override bool CanNavigateToNextScene { get; set; }

    public override void OnSceneDidTransitionIn(SceneController? sceneController, SceneTransition? transition) =>
        CanNavigateToNextScene = true;

    protected override void OnApplicationStart()
    {
        AnalyticsService.DecorateEventNameFunc = static name => $"[Standalone] {name}";
        AnalyticsService.RegisterTracker(new MixpanelAnalyticsTracker());
        AnalyticsService.RegisterEventInfoDecorator(new AppExitEventInfoDecorator());
        if (MixpanelUtil.IsEnabled) AppLifecycleAnalytics.TrackAppStart();
        CloudProjectOptions.Validate();
        NextScene = StandaloneScenes.IntroOrWarn("[Standalone-Bootstrap]");
        base.OnApplicationStart();
    }
}
