using VantoPlayset.Core;

namespace VantoPlayset.Rotation;

/// <summary>Springs a rotatable so that its x axis points away from this object.</summary>
public sealed class RotationSpringTarget : Component
{
    /// <summary>What is turned.</summary>
    [Authored] public Rotatable? Rotatable;

    /// <summary>The share of the deflection that pulls each frame.</summary>
    [Authored] public float Stiffness;

    /// <summary>The share of the velocity that is lost each frame.</summary>
    [Authored] public float Damping;

    /// <summary>Does one frame.</summary>
    public void UpdateTarget()
    {
        if (!Rotatable.IsAlive()) return;
        var away = Rotatable.Position - Transform.XY;
        RotationSpring.Step(Rotatable, Stiffness, Damping, MathF.Atan2(away.Y, away.X) * Maths.DegreesPerRadian, global: false);
    }
}
