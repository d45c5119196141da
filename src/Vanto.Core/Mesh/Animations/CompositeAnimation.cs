using VantoAudio;
using VantoMesh;

namespace VantoAnimation;

/// <summary>Pairs a mesh animation with its sounds.</summary>
public sealed class CompositeAnimation : Asset
{
    [Authored] internal AudioAnimation? m_AudioAnimation;
    [Authored] internal MeshAnimation? m_MeshAnimation;

    /// <summary>What is heard.</summary>
    public AudioAnimation? AudioAnimation { get => m_AudioAnimation; set => m_AudioAnimation = value; }

    /// <summary>What is seen.</summary>
    public MeshAnimation? MeshAnimation { get => m_MeshAnimation; set => m_MeshAnimation = value; }
}
