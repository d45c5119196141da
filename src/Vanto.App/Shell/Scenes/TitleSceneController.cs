using VantoApp.Content;
using VantoApp.Project;
using VantoAudio;
using VantoNavigation;
using VantoTouch;
using VantoUtils;
using VantoVersionUtil;

namespace VantoApp;

/// <summary>Plays the title's music, and leads from the start button into the content.</summary>
public class TitleSceneController : BaseSceneController
{
    private const float FadeOutSeconds = 0.5f;

    /// <summary>Longer than the fade out, which counts frames too.</summary>
    private const int PatienceInFrames = 45;

    [Authored] internal SoundClip? m_Music;
    [Authored] internal ContentInfo? m_ContentInfo;
    [Authored] internal TitleSceneTouchAreaObserver? m_StartButton;

    private Routine? m_Leaving;

    /// <summary>The music.</summary>
    public SoundClip? Music { get => m_Music.OrNull(); set => m_Music = value; }

    /// <summary>The content that the title leads into; without one it leads to its next scene.</summary>
    public ContentInfo? ContentInfo { get => m_ContentInfo.OrNull(); set => m_ContentInfo = value; }

    /// <summary>The player of the music, once there is one.</summary>
    public AudioPlayer? MusicPlayer { get; private set; }

    /// <summary>Whether the way out has begun; it ends if the title has to come in again.</summary>
    public bool IsLeaving => m_Leaving is not null;

    /// <summary>The start button, if the scene has one.</summary>
    public TitleSceneTouchAreaObserver? StartButton => this.CachedInChildren(ref m_StartButton);

    /// <summary>Squashes a button and lets it spring back.</summary>
    public static void Bounce(Component? button) => button?.Get<BounceScaleBehaviour>()?.Trigger();

    /// <summary>Ends a button's pulse and bounces it.</summary>
    public static void BounceStartButton(Component? button)
    {
        button?.Get<PulseScaleBehaviour>()?.Enabled = false;
        Bounce(button);
    }

    /// <summary>Silences the title for a web page that is shown over it.</summary>
    public virtual void OnWebViewWillAppear() => StopMusic();

    /// <summary>Starts the music again after that.</summary>
    public virtual void OnWebViewDidDisappear() => StartMusic();

    /// <summary>Leaves the title, unless a navigation runs.</summary>
    public virtual void OnTouchStartButton(TouchArea touchArea, Touch touch)
    {
        if (SceneNavigator.Instance is not { IsReady: true }) return;
        DisableAllTouchAreas();
        BounceStartButton(StartButton);
        StopMusicAndNavigateToNextScene();
    }

    /// <summary>Plays the music in a loop and fades the master volume in.</summary>
    public virtual void StartMusic()
    {
        if (Music is null) return;
        if (!MusicPlayer.IsAlive()) MusicPlayer = AudioManager.Instance?.Play(Music, new SceneObject("TitleMusic", Transform).Transform);
        if (MusicPlayer is { } player)
        {
            (player.DontPool, player.Source.Loop) = (true, true);
            player.Play();
        }

        FadeMasterVolumeIn();
    }

    /// <summary>Stops and rewinds the music, and silences the master volume.</summary>
    public virtual void StopMusic()
    {
        if (AudioManager.Instance is not { } audio || !MusicPlayer.IsAlive()) return;
        MusicPlayer.Stop();
        (audio.Volume, MusicPlayer.Source.PlaybackTime) = (0f, 0f);
    }

    /// <summary>Fades the music out, then enters the content, or goes to the next scene if that cannot be.</summary>
    public virtual void StopMusicAndNavigateToNextScene()
    {
        if (m_Leaving is { IsDone: false }) return;
        m_Leaving = StartRoutine(LeaveIfTheFadeIsLost());
        AudioManager.Instance?.FadeVolume(-1f, 0f, FadeOutSeconds, _ => Leave());
    }

    /// <summary>Makes every touch area of the title deaf.</summary>
    public void DisableAllTouchAreas() => SwitchTouchAreas(false);

    /// <summary>Undoes that.</summary>
    public void EnableAllTouchAreas() => SwitchTouchAreas(true);

    public override void OnSceneWillTransitionIn(SceneController? sceneController, SceneTransition? transition)
    {
        // The scene that the title left for has failed, and the start button is needed again.
        if (IsLeaving) EnableAllTouchAreas();
        m_Leaving = null;
        StartRoutine(StartMusicInNextFrame());
    }

    protected override void OnFirstFrame()
    {
        base.OnFirstFrame();
        Object.GetOrAdd<VersionDisplayUtil>();
    }

    private IEnumerator StartMusicInNextFrame()
    {
        yield return null;
        StartMusic();
    }

    /// <summary>Any other fade of the master volume replaces ours and drops its completion, which would leave the title dead.</summary>
    private IEnumerator LeaveIfTheFadeIsLost()
    {
        for (var i = 0; i < PatienceInFrames * Math.Max(FrameClock.TargetFrameRate / 60f, 1f); i++) yield return null;
        Leave();
    }

    private void Leave()
    {
        if (m_Leaving is not { IsDone: false }) return;
        m_Leaving.Stop();
        MusicPlayer.OrNull()?.Stop();
        AudioManager.Instance?.Volume = 1f;
        if (ContentInfo is not { } content || ProjectNavigator.Instance?.TryNavigateToContent(content, false) is not true)
            NavigateToNextScene();
    }

    private void SwitchTouchAreas(bool on)
    {
        foreach (var area in Object.GetAllInChildren<TouchArea>()) area.Enabled = on;
    }
}
