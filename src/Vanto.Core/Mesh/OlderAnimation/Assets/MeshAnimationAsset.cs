namespace VantoEngine;

/// <summary>An animation of the older kind: one layer, one <see cref="MeshAsset"/> a frame, spread evenly over a duration.</summary>
public sealed class MeshAnimationAsset : Asset
{
    [Authored] internal Vector2 m_AnchorPoint;
    [Authored] internal MeshAudioAsset? m_Audio;
    [Authored] internal Box3 m_Bounds;
    [Authored] internal Vector2 m_ContentSize;
    [Authored] internal Box3 m_Crop;
    [Authored] internal float m_Duration;
    [Authored] internal MeshAsset?[]? m_Meshes;

    /// <summary>The anchor point of the content.</summary>
    public Vector2 AnchorPoint { get => m_AnchorPoint; set => m_AnchorPoint = value; }

    /// <summary>The sounds of the frames, if there are any.</summary>
    public MeshAudioAsset? Audio { get => m_Audio.OrNull(); set => m_Audio = value; }

    /// <summary>The box around the origin and all meshes, as last calculated.</summary>
    public Box3 Bounds => m_Bounds;

    /// <summary>The size of the content.</summary>
    public Vector2 ContentSize { get => m_ContentSize; set => m_ContentSize = value; }

    /// <summary>The box around the origin and all content rectangles, as last calculated.</summary>
    public Box3 Crop => m_Crop;

    /// <summary>The seconds of one pass.</summary>
    public float Duration { get => m_Duration; set => m_Duration = value; }

    /// <summary>The frames in playing order.</summary>
    public MeshAsset?[]? Meshes { get => m_Meshes; set => m_Meshes = value; }

    /// <summary>The resource path that the asset was taken from, once an animator has adopted it.</summary>
    public string? Path { get; set; }

    /// <summary>The seconds of one frame.</summary>
    public float Interval => m_Meshes is null ? 0f : m_Duration / m_Meshes.Length;

    /// <summary>Fits <see cref="Bounds"/> to the frames; for authors.</summary>
    public void RecalculateBounds() => m_Bounds = Around(frame => frame.Bounds);

    /// <summary>Fits <see cref="Crop"/> to the frames; for authors.</summary>
    public void RecalculateCrop() => m_Crop = Around(frame => frame.Crop);

    private Box3 Around(Func<MeshAsset, Box3> boxOf) =>
        (m_Meshes ?? []).Aggregate(default(Box3), (all, frame) => frame.IsAlive() ? all.Including(boxOf(frame)) : all);
}
