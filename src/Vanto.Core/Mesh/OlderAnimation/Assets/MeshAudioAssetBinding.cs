namespace VantoEngine;

/// <summary>The sounds of one frame in a <see cref="MeshAudioAsset"/>.</summary>
public sealed class MeshAudioAssetBinding
{
    [Authored] internal List<SoundClip?>? m_AudioClips;
    [Authored] internal int m_Frame;

    /// <summary>What is played.</summary>
    public List<SoundClip?>? AudioClips { get => m_AudioClips; set => m_AudioClips = value; }

    /// <summary>The index of the mesh that starts them.</summary>
    public int Frame { get => m_Frame; set => m_Frame = value; }
}
