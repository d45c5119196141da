using VantoPlayset.Core;

namespace Nestwick.PendulumSwing;

/// <summary>A swing's rope as a stiff pendulum that by itself never gets higher than an angle.</summary>
public sealed class PendulumSwingRopeModel : Component
{
    [Authored] internal float m_AngleLimit;
    private Rotatable? m_Rotatable;
    private Pendulum? m_Pendulum;

    /// <summary>Whether a finger keeps the rope straight.</summary>
    public bool IsForcedTaut { get; set; }

    /// <summary>The degrees to either side that the swing may reach.</summary>
    public float AngleLimit => m_AngleLimit;

    /// <summary>The arm from the pivot to the seat.</summary>
    public Rotatable Rotatable => this.Cached(ref m_Rotatable) ?? throw Lacks("rotatable");

    /// <summary>Its gravity and damping.</summary>
    public Pendulum Pendulum => this.CachedInChildren(ref m_Pendulum) ?? throw Lacks("pendulum");

    /// <summary>Does one frame of swinging.</summary>
    public void UpdateModel() => Pendulum.ApplyPendulum();

    /// <summary>Pushes the seat; the heavier the load, the less it gives.</summary>
    public void ApplyForce(Vector2 force) => Rotatable.ApplyForce(force);

    /// <summary>Slows a swing that has more energy than one at rest at the limit.</summary>
    public void ApplyEnergyLimit()
    {
        var (rope, gravity) = (Rotatable, Pendulum.Gravity.Y);
        var limit = Pendulum.CalculateEnergy(gravity, rope.LocalEndPoint.Rotated(m_AngleLimit), default);
        var energy = Pendulum.CalculateEnergy(gravity, rope.RadialVector, rope.LinearVelocity);
        if (limit < energy) rope.AngularVelocity *= MathF.Sqrt(MathF.Max(0f, limit) / energy);
    }

    /// <summary>The pull of the swinging load along the rope.</summary>
    public Vector2 CalculateTension() =>
        Rotatable.Mass * Rotatable.LinearVelocity.LengthSquared() / Rotatable.RadialVector.LengthSquared() * Rotatable.RadialVector;

    /// <summary>The rope, scaled by the cosine of its angle to a vector.</summary>
    public Vector2 ProjectedVector(Vector2 vector)
    {
        var rope = Rotatable.RadialVector;
        return vector.LengthSquared() < 1e-10f ? vector : rope * Vector2.Dot(rope, vector) / (rope.Length() * vector.Length());
    }

    private InvalidOperationException Lacks(string part) => new($"The rope {Transform} has no {part}.");
}
