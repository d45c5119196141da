using Standalone.Branding;
using VantoAudio;

namespace Branding.Yapwick;

/// <summary>Plays one table of sounds to the animator on its object.</summary>
public sealed class MeshAnimatorAudioPlayer : FrameSoundPlayer
{
    [Authored] internal AudioAnimation? m_AudioAnimation;

    /// <summary>The sounds of each frame.</summary>
    public AudioAnimation? AudioAnimation { get => m_AudioAnimation.OrNull(); set => m_AudioAnimation = value; }

    protected override AudioAnimation? Sounds => AudioAnimation;
}
