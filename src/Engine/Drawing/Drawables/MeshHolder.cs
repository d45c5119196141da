namespace Engine;

/// <summary>Says which mesh an object has, for its <see cref="MeshRenderer"/> and for whatever measures or swaps it.</summary>
public sealed class MeshHolder : Component
{
    [Authored] private TriangleMesh? m_Mesh;

    /// <summary>The mesh, which other objects may share; none once it is destroyed.</summary>
    public TriangleMesh? Mesh { get => m_Mesh.OrNull(); set => m_Mesh = value; }
}
