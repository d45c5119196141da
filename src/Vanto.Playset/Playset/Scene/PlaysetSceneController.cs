using VantoNavigation;
using VantoPlayset.Audio;
using VantoPlayset.Panning;
using VantoPlayset.Rigs;
using VantoPlayset.Sockets;
using VantoPlayset.Spots;
using VantoPlayset.Stagings;
using VantoPlayset.UI;

namespace VantoPlayset.Scene;

/// <summary>The root of a playset and its one loop: nothing in it moves except through the steps that this runs each frame.</summary>
public sealed class PlaysetSceneController : SceneController, IPausableSceneController, IDelayableSceneController
{
    private const int FramesPerSecond = 60;

    private static readonly PerRun<IPlaysetShell?> s_Shell = new();

    private PanController? m_PanController;
    private StagingController? m_StagingController;

    public event Func<bool>? IsReadyCheck;

    /// <summary>The app around the playset, set at start-up; without one there is no way home.</summary>
    public static IPlaysetShell? Shell { get => s_Shell.Value; set => s_Shell.Value = value; }

    public bool IsPaused { get; set; }

    public override bool IsReady => ReadyChecks.Pass(ref IsReadyCheck);

    /// <summary>Whether the loop runs and the playset may be heard.</summary>
    public bool IsEnabled => IsReady && !IsPaused;

    /// <summary>The pan rig below the controller, if there is one.</summary>
    public PanController? PanController => this.CachedInChildren(ref m_PanController);

    /// <summary>The stagings below the controller, if there are any.</summary>
    public StagingController? StagingController => this.CachedInChildren(ref m_StagingController);

    /// <summary>Lets the sounds of the playset start, or holds them back.</summary>
    public static void SetAudioEnabled(bool value) => AudioOnEnable.IsEnabled = MusicManager.IsEnabled = SocketAudio.IsEnabled = value;

    /// <summary>One pass of the loop, if it is enabled. A step whose manager the scene lacks is left out.</summary>
    public void UpdateScene(bool isEnabled)
    {
        if (!isEnabled) return;
        StagingController?.AttachStagedPieces();
        StagingController?.StartPan();
        RigManager.Instance?.UpdateRigs();
        SpotManager.Instance?.UpdateDrivers();
        SocketManager.Instance?.UpdateDrivers();
        PanController?.UpdatePan();
        UIManager.Instance?.UpdateDrivers();
    }

    /// <summary>Fades the music and goes home. If the app refuses, the play goes on with its music and a working button.</summary>
    public void OnHomeButtonClick()
    {
        if (Shell is not { CanGoHome: true } shell)
        {
            Shell?.RestoreHomeButton(Content);
            return;
        }

        MusicManager.Instance?.FadeOut();
        shell.GoHome();
    }

    public override void OnSceneWillTransitionIn(SceneController? sceneController, SceneTransition? transition) =>
        MusicManager.Instance?.FadeIn();

    public override void OnSceneDidTransitionIn(SceneController? sceneController, SceneTransition? transition)
    {
        // The scene also comes in a second time, with its button still fired, when the way home has failed.
        Shell?.RestoreHomeButton(Content);
        Shell?.ShowHomeButton(Content, OnHomeButtonClick);
    }

    protected override void OnCreated()
    {
        FrameClock.TargetFrameRate = FramesPerSecond;
        SetAudioEnabled(false);
        base.OnCreated();
    }

    protected override void OnAfterUpdate()
    {
        UpdateScene(IsEnabled);
        SetAudioEnabled(IsEnabled);
    }
}
