using VantoAudio;
using VantoPlayset.Audio;
using VantoPlayset.Core;

namespace VantoPlayset.Rigs.Behaviours;

/// <summary>Plays a sound while its state runs, mixed by the <see cref="MusicManager"/> from where the character stands.</summary>
public abstract class PositionalSoundBehaviour : RigBehaviour, IAudioProximityPoint
{
    [Authored] internal AudioProximityPoint m_ProximityAudio = new();

    private Playback m_Playback;
    private bool m_OwnsPlayer;
    private bool m_AwaitsMixing;

    /// <summary>How the sound fades with distance.</summary>
    public AudioProximityPoint ProximityAudio => m_ProximityAudio;

    /// <summary>The player in use; one handed in from outside is stopped at the end, but not pooled.</summary>
    public AudioPlayer? AudioPlayer
    {
        get => m_Playback.Player;
        set
        {
            m_Playback = new(value);
            m_OwnsPlayer = false;
        }
    }

    public Moveable? Moveable => m_ProximityAudio.Moveable;

    public float AudioRolloffDistance => m_ProximityAudio.AudioRolloffDistance;

    public float Volume { get => m_ProximityAudio.Volume; set => m_ProximityAudio.Volume = value; }

    public KeyCurve? RolloffCurve => m_ProximityAudio.RolloffCurve;

    public float EvaluateVolume(float position) => m_ProximityAudio.EvaluateVolume(position);

    public override void Activate()
    {
        if (AudioPlayer is { IsPlaying: true }) return;
        if (m_OwnsPlayer && AudioPlayer is { } finished)
        {
            finished.Play();
            Keep(finished);
        }
        else
        {
            StartSound();
        }
    }

    public override void Deactivate()
    {
        if (AudioPlayer is not { } player) return;
        player.Stop();
        MusicManager.Instance?.StopMusic(this);
        if (m_OwnsPlayer)
        {
            player.DontPool = false;
            AudioManager.Instance?.PoolAudioPlayer(player);
        }

        AudioPlayer = null;
    }

    public override void UpdateBehaviour()
    {
        if (m_AwaitsMixing && m_OwnsPlayer && AudioPlayer is { } player) Mix(player);
    }

    protected override void OnAuthored() => m_ProximityAudio.Moveable = this.GetInParents<Moveable>();

    protected override void OnDisabled() => Deactivate();

    /// <summary>Starts the sound, if there is one.</summary>
    private protected abstract void StartSound();

    private protected void Play(SoundClip? clip, bool loop)
    {
        if (AudioManager.Instance?.Play(clip) is not { } player) return;
        player.Source.Loop = loop;
        Keep(player);
    }

    // A finished player would go back to the pool by itself, and the end of this state would then stop somebody else's sound.
    private void Keep(AudioPlayer player)
    {
        player.DontPool = true;
        m_Playback = new(player);
        m_OwnsPlayer = true;
        Mix(player);
    }

    // While music is off the manager takes no sound, and a snore from afar would go on at full volume.
    private void Mix(AudioPlayer player)
    {
        if (MusicManager.Instance is not { } music) return;
        m_AwaitsMixing = !MusicManager.IsEnabled;
        player.Volume = 0f;
        music.PlayMusic(player, this);
    }
}
