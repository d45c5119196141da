using VantoPlayset.Core;

namespace VantoPlayset.Spots.Vehicles;

/// <summary>Rolls a vehicle left and right, easing it into two bounds in its parent's space, and turns its wheels.</summary>
[Requires(typeof(Moveable))]
public sealed class VehicleMover : Component, IForceable
{
    private const float ShareOfRoom = 0.2f;

    [Authored] internal float m_Mass;
    [Authored] internal float m_Friction;
    [Authored] internal Rotatable?[] m_Wheels = [];
    [Authored] internal float m_LeftBound;
    [Authored] internal float m_RightBound;
    private Moveable? m_Moveable;

    /// <summary>The vehicle's body.</summary>
    public Moveable? Moveable => this.Cached(ref m_Moveable);

    /// <summary>The wheels, whose arms are their radii.</summary>
    public IReadOnlyList<Rotatable?> Wheels => m_Wheels;

    /// <summary>The position in the scene.</summary>
    public Vector2 Position => Transform.XY;

    /// <summary>The velocity; what is written is bounded first.</summary>
    public Vector2 Velocity { get => Moveable?.Velocity ?? default; set => Moveable?.Velocity = BoundVelocity(value); }

    /// <summary>The level part of a velocity, cut down to a fifth of the room that is left on its side.</summary>
    public Vector2 BoundVelocity(Vector2 velocity)
    {
        var x = Transform.LocalXY.X;
        var limit = ShareOfRoom * MathF.Max(0f, velocity.X < 0f ? x - m_LeftBound : m_RightBound - x);
        return new(Maths.Clamp(velocity.X, -limit, limit), 0f);
    }

    public void ApplyForce(Vector2 force) => Velocity += force * SpringMaths.Response(1f, m_Mass);

    /// <summary>Does one frame: friction, roll, wheels.</summary>
    public void UpdateMover()
    {
        Velocity = new(Rolling.Slowed(Velocity.X, m_Friction), 0f);
        Moveable?.ApplyVelocity();
        foreach (var wheel in m_Wheels) Rolling.Roll(wheel, Velocity.X);
    }
}
