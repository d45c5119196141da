using VantoMesh.Internal;

namespace VantoMesh;

/// <summary>A track of flat poses, one a frame, for a thing that follows a mesh animation.</summary>
public class MarkerAnimation : Asset
{
    [Authored] internal MarkerAnimationFlip m_Flip;
    [Authored] internal MarkerAnimationFrame[]? m_Frames;
    [Authored] internal int m_FramesPerSecond;
    [Authored] internal int m_PixelsPerMeter;
    [Authored] internal string? m_Version;

    /// <summary>How the source art was mirrored.</summary>
    public MarkerAnimationFlip Flip { get => m_Flip; set => m_Flip = value; }

    /// <summary>The poses in playing order.</summary>
    public MarkerAnimationFrame[]? Frames
    {
        get => m_Frames;
        set
        {
            if (!ArrayUtil.Equal(m_Frames, value)) this.Change(ref m_Frames, value);
        }
    }

    /// <summary>The pace of playing.</summary>
    public int FramesPerSecond { get => m_FramesPerSecond; set => this.Change(ref m_FramesPerSecond, value); }

    /// <summary>The pixel density of the source art.</summary>
    public int PixelsPerMeter { get => m_PixelsPerMeter; set => this.Change(ref m_PixelsPerMeter, value); }

    /// <summary>The stamp of the content.</summary>
    public string? Version { get => m_Version; protected set => this.Change(ref m_Version, value); }

    /// <summary>The seconds of one pass; not finite without a pace.</summary>
    public float Duration => (float)FrameCount / m_FramesPerSecond;

    /// <summary>The size of a pixel of the source art.</summary>
    public float MetersPerPixel => 1f / m_PixelsPerMeter;

    private int FrameCount => m_Frames?.Length ?? 0;

    /// <summary>The pose in a frame; inactive and all zero where there is no such frame.</summary>
    public MarkerAnimationFrame FrameAt(int index) => ArrayUtil.At(m_Frames, index);

    /// <summary>Gives the content a new <see cref="Version"/>; for authors.</summary>
    public void ResetVersion() => Version = $"{Name}_{FrameCount}_{AssetUtil.Stamp()}";
}

/// <summary>How the source art of a <see cref="MarkerAnimation"/> was mirrored.</summary>
public enum MarkerAnimationFlip { None = 0, Horizontal = 1, Vertical = 2 }
