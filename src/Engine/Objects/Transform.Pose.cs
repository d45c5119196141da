using System.Runtime.CompilerServices;

namespace Engine;

// The scene pose is cached. A stale node has only stale descendants, so a write stops at the first stale one it meets.
public sealed partial class Transform
{
    private Vector3 m_LocalPosition;
    private Quaternion m_LocalRotation = Quaternion.Identity;
    private Vector3 m_LocalScale = Vector3.One;

    private Affine m_ToScene;
    private Affine m_ToLocal;
    private Quaternion m_Rotation;
    private Vector3 m_SceneScale;
    private bool m_IsStale = true;
    private bool m_HasInverse;

    /// <summary>The position in the parent's space.</summary>
    public Vector3 LocalPosition
    {
        get => m_LocalPosition;
        set => Write(ref m_LocalPosition, value);
    }

    /// <summary>The rotation in the parent's space.</summary>
    public Quaternion LocalRotation
    {
        get => m_LocalRotation;
        set => Write(ref m_LocalRotation, value);
    }

    /// <summary>The scale along the object's own axes; negative mirrors.</summary>
    public Vector3 LocalScale
    {
        get => m_LocalScale;
        set => Write(ref m_LocalScale, value);
    }

    /// <summary>The position in the scene; smaller z is nearer to the viewer.</summary>
    public Vector3 Position
    {
        get => LocalToScene.Origin;
        set
        {
            if (value != Position) LocalPosition = m_Above?.PointToLocal(value) ?? value;
        }
    }

    /// <summary>The rotation in the scene.</summary>
    public Quaternion Rotation
    {
        get => Fresh().m_Rotation;
        set => LocalRotation = m_Above is null ? value : Quaternion.Normalize(Quaternion.Conjugate(m_Above.Rotation) * value);
    }

    /// <summary>The product of all scales from the top down, axis by axis.</summary>
    public Vector3 SceneScale => Fresh().m_SceneScale;

    /// <summary>The local x and y; writing them keeps the depth.</summary>
    public Vector2 LocalXY
    {
        get => m_LocalPosition.XY();
        set => LocalPosition = value.WithZ(m_LocalPosition.Z);
    }

    /// <summary>The scene x and y; writing them keeps the depth.</summary>
    public Vector2 XY
    {
        get => Position.XY();
        set => Position = value.WithZ(Position.Z);
    }

    /// <summary>The depth in the parent's space.</summary>
    public float LocalZ
    {
        get => m_LocalPosition.Z;
        set => LocalPosition = m_LocalPosition.WithZ(value);
    }

    /// <summary>The local angle about the depth axis, in (-180, 180] degrees; writing it keeps the other two angles.</summary>
    public float LocalAngle
    {
        get => m_LocalRotation.ToEuler().Z;
        set => LocalRotation = m_LocalRotation.WithAngleZ(value);
    }

    /// <summary>The scene angle about the depth axis, in (-180, 180] degrees; writing it keeps the other two angles.</summary>
    public float Angle
    {
        get => Rotation.ToEuler().Z;
        set => Rotation = Rotation.WithAngleZ(value);
    }

    /// <summary>The object's own x direction in the scene.</summary>
    public Vector3 Right => DirectionToScene(Vector3.UnitX);

    /// <summary>The object's own y direction in the scene.</summary>
    public Vector3 Up => DirectionToScene(Vector3.UnitY);

    /// <summary>The mapping from the object's space into the scene.</summary>
    public ref readonly Affine LocalToScene => ref Fresh().m_ToScene;

    /// <summary>The mapping from the scene into the object's space; an axis at scale 0 maps to 0.</summary>
    public ref readonly Affine SceneToLocal
    {
        get
        {
            if (!Fresh().m_HasInverse) (m_ToLocal, m_HasInverse) = (m_ToScene.Inverse, true);
            return ref m_ToLocal;
        }
    }

    /// <summary>Sets position, rotation and scale in the parent's space at once.</summary>
    public void SetLocalPose(Vector3 position, Quaternion rotation, Vector3 scale)
    {
        m_LocalPosition = position;
        m_LocalRotation = rotation;
        m_LocalScale = scale;
        Invalidate();
    }

    /// <summary>Puts the object at its parent's origin, unturned and unscaled.</summary>
    public void ResetLocalPose() => SetLocalPose(default, Quaternion.Identity, Vector3.One);

    /// <summary>Maps a point from the object's space into the scene.</summary>
    public Vector3 PointToScene(Vector3 point) => LocalToScene.Point(point);

    /// <summary>Maps a point from the scene into the object's space.</summary>
    public Vector3 PointToLocal(Vector3 point) => SceneToLocal.Vector(point - m_ToScene.Origin);

    /// <summary>Maps a vector into the scene: turned and scaled.</summary>
    public Vector3 VectorToScene(Vector3 vector) => LocalToScene.Vector(vector);

    /// <summary>Maps a vector into the object's space: turned and scaled.</summary>
    public Vector3 VectorToLocal(Vector3 vector) => SceneToLocal.Vector(vector);

    /// <summary>Maps a direction into the scene: only turned.</summary>
    public Vector3 DirectionToScene(Vector3 direction) => Rotation.Turn(direction);

    /// <summary>Maps a direction into the object's space: only turned.</summary>
    public Vector3 DirectionToLocal(Vector3 direction) => Quaternion.Conjugate(Rotation).Turn(direction);

    private void SetScenePose(Vector3 position, Quaternion rotation, Vector3 scale)
    {
        var (above, own) = (m_Above?.SceneScale ?? Vector3.One, m_LocalScale);
        LocalScale = new(Axis(scale.X, above.X, own.X), Axis(scale.Y, above.Y, own.Y), Axis(scale.Z, above.Z, own.Z));
        Rotation = rotation;
        LocalPosition = m_Above?.PointToLocal(position) ?? position;

        // Nothing can be learnt from an axis at scale 0, and the object should come back in one piece when it grows again.
        static float Axis(float wanted, float above, float own) => wanted == 0f || above == 0f ? own : wanted / above;
    }

    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    private void Write<T>(ref T slot, T value) where T : struct, IEquatable<T>
    {
        if (slot.Equals(value)) return;
        slot = value;
        Invalidate();
    }

    private void Invalidate()
    {
        if (m_IsStale) return;
        m_IsStale = true;
        foreach (var child in Children) child.Invalidate();
    }

    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    private Transform Fresh()
    {
        if (m_IsStale) Refresh();
        return this;
    }

    private void Refresh()
    {
        var local = Affine.From(m_LocalPosition, m_LocalRotation, m_LocalScale);
        if (m_Above?.Fresh() is { } above)
        {
            m_ToScene = above.m_ToScene * local;
            m_Rotation = above.m_Rotation * m_LocalRotation;
            m_SceneScale = above.m_SceneScale * m_LocalScale;
        }
        else
        {
            m_ToScene = local;
            m_Rotation = m_LocalRotation;
            m_SceneScale = m_LocalScale;
        }

        m_IsStale = m_HasInverse = false;
    }
}
