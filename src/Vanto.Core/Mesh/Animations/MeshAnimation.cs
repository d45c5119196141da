using VantoMesh.Internal;

namespace VantoMesh;

/// <summary>What a <see cref="MeshAnimator"/> plays: for each frame one mesh a layer, and the sounds that start with it.</summary>
public class MeshAnimation : Asset
{
    [Authored] internal Vector2 m_AnchorPoint;
    [Authored] internal Vector2 m_ContentSize;
    [Authored] internal MeshAnimationFrame?[]? m_Frames;
    [Authored] internal int m_FramesPerSecond;
    [Authored] internal MeshAnimationLayer?[]? m_Layers;
    [Authored] internal int m_PixelsPerMeter;
    [Authored] internal string? m_Version;

    private string? m_AssetBundlePath;
    private bool m_AssetBundlePathLocked;

    /// <summary>The anchor point of the content, for tools.</summary>
    public Vector2 AnchorPoint { get => m_AnchorPoint; set => Move(ref m_AnchorPoint, value); }

    /// <summary>The size of the content, for tools.</summary>
    public Vector2 ContentSize { get => m_ContentSize; set => Move(ref m_ContentSize, value); }

    /// <summary>The frames in playing order; another array clears the <see cref="Version"/>.</summary>
    public MeshAnimationFrame?[]? Frames { get => m_Frames; set => Replace(ref m_Frames, value); }

    /// <summary>The layers, back to front; another array clears the <see cref="Version"/>.</summary>
    public MeshAnimationLayer?[]? Layers { get => m_Layers; set => Replace(ref m_Layers, value); }

    /// <summary>The pace of playing.</summary>
    public int FramesPerSecond { get => m_FramesPerSecond; set => this.Change(ref m_FramesPerSecond, value); }

    /// <summary>The pixel density of the source art.</summary>
    public int PixelsPerMeter { get => m_PixelsPerMeter; set => this.Change(ref m_PixelsPerMeter, value); }

    /// <summary>The stamp by which players notice that they have to rebuild their layers.</summary>
    public string? Version { get => m_Version; protected set => this.Change(ref m_Version, value); }

    /// <summary>The seconds of one pass; not finite without a pace.</summary>
    public float Duration => (float)FrameCount / m_FramesPerSecond;

    /// <summary>The size of a pixel of the source art.</summary>
    public float MetersPerPixel => 1f / m_PixelsPerMeter;

    /// <summary>A note of the bundle that the asset came from. It can be set once, and only before it is first read.</summary>
    public string? AssetBundlePath
    {
        get
        {
            m_AssetBundlePathLocked = true;
            return m_AssetBundlePath;
        }
        set
        {
            if (m_AssetBundlePathLocked) throw new InvalidOperationException("AssetBundlePath is locked.");
            (m_AssetBundlePath, m_AssetBundlePathLocked) = (value, true);
        }
    }

    internal int FrameCount => m_Frames?.Length ?? 0;

    internal int LayerCount => m_Layers?.Length ?? 0;

    /// <summary>What a layer of an animation, which may be absent, shows during a frame.</summary>
    public static TriangleMesh? GetMesh(MeshAnimation? animation, int frameIndex, int layerIndex) =>
        animation.OrNull()?.GetMesh(frameIndex, layerIndex);

    /// <summary>A frame, if there is one at the index.</summary>
    public MeshAnimationFrame? GetFrame(int frameIndex) => ArrayUtil.At(m_Frames, frameIndex);

    /// <summary>A layer, if there is one at the index.</summary>
    public MeshAnimationLayer? GetLayer(int layerIndex) => ArrayUtil.At(m_Layers, layerIndex);

    /// <summary>What a layer shows during a frame, if anything.</summary>
    public TriangleMesh? GetMesh(int frameIndex, int layerIndex) => GetFrame(frameIndex)?.GetMesh(layerIndex);

    /// <summary>Gives the content a new <see cref="Version"/>; for authors.</summary>
    public void ResetVersion() => Version = $"{Name}_{LayerCount}_{FrameCount}_{AssetUtil.Stamp()}";

    private void Move(ref Vector2 slot, Vector2 value)
    {
        if (!slot.IsNear(value)) this.Change(ref slot, value);
    }

    private void Replace<T>(ref T[]? slot, T[]? value)
    {
        if (this.Change(ref slot, value)) Version = null;
    }
}
