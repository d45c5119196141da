namespace VantoEngine;

/// <summary>One frame of a <see cref="MeshAnimationAsset"/>: a mesh, and the rectangle that it was drawn in.</summary>
public sealed class MeshAsset : Asset
{
    [Authored] internal Vector2 m_AnchorPoint;
    [Authored] internal Vector2 m_ContentSize;
    [Authored] internal bool m_IsOpaque;
    [Authored] internal TriangleMesh? m_Mesh;

    /// <summary>The point of the rectangle that lies at the mesh's origin, in shares of its size from the lower left.</summary>
    public Vector2 AnchorPoint { get => m_AnchorPoint; set => m_AnchorPoint = value; }

    /// <summary>The size of the rectangle.</summary>
    public Vector2 ContentSize { get => m_ContentSize; set => m_ContentSize = value; }

    /// <summary>Whether the mesh has no see-through colours, for tools.</summary>
    public bool IsOpaque { get => m_IsOpaque; set => m_IsOpaque = value; }

    /// <summary>What the frame shows.</summary>
    public TriangleMesh? Mesh { get => m_Mesh.OrNull(); set => m_Mesh = value; }

    /// <summary>The box around the mesh.</summary>
    public Box3 Bounds => Mesh?.Bounds ?? default;

    /// <summary>The rectangle, placed about the mesh's origin.</summary>
    public Box3 Crop => new((m_ContentSize * (new Vector2(0.5f) - m_AnchorPoint)).WithZ(0f), m_ContentSize.WithZ(0f));

    /// <summary>Lets a frame, which may be absent, stand for its mesh.</summary>
    public static implicit operator TriangleMesh?(MeshAsset? asset) => asset.OrNull()?.Mesh;
}
