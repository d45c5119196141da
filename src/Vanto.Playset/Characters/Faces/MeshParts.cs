namespace VantoPlayset.Rigs;

/// <summary>A drawn part of a character whose mesh is swapped by a key.</summary>
/// <typeparam name="TKey">The kinds of part.</typeparam>
public abstract class MeshPart<TKey> : Component where TKey : struct, Enum
{
    [Authored] internal TKey m_Key;

    private MeshHolder? m_MeshFilter;

    /// <summary>Which part it is.</summary>
    public TKey Key => m_Key;

    /// <summary>What holds the mesh: the first holder at or below the part.</summary>
    public MeshHolder? MeshFilter => this.CachedInChildren(ref m_MeshFilter);

    /// <summary>The mesh that is shown.</summary>
    public TriangleMesh? Mesh { get => MeshFilter?.Mesh; set => MeshFilter?.Mesh = value; }

    /// <summary>The mesh's own bounds; empty without one.</summary>
    public Box3 MeshBounds => Mesh?.Bounds ?? default;

    /// <summary>The position in the parent's space; writing keeps the depth.</summary>
    public Vector2 LocalPosition { get => Transform.LocalXY; set => Transform.LocalXY = value; }
}

/// <summary>A white of an eye, a pupil or a mouth.</summary>
public sealed class FacePart : MeshPart<FacePartKey>;

/// <summary>A torso, skull, leg, arm, ear or tail.</summary>
public sealed class BodyPart : MeshPart<BodyPartKey>;
