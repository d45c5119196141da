namespace VantoAudio;

/// <summary>One sound of an <see cref="AudioSet"/>, with players of its own and a limit on how many of them sound at once.</summary>
public sealed class AudioSetElement : Component, INamedSound
{
    /// <summary>The element's own clip.</summary>
    [Authored] public SoundClip? AudioClip;

    /// <summary>A source whose object is copied for each player, filters and all.</summary>
    [Authored] public SoundSource? AudioSource;

    /// <summary>Whether the sound repeats.</summary>
    [Authored] public bool Loop;

    /// <summary>How many players may sound at once; below 1 counts as 1.</summary>
    [Authored] public int MaxChannels;

    /// <summary>Whether the template may stand in for the element's own values.</summary>
    [Authored] public AudioSetElementType Type;

    /// <summary>Which values an element of the source type takes from its template.</summary>
    [Authored] public bool UseSourceClip, UseSourceLoop, UseSourceVolume;

    /// <summary>The element's own volume.</summary>
    [Authored] public float Volume;

    private List<AudioPlayer>? m_AudioPlayers;

    /// <summary>Raised after every start, with the player that plays.</summary>
    public event Action<AudioPlayer>? DidPlay;

    /// <summary>The element's players, the one started longest ago first.</summary>
    public List<AudioPlayer> AudioPlayers
    {
        get
        {
            // Whoever holds a player can destroy it or hand it to the pool, where it would soon play a stranger's sound.
            m_AudioPlayers ??= [];
            for (var i = m_AudioPlayers.Count - 1; i >= 0; i--)
            {
                if (m_AudioPlayers[i].OrNull()?.Transform.Parent != Transform) m_AudioPlayers.RemoveAt(i);
            }

            return m_AudioPlayers;
        }
    }

    /// <summary>Whether the element is of the source type.</summary>
    public bool IsSourceType => Type == AudioSetElementType.AudioSource;

    /// <summary>The clip that is played; writing sets the element's own.</summary>
    public SoundClip? PlaybackClip
    {
        get => IsSourceType && UseSourceClip ? AudioSource.OrNull()?.Clip : AudioClip;
        set => AudioClip = value;
    }

    /// <summary>Whether what is played repeats; writing sets the element's own flag.</summary>
    public AudioSetElementPlaybackMode PlaybackMode
    {
        get => (IsSourceType && UseSourceLoop ? AudioSource.OrNull() is { Loop: true } : Loop)
            ? AudioSetElementPlaybackMode.Loop
            : AudioSetElementPlaybackMode.PlayOnce;
        set => Loop = value == AudioSetElementPlaybackMode.Loop;
    }

    /// <summary>The volume that is played at; writing sets the element's own.</summary>
    public float PlaybackVolume
    {
        get => IsSourceType && UseSourceVolume ? AudioSource.OrNull()?.Volume ?? 1f : Volume;
        set => Volume = value;
    }

    /// <summary>Whether any of the players is playing.</summary>
    public bool IsPlaying => AudioPlayers.Exists(static player => player.IsPlaying);

    /// <summary>Gives a source a clip.</summary>
    public static void ReplaceSourceAudioClip(SoundSource source, SoundClip? clip) => source.Clip = clip;

    /// <summary>Makes a source repeat or not.</summary>
    public static void ReplaceSourceLoop(SoundSource source, AudioSetElementPlaybackMode mode) =>
        source.Loop = mode == AudioSetElementPlaybackMode.Loop;

    /// <summary>Gives a source a volume.</summary>
    public static void ReplaceSourceVolume(SoundSource source, float volume) => source.Volume = volume;

    /// <summary>Plays the sound, cutting off the oldest if all channels are busy; null without a clip or after the game has quit.</summary>
    public AudioPlayer? Play()
    {
        if (AudioManager.Instance is not { } manager || !PlaybackClip.IsAlive()) return null;

        var player = TakePlayer();
        var source = player?.Source ?? MakeSource();
        ReplaceSourceAudioClip(source, PlaybackClip);
        ReplaceSourceLoop(source, PlaybackMode);
        ReplaceSourceVolume(source, PlaybackVolume);
        if (player is null) player = manager.Play(source, Transform);
        else player.Play();
        if (player is null) return null;

        player.DontPool = true;
        AudioPlayers.Add(player);
        DidPlay?.Invoke(player);
        return player;
    }

    /// <summary>Plays the sound, rising from silence to the element's own <see cref="Volume"/>, never the template's.</summary>
    public AudioPlayer? FadeIn(float duration)
    {
        var player = Play();
        player?.FadeVolume(0f, Volume, duration);
        return player;
    }

    /// <summary>Fades every playing player to silence, and then stops it.</summary>
    public void FadeOut(float duration)
    {
        foreach (var player in AudioPlayers)
        {
            if (player.IsPlaying) player.FadeVolume(player.Volume, 0f, duration, static faded => faded?.Stop());
        }
    }

    /// <summary>Stops every player.</summary>
    public void Stop()
    {
        foreach (var player in AudioPlayers) player.Stop();
    }

    protected override void OnAuthored()
    {
        UseSourceVolume = false;
        MaxChannels = 1;
        Volume = 1f;
    }

    protected override void OnCreated()
    {
        if (Object.GetAll<AudioSetElement>().Count > 1) Object.GetOrAdd<AudioSetElementCollection>();
    }

    /// <summary>Takes a stopped player out of the list, or the oldest if there may be no more; null if a new one is due.</summary>
    private AudioPlayer? TakePlayer()
    {
        var players = AudioPlayers;
        var player = players.Find(static player => !player.IsPlaying);
        if (player is null)
        {
            if (players.Count < Math.Max(1, MaxChannels)) return null;
            Log.Warning(
                $"Exceeding MaxChannels for AudioSetElement: {this}. Max Channels: {MaxChannels}. AudioPlayers: {players.Count + 1}", this);
            player = players[0];
        }

        player.Stop();
        players.Remove(player);
        return player;
    }

    private SoundSource MakeSource() =>
        AudioSource.IsAlive() ? AudioSource.Clone(Transform) : new SceneObject(Object.Name, Transform).Add<SoundSource>();
}
