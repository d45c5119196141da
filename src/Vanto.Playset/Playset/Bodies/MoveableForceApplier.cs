namespace VantoPlayset.Core;

/// <summary>Turns pushes into changes of a body's velocity.</summary>
public sealed class MoveableForceApplier : Component, IForceable
{
    [Authored] internal Moveable? m_Moveable;
    [Authored] internal float m_Mass;

    /// <summary>What pushes are divided by; without a mass they are ignored.</summary>
    public float Mass => m_Mass;

    public void ApplyForce(Vector2 force)
    {
        if (m_Moveable.IsAlive() && Mass > 0f) m_Moveable.Velocity += force / Mass;
    }
}
