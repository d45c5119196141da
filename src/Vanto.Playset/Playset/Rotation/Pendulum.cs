namespace VantoPlayset.Core;

/// <summary>Pulls the arm of a rotatable straight down.</summary>
public sealed class Pendulum : Component
{
    [Authored] internal Rotatable? m_Rotatable;
    [Authored] internal float m_Gravity;
    [Authored] internal float m_Damping;

    /// <summary>What swings; unless authored, the nearest rotatable at or above the object.</summary>
    public Rotatable? Rotatable => this.CachedInParents(ref m_Rotatable);

    /// <summary>The velocity that the arm's end gains each frame.</summary>
    public Vector2 Gravity => new(0f, -m_Gravity);

    /// <summary>Takes a share of the velocity away.</summary>
    public static void ApplyDamping(Rotatable? rotatable, float damping) => RotationSpring.ApplyDamping(rotatable, damping);

    /// <summary>Adds one frame of gravity, whatever the mass.</summary>
    public static void ApplyGravity(Rotatable? rotatable, Vector2 gravity) => rotatable.OrNull()?.LinearVelocity += gravity;

    /// <summary>The energy of a swing, counted from the lowest point of an arm.</summary>
    public static float CalculateEnergy(float gravity, Vector2 endPoint, Vector2 linearVelocity) =>
        linearVelocity.LengthSquared() * 0.5f + MathF.Abs(gravity) * (endPoint.Length() + endPoint.Y);

    /// <summary>Does one frame: damping, gravity, turn.</summary>
    public void ApplyPendulum()
    {
        if (Rotatable is not { } body) return;
        var before = body.AngularVelocity;
        ApplyDamping(body, m_Damping);
        ApplyGravity(body, Gravity);

        // A swing far too small to see would otherwise go on for minutes.
        if (SpringMaths.HasSettled(before, body.AngularVelocity)) body.AngularVelocity = 0f;
        body.ApplyVelocity();
    }
}
