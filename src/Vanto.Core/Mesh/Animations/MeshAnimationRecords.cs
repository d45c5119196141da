using VantoMesh.Internal;

namespace VantoMesh;

/// <summary>One frame of a <see cref="MeshAnimation"/>.</summary>
public sealed class MeshAnimationFrame
{
    [Authored] internal SoundClip?[]? m_AudioClips;
    [Authored] internal TriangleMesh?[]? m_Meshes;

    /// <summary>The sounds that start when a playing animator enters the frame.</summary>
    public SoundClip?[]? AudioClips { get => m_AudioClips; set => m_AudioClips = value; }

    /// <summary>What each layer shows; those beyond the end show nothing.</summary>
    public TriangleMesh?[]? Meshes { get => m_Meshes; set => m_Meshes = value; }

    /// <summary>What a layer shows, if anything.</summary>
    public TriangleMesh? GetMesh(int layerIndex) => ArrayUtil.At(m_Meshes, layerIndex);
}

/// <summary>One layer of a <see cref="MeshAnimation"/>. Players only count the layers, and take the meshes from the frames.</summary>
public sealed class MeshAnimationLayer
{
    [Authored] internal TriangleMesh?[]? m_Meshes;

    /// <summary>What the layer shows in each frame.</summary>
    public TriangleMesh?[]? Meshes { get => m_Meshes; set => m_Meshes = value; }

    /// <summary>What the layer shows in a frame, if anything.</summary>
    public TriangleMesh? GetMesh(int frameIndex) => ArrayUtil.At(m_Meshes, frameIndex);
}
