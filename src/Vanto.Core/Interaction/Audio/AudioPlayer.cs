namespace VantoAudio;

/// <summary>Wraps one source: plays it, fades it, and notices when it has finished.</summary>
public class AudioPlayer : Component
{
    private SoundSource? m_Source;
    private Routine? m_Fade;

    /// <summary>Is told of a player whose sound or fade has ended; after a fade of the master volume, of none.</summary>
    public delegate void Delegate(AudioPlayer? player);

    /// <summary>Whether the player stays where it is when it has finished.</summary>
    public bool DontPool { get; set; }

    /// <summary>Is called when the sound has finished, but not after <see cref="Stop"/>.</summary>
    public Delegate? PlaybackCompleteDelegate { get; set; }

    /// <summary>Whether the app is paused, in which case a silent source does not count as finished.</summary>
    public bool ApplicationIsPaused { get; set; }

    /// <summary>Whether the player is watching for the end of its sound.</summary>
    public bool PlaybackCompleteEnabled { get; set; }

    /// <summary>Whether the source is playing.</summary>
    public bool IsPlaying => Source.IsPlaying;

    /// <summary>The source on the player's object, added if there is none.</summary>
    /// <remarks>A destroyed player goes on answering with its old one, which is silent.</remarks>
    public SoundSource Source =>
        m_Source is { } kept && (kept.IsAlive() || !this.IsAlive()) ? kept : m_Source = Object.GetOrAdd<SoundSource>();

    /// <summary>The source's volume.</summary>
    public float Volume { get => Source.Volume; set => Source.Volume = value; }

    /// <summary>The top of the tree that the player's object was taken out of; when that is destroyed, so is the object.</summary>
    internal Transform? Home { get; set; }

    /// <summary>How often the player was started.</summary>
    internal int Turn { get; private set; }

    /// <summary>Ends any fade, plays the source and watches for its end.</summary>
    public void Play()
    {
        Turn++;
        StopRoutine(m_Fade);
        Source.Play();
        PlaybackCompleteEnabled = true;
    }

    /// <summary>Stops a playing source. No completion is called, and the player does not go back to the pool.</summary>
    public void Stop()
    {
        if (!IsPlaying) return;
        Source.Stop();
        PlaybackCompleteEnabled = false;
    }

    /// <summary>Fades the source, from its present volume if <paramref name="from"/> is negative; ignored on an inactive object.</summary>
    /// <remarks>It takes the place of a running fade, whose completion is then never called.</remarks>
    public void FadeVolume(float from, float to, float duration, Delegate? completionDelegate = null)
    {
        if (!Object.ActiveInHierarchy) return;
        StopRoutine(m_Fade);
        var fade = new VolumeFadeParameters(from >= 0f ? from : Volume, to, duration, completionDelegate);
        m_Fade = StartRoutine(fade.RunFadeVolume(this));
    }

    /// <summary>Calls the completion, then goes back to the pool unless told not to.</summary>
    protected virtual void OnPlaybackComplete()
    {
        PlaybackCompleteDelegate?.Invoke(this);
        StopAllRoutines();
        if (DontPool) return;
        if (AudioManager.Instance is { } manager) manager.PoolAudioPlayer(this);
        else Object.Destroy();
    }

    protected override void OnFrame()
    {
        if (Home is not null && !Home.IsAlive()) Object.Destroy();
        if (ApplicationIsPaused || !PlaybackCompleteEnabled || IsPlaying) return;
        PlaybackCompleteEnabled = false;
        OnPlaybackComplete();
    }

    // A player that slept through the end of a pause was not told of it, and would never finish again.
    protected override void OnEnabled() => ApplicationIsPaused = GameLoop.IsPaused;

    protected override void OnPaused(bool paused) => ApplicationIsPaused = paused;
}
