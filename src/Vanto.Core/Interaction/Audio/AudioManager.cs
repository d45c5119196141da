using VantoCore;

namespace VantoAudio;

/// <summary>Owns the master volume, and plays clips through pooled players.</summary>
public sealed class AudioManager : AppSingleton<AudioManager>
{
    private static readonly PerRun<AudioManagerState> s_State = new();

    private Transform? m_AudioPlayerPool;
    private Routine? m_Fade;

    /// <summary>The one manager, made on first use; null once the game quits.</summary>
    public static new AudioManager? Instance => State == AudioManagerState.Quit ? null : AppSingleton<AudioManager>.Instance;

    /// <summary>Whether the game has quit.</summary>
    public static AudioManagerState State { get => s_State.Value; set => s_State.Value = value; }

    /// <summary>The inactive object under which idle players are parked, where they cost nothing.</summary>
    public Transform AudioPlayerPool => m_AudioPlayerPool.OrNull() ?? (m_AudioPlayerPool = MakePool());

    /// <summary>The master volume.</summary>
    public float Volume { get => SoundListener.Volume; set => SoundListener.Volume = value; }

    /// <summary>The start-up hook, for after the first scene has loaded: makes the manager.</summary>
    public static void OnAppLoaded() => _ = Instance;

    /// <summary>Plays a clip on a pooled player, under a parent or the manager; null without a clip.</summary>
    public AudioPlayer? Play(SoundClip? audioClip, Transform? parent = null)
    {
        if (!audioClip.IsAlive()) return null;

        var pool = AudioPlayerPool;
        var player = pool.ChildCount > 0
            ? pool.GetChild(0).Object.GetOrAdd<AudioPlayer>()
            : new SceneObject("AudioPlayer", pool).Add<AudioPlayer>();

        // What its last user asked of the player is nothing to the next one.
        player.DontPool = false;
        player.PlaybackCompleteDelegate = null;
        player.Home = null;
        Place(player, parent);
        (player.Source.Clip, player.Source.PlaybackTime) = (audioClip, 0f);
        player.Play();
        return player;
    }

    /// <summary>Moves a source's object under a parent or the manager and plays it there; null without a source or a clip.</summary>
    /// <remarks>The player is never pooled. If the move takes it out of its scene, it still ends with that scene.</remarks>
    public AudioPlayer? Play(SoundSource? source, Transform? parent)
    {
        if (!source.IsAlive() || !source.Clip.IsAlive()) return null;

        var player = source.Object.GetOrAdd<AudioPlayer>();
        var origin = player.Transform.Root;
        Place(player, parent);
        if (origin != player.Transform && origin != Transform && origin != player.Transform.Root) player.Home = origin;
        player.DontPool = true;
        player.Play();
        return player;
    }

    /// <summary>Stops a player, resets its source and parks it for reuse.</summary>
    public void PoolAudioPlayer(AudioPlayer? player)
    {
        if (!player.IsAlive()) return;

        var source = player.Source;
        source.Stop();
        source.Clip = null;
        source.PlayOnEnable = false;
        source.Loop = false;
        source.Pan = 0f;
        source.Pitch = 1f;
        source.Volume = 1f;
        Place(player, AudioPlayerPool);
    }

    /// <summary>Fades the master volume, from where it is if <paramref name="from"/> is negative.</summary>
    /// <remarks>It takes the place of a running fade, whose completion is then never called.</remarks>
    public void FadeVolume(float from, float to, float duration, AudioPlayer.Delegate? completionDelegate = null)
    {
        StopRoutine(m_Fade);
        var fade = new VolumeFadeParameters(from >= 0f ? from : Volume, to, duration, completionDelegate);
        m_Fade = StartRoutine(fade.RunFadeVolume(player: null));
    }

    /// <summary>Fades everything to silence in half a second.</summary>
    public void FadeOut() => FadeVolume(-1f, 0f, 0.5f);

    /// <summary>Fades everything from silence to full volume.</summary>
    public void FadeIn(float duration = 1f) => FadeVolume(0f, 1f, duration);

    protected override void OnCreated()
    {
        base.OnCreated();
        if (IsInstance && AudioManagerSettings.Instance.ShouldCreateAudioListener) Object.GetOrAdd<SoundListener>();
    }

    protected override void OnQuit() => State = AudioManagerState.Quit;

    private Transform MakePool()
    {
        var pool = new SceneObject("AudioPlayerPool", Transform);
        pool.SetActive(false);
        return pool.Transform;
    }

    private void Place(AudioPlayer player, Transform? parent)
    {
        player.Transform.SetParent(parent.OrNull() ?? Transform, keepScenePose: false);
        player.Transform.ResetLocalPose();
    }
}
