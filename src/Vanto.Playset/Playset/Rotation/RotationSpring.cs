namespace VantoPlayset.Core;

/// <summary>Pulls a rotatable back to a rest angle, and limits how far a push can swing it.</summary>
public sealed class RotationSpring : Component, IForceable, ITorqueable
{
    [Authored] internal Rotatable? m_Rotatable;
    [Authored] internal float m_Stiffness;
    [Authored] internal float m_Damping;
    [Authored] internal float m_RestAngle;
    [Authored] internal float m_RotationLimit;
    [Authored] internal bool m_GlobalRestAngle;

    /// <summary>What is turned; unless authored, the nearest rotatable at or above the object.</summary>
    public Rotatable? Rotatable => this.CachedInParents(ref m_Rotatable);

    /// <summary>The share of the deflection that pulls back each frame.</summary>
    public float Stiffness { get => m_Stiffness; set => m_Stiffness = value; }

    /// <summary>The share of the velocity that is lost each frame.</summary>
    public float Damping { get => m_Damping; set => m_Damping = value; }

    /// <summary>The degrees at which the spring rests.</summary>
    public float RestAngle { get => m_RestAngle; set => m_RestAngle = value; }

    /// <summary>The degrees to which one push can swing it; 0 for no limit.</summary>
    public float RotationLimit { get => m_RotationLimit; set => m_RotationLimit = value; }

    /// <summary>Whether the rest angle is measured in the scene rather than against the parent.</summary>
    public bool GlobalRestAngle => m_GlobalRestAngle;

    /// <summary>The energy that the spring holds at its limit.</summary>
    public float EnergyLimit =>
        Rotatable is { } body ? SpringMaths.Energy(CalculateDisplacement(m_RotationLimit, 0f, body.Length), 0f, m_Stiffness) : 0f;

    /// <summary>Takes a share of the velocity away.</summary>
    public static void ApplyDamping(Rotatable? rotatable, float damping)
    {
        if (rotatable.IsAlive()) rotatable.AngularVelocity = SpringMaths.Damped(rotatable.AngularVelocity, damping);
    }

    /// <summary>Adds one frame of a spring's pull to the velocity.</summary>
    public static void ApplySpringForce(Rotatable? rotatable, float stiffness, float restAngle, bool global)
    {
        if (!rotatable.IsAlive()) return;
        var arc = CalculateDisplacement(AngleOf(rotatable, global), restAngle, rotatable.Length);
        rotatable.ApplyForce(-stiffness * arc * Rotatable.CalculateTangentVector(rotatable.RadialVector.Normalized()));
    }

    /// <summary>Slows a swing that has more energy than a limit; the deflection stays.</summary>
    public static void ApplyEnergyLimit(Rotatable? rotatable, float stiffness, float restAngle, float energyLimit, bool global)
    {
        if (!rotatable.IsAlive()) return;
        var arc = CalculateDisplacement(AngleOf(rotatable, global), restAngle, rotatable.Length);
        rotatable.AngularVelocity *= SpringMaths.Brake(CalculateEnergy(arc, rotatable.LinearVelocity, stiffness), energyLimit);
    }

    /// <summary>The arc from the rest angle to an angle, the short way round.</summary>
    public static float CalculateDisplacement(float angle, float restAngle, float radius) =>
        Maths.WrapAngle(angle - restAngle) * Maths.RadiansPerDegree * radius;

    /// <summary>The energy of a swing.</summary>
    public static float CalculateEnergy(float displacement, Vector2 velocity, float stiffness) =>
        SpringMaths.Energy(displacement, velocity.Length(), stiffness);

    /// <summary>Does one frame: damping, pull, turn.</summary>
    public void ApplySpring()
    {
        if (Rotatable is { } body) Step(body, m_Stiffness, m_Damping, m_RestAngle, m_GlobalRestAngle);
    }

    public void ApplyForce(Vector2 force)
    {
        Rotatable?.ApplyForce(force);
        Limit();
    }

    public void ApplyTorque(float torque)
    {
        Rotatable?.ApplyTorque(torque);
        Limit();
    }

    internal static void Step(Rotatable body, float stiffness, float damping, float restAngle, bool global)
    {
        if (SpringMaths.HasSettled(CalculateDisplacement(AngleOf(body, global), restAngle, 1f), body.AngularVelocity))
        {
            body.AngularVelocity = 0f;
            body.Degrees = global ? body.Degrees : Maths.WrapAngle(restAngle);
            return;
        }

        ApplyDamping(body, damping);
        ApplySpringForce(body, stiffness, restAngle, global);
        body.ApplyVelocity();
    }

    protected override void OnAuthored() => (m_Stiffness, m_Damping) = (0.05f, 0.2f);

    private static float AngleOf(Rotatable rotatable, bool global) => global ? rotatable.GlobalDegrees : rotatable.Degrees;

    private void Limit()
    {
        if (EnergyLimit is > 0f and var limit) ApplyEnergyLimit(Rotatable, m_Stiffness, m_RestAngle, limit, m_GlobalRestAngle);
    }
}
