using VantoAudio;
using VantoMesh;
using VantoUtils;

namespace Standalone.Branding;

/// <summary>Gives each playback of an animation one of several sound tracks, and none again before all have had their turn.</summary>
public class MeshAudioAnimator : FrameSoundPlayer
{
    [Authored] internal List<AudioAnimation?> m_AudioAnimations = [];
    [Authored] internal bool m_StopAudioWithAnimation;

    /// <summary>The tracks. Those added after the first playback are never chosen.</summary>
    public List<AudioAnimation?> AudioAnimations { get => m_AudioAnimations; set => m_AudioAnimations = value; }

    /// <summary>Whether the sounds end when the animation stops.</summary>
    public bool StopAudioWithAnimation => m_StopAudioWithAnimation;

    /// <summary>The track of the present playback.</summary>
    public AudioAnimation? Animation { get; set; }

    /// <summary>The bag that the tracks are drawn from.</summary>
    public RandomArrayIndex RandomIndex => field ??= new(m_AudioAnimations.Count);

    protected override AudioAnimation? Sounds => Animation.OrNull();

    /// <summary>Draws the next track; none if there are none, or the list has lost the one that was drawn.</summary>
    public AudioAnimation? GetNextAudioAnimation() =>
        m_AudioAnimations.Count == 0 ? null : m_AudioAnimations.ElementAtOrDefault(RandomIndex.Advance());

    public override void OnMeshAnimatorPlay(MeshAnimator animator)
    {
        Animation = GetNextAudioAnimation();
        base.OnMeshAnimatorPlay(animator);
    }

    public override void OnMeshAnimatorStop(MeshAnimator animator)
    {
        if (!m_StopAudioWithAnimation) return;
        foreach (var player in Object.GetAllInChildren<AudioPlayer>()) player.Source.Stop();
    }
}
