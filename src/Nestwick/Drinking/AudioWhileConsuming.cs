using VantoAudio;
using VantoPlayset.Audio;

namespace Nestwick.Consumption;

/// <summary>Loops a sound while the station works; armed, it keeps quiet the first time, for a cup that fills as the scene opens.</summary>
public sealed class AudioWhileConsuming : Component, IPieceConsumer
{
    [Authored] internal SceneObject? m_Audio;
    [Authored] internal bool m_IsArmed = true;

    private Playback m_Playback;

    /// <summary>The player that it started last, until that plays for somebody else.</summary>
    public AudioPlayer? AudioPlayer => m_Playback.Player;

    public void BeginConsume()
    {
        if (m_IsArmed)
        {
            m_IsArmed = false;
            return;
        }

        AudioPlayer?.Stop();
        m_Playback = new(AudioUtil.PlayAudio(m_Audio));
        AudioPlayer?.Source.Loop = true;
    }

    public void EndConsume() => AudioPlayer?.Stop();

    // Players outlive the scene, and a loop would pour on over the title.
    protected override void OnDisabled() => EndConsume();
}
