using VantoAudio;
using VantoPlayset.Audio;
using VantoPlayset.Effects;
using VantoPlayset.Pieces;
using VantoPlayset.Sockets;
using VantoPlayset.Spots;
using VantoPlayset.Spots.Common;
using VantoPlayset.Stagings;
using VantoPlayset.Toggles;

namespace Nestwick.Spots;

/// <summary>
/// Changes the set behind a curtain that has been shut, with another prop if the last was carried off, and makes a show of it when
/// the curtain opens again.
/// </summary>
public sealed class StageDriver : SpotDriver
{
    [Authored] internal bool m_ToggleArmed = true;
    [Authored] internal bool m_RevealArmed;
    [Authored] internal SlidingPanel? m_SlidingPanel;
    [Authored] internal Toggle? m_Toggle;
    [Authored] internal SceneObject? m_RevealAudio;
    [Authored] internal ParallaxParticles? m_Particles;
    [Authored] internal float m_MinToggleHeight = 0.5f;
    [Authored] internal float m_MinRevealHeight = 0.25f;
    [Authored] internal Socket? m_PropSocket;
    [Authored] internal ListPieceSpawner? m_Props;
    private Playback m_Playback;

    /// <summary>The player of the last reveal, until that plays for somebody else.</summary>
    public AudioPlayer? AudioPlayer { get => m_Playback.Player; set => m_Playback = new(value); }

    /// <summary>What is seen at a reveal.</summary>
    public ParallaxParticles? Particles => m_Particles.OrNull();

    public override void UpdateDriver()
    {
        if (m_SlidingPanel.OrNull() is not { } curtain) return;
        if (curtain.Progress > m_MinToggleHeight) m_ToggleArmed = true;
        if (curtain.Progress == 0f && m_ToggleArmed)
        {
            m_Toggle.OrNull()?.ToggleNext();
            if (m_PropSocket.OrNull() is { IsEmpty: true } bare && m_Props.OrNull()?.SpawnNextPiece() is { } prop)
                PieceAttacherUtil.AttachPiece(bare, prop);
            (m_ToggleArmed, m_RevealArmed) = (false, true);
        }
        if (curtain.Progress > m_MinRevealHeight && m_RevealArmed)
        {
            AudioPlayer?.Stop();
            AudioPlayer = AudioUtil.PlayAudio(m_RevealAudio);
            Particles?.Play();
            m_RevealArmed = false;
        }
    }
}
