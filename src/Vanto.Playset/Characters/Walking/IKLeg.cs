using VantoPlayset.Core;

namespace VantoPlayset.Walking;

/// <summary>Stands at the hip of a leg of two bones, and turns them so that the foot is where it is asked to be.</summary>
public sealed class IKLeg : Component
{
    [Authored] internal Rotatable? m_Thigh;
    [Authored] internal Rotatable? m_Shin;
    [Authored] internal bool m_IsKneeInverted;
    [Authored] internal Vector2 m_LocalEndPoint;

    /// <summary>Raised with the change in scene space when the foot point has moved.</summary>
    public event Action<IKLeg, Vector2>? EndPointDidMove;

    /// <summary>The upper bone.</summary>
    public Rotatable? Thigh { get => m_Thigh.OrNull(); set => m_Thigh = value; }

    /// <summary>The lower bone.</summary>
    public Rotatable? Shin { get => m_Shin.OrNull(); set => m_Shin = value; }

    /// <summary>The hip in the scene.</summary>
    public Vector2 Position => Transform.XY;

    /// <summary>How far the straight leg reaches in the scene.</summary>
    public float Length => (Thigh?.Length ?? 0f) + (Shin?.Length ?? 0f);

    /// <summary>Where the foot is asked to be, in the leg's own space.</summary>
    public Vector2 LocalEndPoint { get => m_LocalEndPoint; set => SetLocalEndPoint(value); }

    /// <summary>Where the foot is asked to be, in the scene.</summary>
    public Vector2 EndPoint
    {
        get => Transform.PointToScene(m_LocalEndPoint.WithZ(0f)).XY();
        set => SetLocalEndPoint(Transform.PointToLocal(value.WithZ(0f)).XY());
    }

    /// <summary>Points a bone at an angle from a direction of the scene.</summary>
    public static void SetBoneAngle(Rotatable bone, float radians, Vector2 axis)
    {
        var local = bone.Transform.Parent?.DirectionToLocal(axis.WithZ(0f)).XY() ?? axis;
        bone.Degrees = Heading(local) + radians * Maths.DegreesPerRadian - Heading(bone.LocalEndPoint);

        static float Heading(Vector2 direction) => MathF.Atan2(direction.Y, direction.X) * Maths.DegreesPerRadian;
    }

    /// <summary>Puts a bone's pivot on a point of the scene.</summary>
    public static void Anchor(Rotatable bone, Vector2 point) => bone.Transform.XY = point;

    /// <summary>Reaches for a point; the leg points straight at one that is too far, and folds up for one that is too near.</summary>
    public void SetLocalEndPoint(Vector2 localPoint)
    {
        if (Thigh is { } thigh && Shin is { } shin) Solve(thigh, shin, localPoint);

        var delta = localPoint - m_LocalEndPoint;
        m_LocalEndPoint = localPoint;
        NotifyEndPointDidMove(delta);
    }

    /// <summary>Tells the listeners of a move in the leg's own space, unless it is too small to notice.</summary>
    public void NotifyEndPointDidMove(Vector2 localDelta)
    {
        if (!localDelta.IsNearZero()) EndPointDidMove?.Invoke(this, Transform.VectorToScene(localDelta.WithZ(0f)).XY());
    }

    protected override void OnAuthored() => m_LocalEndPoint = -Vector2.UnitY;

    private void Solve(Rotatable thigh, Rotatable shin, Vector2 localFoot)
    {
        var (upper, lower) = (thigh.Length, shin.Length);
        if (upper * lower == 0f) return;

        // The bones are measured in the scene, so the foot has to be too, or a character that is shown smaller never bends its knees.
        var foot = localFoot * Vector2.Abs(Transform.SceneScale.XY());
        var knee = MathF.Acos(Maths.Clamp((foot.LengthSquared() - upper * upper - lower * lower) * 0.5f / (upper * lower), -1f, 1f));
        if (m_IsKneeInverted) knee = -knee;

        var (along, across) = (upper + lower * MathF.Cos(knee), lower * MathF.Sin(knee));
        SetBoneAngle(thigh, MathF.Atan2(along * foot.Y - across * foot.X, along * foot.X + across * foot.Y), Vector2.UnitX);
        Anchor(shin, thigh.EndPoint);
        SetBoneAngle(shin, knee, thigh.RadialVector);
    }
}
