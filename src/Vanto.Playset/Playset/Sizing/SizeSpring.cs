namespace VantoPlayset.Core;

/// <summary>Pulls a <see cref="SizeBody"/> back to its rest size, and limits how far a push can take it from there.</summary>
public abstract class SizeSpring : Component, IForceable
{
    [Authored] internal float m_Stiffness;
    [Authored] internal float m_Damping;
    [Authored] internal float m_RestOffset;

    /// <summary>The share of the displacement that pulls back each frame.</summary>
    public float Stiffness { get => m_Stiffness; set => m_Stiffness = value; }

    /// <summary>The share of the velocity that is lost each frame.</summary>
    public float Damping { get => m_Damping; set => m_Damping = value; }

    /// <summary>How much longer than at scale 1 the body is at rest, in scene units.</summary>
    public float RestOffset { get => m_RestOffset; set => m_RestOffset = value; }

    /// <summary>The energy that the spring holds at its limit.</summary>
    public float EnergyLimit => CalculateEnergyLimit();

    private protected abstract SizeBody? Body { get; }

    private protected abstract float Limit { get; }

    /// <summary>Takes a share of the velocity away.</summary>
    public static void ApplyDamping(SizeBody? body, float damping)
    {
        if (body.IsAlive()) body.DistanceVelocity = SpringMaths.Damped(body.DistanceVelocity, damping);
    }

    /// <summary>Adds one frame of a spring's pull to the velocity.</summary>
    public static void ApplySpringForce(SizeBody? body, float stiffness, float restOffset)
    {
        if (body.IsAlive()) body.DistanceVelocity -= SpringMaths.Response((body.Distance - restOffset) * stiffness, body.Mass);
    }

    /// <summary>Slows a bounce that has more energy than a limit; the displacement stays.</summary>
    public static void ApplySpringLimit(SizeBody? body, float stiffness, float restOffset, float energyLimit)
    {
        if (!body.IsAlive()) return;
        var energy = CalculateEnergy(body.Distance - restOffset, body.DistanceVelocity, stiffness);
        body.DistanceVelocity *= SpringMaths.Brake(energy, energyLimit);
    }

    /// <summary>The energy of a bounce.</summary>
    public static float CalculateEnergy(float displacement, float velocity, float stiffness) =>
        SpringMaths.Energy(displacement, velocity, stiffness);

    /// <summary>Works out the <see cref="EnergyLimit"/>.</summary>
    public float CalculateEnergyLimit() => CalculateEnergy(Limit, 0f, m_Stiffness);

    /// <summary>Does one frame: damping, pull, growth.</summary>
    public void ApplySpring()
    {
        if (Body is not { } body) return;
        if (body.Size is not 0f and var size && SpringMaths.HasSettled(body.Factor - 1f - m_RestOffset / size, body.ScaleVelocity))
        {
            (body.ScaleVelocity, body.Factor) = (0f, 1f + m_RestOffset / size);
            return;
        }

        ApplyDamping(body, m_Damping);
        ApplySpringForce(body, m_Stiffness, m_RestOffset);
        body.ApplyVelocity();
    }

    public void ApplyForce(Vector2 force)
    {
        Body?.ApplyForce(force);
        ApplyEnergyLimit();
    }

    /// <summary>Slows the body to what the limit allows, if there is one.</summary>
    public void ApplyEnergyLimit()
    {
        if (EnergyLimit is > 0f and var limit) ApplySpringLimit(Body, m_Stiffness, m_RestOffset, limit);
    }
}
