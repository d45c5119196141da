using VantoAudio;

namespace VantoStore;

/// <summary>Plays a sound while its view is shown.</summary>
public sealed class ViewAudioComponent : Component
{
    [Authored] internal SoundClip? m_AudioClip;
    [Authored] internal bool m_Loop = true;
    [Authored] internal bool m_FadeIn = true;
    [Authored] internal float m_Volume = 1f;
    [Authored] internal StartType m_AudioStartType = StartType.DidViewAppear;

    /// <summary>When the sound starts. Each value stands for the other's moment: the default is before the view comes in.</summary>
    public enum StartType { WillViewAppear = 0, DidViewAppear = 1 }

    /// <summary>What plays the sound, while it lasts.</summary>
    public AudioPlayer? AudioPlayer { get => field.OrNull(); private set; }

    protected override void OnCreated()
    {
        var listener = Object.GetOrAdd<ViewListener>();
        listener.ViewWillAppearImpl = (_, _) => PlayIf(StartType.DidViewAppear);
        listener.ViewDidAppearImpl = (_, _) => PlayIf(StartType.WillViewAppear);
        listener.ViewWillDisappearImpl = (_, _) => AudioPlayer?.FadeVolume(-1f, 0f, 0.5f, _ => Stop());
    }

    protected override void OnDestroyed() => Stop();

    private void PlayIf(StartType startType)
    {
        if (startType != m_AudioStartType || !m_AudioClip.IsAlive()) return;
        if ((AudioPlayer ??= AudioManager.Instance?.Play(m_AudioClip)) is not { } player) return;

        // A player that has finished goes back to the pool, and may play for somebody else when the view closes.
        player.PlaybackCompleteDelegate = _ => AudioPlayer = null;
        player.Source.Loop = m_Loop;
        if (m_FadeIn) player.FadeVolume(0f, m_Volume, 1f);
        else player.Volume = m_Volume;
    }

    private void Stop()
    {
        if (AudioPlayer is not { } player) return;
        AudioPlayer = null;
        player.Stop();
        AudioManager.Existing?.PoolAudioPlayer(player);
    }
}
