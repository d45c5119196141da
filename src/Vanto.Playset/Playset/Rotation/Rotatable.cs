using VantoUtils;

namespace VantoPlayset.Core;

/// <summary>A mass at the end of an arm that turns about the object's pivot. Whoever owns the motion steps it.</summary>
public sealed class Rotatable : Component, IForceable, ITorqueable, IMass
{
    [Authored] internal float m_Mass;
    [Authored] internal Vector2 m_LocalEndPoint;
    [Authored] internal float m_AngularVelocity;

    private Vector2 m_LocalRadialAxis;

    // Reading an angle out of a rotation is slow and loses a little each time, so the last pair is kept.
    private (Quaternion Rotation, float Degrees) m_Known = (Quaternion.Identity, 0f);

    /// <summary>Raised after every write of the angle.</summary>
    public event Action<Rotatable>? OnDidRotate;

    public float Mass { get => m_Mass; set => m_Mass = MathF.Max(SpringMaths.LeastMass, value); }

    /// <summary>The angle against the parent, in (-180, 180].</summary>
    public float Degrees
    {
        get
        {
            if (Transform.LocalRotation != m_Known.Rotation) m_Known = (Transform.LocalRotation, Transform.LocalAngle);
            return m_Known.Degrees;
        }
        set
        {
            if (value != Degrees)
            {
                Transform.LocalAngle = value;
                m_Known = (Transform.LocalRotation, MathUtil.WrappedAngle(value));
            }

            OnDidRotate?.Invoke(this);
        }
    }

    /// <summary>The same angle in radians.</summary>
    public float Radians { get => Degrees * Maths.RadiansPerDegree; set => Degrees = value * Maths.DegreesPerRadian; }

    /// <summary>The angle in the scene, in (-180, 180].</summary>
    public float GlobalDegrees
    {
        get => Transform.Angle;
        set
        {
            Transform.Angle = value;
            OnDidRotate?.Invoke(this);
        }
    }

    /// <summary>Reads as the turn against the parent, but writes the rotation in the scene, and tells nobody.</summary>
    public Quaternion Rotation { get => Turns.AboutZ(Degrees); set => Transform.Rotation = value; }

    /// <summary>The pivot in the scene.</summary>
    public Vector2 Position => Transform.XY;

    /// <summary>The arm in the scene.</summary>
    public Vector2 RadialVector => Arm.XY();

    /// <summary>The arm in the object's own space.</summary>
    public Vector2 LocalRadialVector => m_LocalEndPoint;

    /// <summary>The end of the arm in the scene.</summary>
    public Vector2 EndPoint => Position + RadialVector;

    /// <summary>The end of the arm in the object's own space.</summary>
    public Vector2 LocalEndPoint
    {
        get => m_LocalEndPoint;
        set
        {
            if (!value.IsNear(m_LocalEndPoint)) (m_LocalEndPoint, m_LocalRadialAxis) = (value, default);
        }
    }

    /// <summary>The direction of the arm in the object's own space, which outlasts a length of 0.</summary>
    public Vector2 LocalRadialAxis => m_LocalRadialAxis.IsNearZero() ? m_LocalRadialAxis = m_LocalEndPoint.Normalized() : m_LocalRadialAxis;

    /// <summary>The length of the arm in the scene; write it only while the object is not turned, or the arm turns back.</summary>
    public float Length { get => Arm.Length(); set => m_LocalEndPoint = Transform.VectorToLocal((LocalRadialAxis * value).WithZ(0f)).XY(); }

    /// <summary>The length of the arm in the object's own space.</summary>
    public float LocalLength { get => m_LocalEndPoint.Length(); set => m_LocalEndPoint = LocalRadialAxis * value; }

    /// <summary>Radians per frame, kept within half a turn either way.</summary>
    public float AngularVelocity
    {
        get => m_AngularVelocity;
        set => m_AngularVelocity = MathF.Abs(value) < MathF.PI ? value : MathUtil.WrappedPeriodic(value, MathF.Tau);
    }

    /// <summary>The velocity of the arm's end; of a written one, only the part across the arm counts.</summary>
    public Vector2 LinearVelocity
    {
        get => CalculateLinearVelocity(RadialVector, m_AngularVelocity);
        set => AngularVelocity = CalculateAngularVelocity(RadialVector, value);
    }

    private Vector3 Arm => Transform.VectorToScene(m_LocalEndPoint.WithZ(0f));

    /// <summary>How fast an arm turns whose end has a velocity; 0 for an arm without length.</summary>
    public static float CalculateAngularVelocity(Vector2 radialVector, Vector2 linearVelocity) =>
        radialVector.LengthSquared() is > 0f and var square
            ? (radialVector.X * linearVelocity.Y - radialVector.Y * linearVelocity.X) / square
            : 0f;

    /// <summary>The velocity of the end of a turning arm.</summary>
    public static Vector2 CalculateLinearVelocity(Vector2 radialVector, float angularVelocity) =>
        CalculateTangentVector(radialVector) * angularVelocity;

    /// <summary>An arm turned a quarter counter-clockwise.</summary>
    public static Vector2 CalculateTangentVector(Vector2 radialVector) => new(-radialVector.Y, radialVector.X);

    public void ApplyForce(Vector2 force) => LinearVelocity += force * SpringMaths.Response(1f, Mass);

    public void ApplyTorque(float torque) => AngularVelocity += SpringMaths.Response(torque, Mass);

    /// <summary>Turns by one frame of the velocity.</summary>
    public void ApplyVelocity() => Degrees += m_AngularVelocity * Maths.DegreesPerRadian;

    protected override void OnAuthored() => (m_LocalEndPoint, m_Mass) = (Vector2.UnitY, 1f);
}
