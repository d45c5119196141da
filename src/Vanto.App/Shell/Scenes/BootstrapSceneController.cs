using VantoCore.Scenes;
using VantoImmersiveMode;
using VantoNavigation;

namespace VantoApp;

/// <summary>The first scene: starts the app, and cuts to the next scene as soon as it may.</summary>
public class BootstrapSceneController : SceneController
{
    [Authored] internal SceneReference m_NextScene;

    /// <summary>The scene that follows.</summary>
    public SceneReference NextScene { get => m_NextScene; set => m_NextScene = value; }

    /// <summary>The gate that the start-up waits at.</summary>
    public virtual bool CanNavigateToNextScene { get; set; } = true;

    /// <summary>What has to be done once, before any other scene.</summary>
    protected virtual void OnApplicationStart()
    {
        FrameClock.TargetFrameRate = 60;
        ImmersiveModeUtil.RegisterWithSceneNavigator();
        ImmersiveModeUtil.ActivateImmersiveMode();
    }

    protected override void OnFirstFrame() => StartRoutine(StartUp());

    private IEnumerator StartUp()
    {
        Guarded.Run(OnApplicationStart);
        while (!CanNavigateToNextScene) yield return null;
        BackButtonController.Instance?.ShouldEnable = true;
        SceneNavigator.Instance?.TryNavigateToScene(NextScene, null, null, null, true, true);
    }
}
