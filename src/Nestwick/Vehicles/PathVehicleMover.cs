using Nestwick.Paths;
using VantoPlayset.Core;
using VantoPlayset.Spots.Vehicles;

namespace Nestwick.Spots.Vehicles;

/// <summary>Moves a body along a path from left to right, whose space is its parent's, and throws it back from the ends.</summary>
public sealed class PathVehicleMover : Component, IForceable
{
    // The body gets to an end by way of the scene's space, and far from the origin it may fall short by rounding.
    private const float EndSlack = 0.001f;

    [Authored] internal Path? m_Path;
    [Authored] internal PathVehicleWheel? m_Wheel;
    [Authored] internal float m_Mass;
    [Authored] internal float m_Friction;
    [Authored] internal float m_SpeedLimit;
    [Authored] internal float m_BounceForce;
    [Authored] internal float m_MinVelocity = 0.001f;
    [Authored] internal Moveable? m_Moveable;
    private PathVehicleDragger? m_Dragger;
    private Point m_PathPoint;
    private float m_PathVelocity;

    /// <summary>Where the body is in the scene.</summary>
    public Vector2 Position => Moveable?.Position ?? Transform.XY;

    /// <summary>How far along its path the vehicle is; setting it puts the vehicle there.</summary>
    public float Distance
    {
        get => m_PathPoint.Distance;
        set
        {
            if (Path is not { } path || !path.ContainsPoint(m_PathPoint)) return;

            m_PathPoint = path.GetDistancePointOnPath(value);
            m_PathPoint.Place(Moveable);
        }
    }

    private Moveable? Moveable => this.CachedInChildren(ref m_Moveable);

    private Path? Path => m_Path.OrNull();

    private PathVehicleWheel? Wheel => m_Wheel.OrNull();

    /// <summary>Replaces the velocity by what a push would give the standing vehicle.</summary>
    public void ApplyForce(Vector2 force)
    {
        if (m_Mass > 0f) SetVelocity(force / m_Mass);
    }

    /// <summary>Gives the vehicle as much of a velocity as lies along the path.</summary>
    public void SetVelocity(Vector2 velocity) => m_PathVelocity = m_PathPoint.InverseTransformVector(velocity).X;

    /// <summary>Turns a push to the right into one the way the vehicle is going, or if it stands, towards the path's middle.</summary>
    public void ApplyForceOnTap(Vector2 force)
    {
        if (Moveable is not { Velocity.X: var speed } body || Path is not { } path) return;

        var isLeftwards = MathF.Abs(speed) >= m_MinVelocity ? speed < 0f : body.LocalPosition.X >= (path.Start.X + path.End.X) / 2f;
        ApplyForce(isLeftwards ? -force : force);
    }

    /// <summary>Does one frame.</summary>
    public void UpdateMover()
    {
        if (Moveable is not { Position: var before } body || Path is not { } path || !path.ContainsPoint(m_PathPoint)) return;

        m_PathVelocity = Rolling.Slowed(m_PathVelocity, m_Friction);
        this.Cached(ref m_Dragger)?.ApplyDragger();
        m_PathVelocity = Maths.Clamp(m_PathVelocity, -m_SpeedLimit, m_SpeedLimit);
        m_PathVelocity = MathF.Max(m_PathVelocity, -m_PathPoint.Distance - (Wheel?.DistanceFromWheelBase ?? 0f));

        m_PathPoint = path.MovePoint(m_PathPoint, m_PathVelocity);
        m_PathPoint.Place(body);
        if (Wheel is { } wheel)
        {
            wheel.PathPoint = path.MovePoint(m_PathPoint, wheel.DistanceFromWheelBase);
            PathVehicleWheel.Roll(wheel.Rotatable, body.Velocity.X);
        }

        body.Velocity = body.Position - before;
    }

    protected override void OnEnabled()
    {
        if (Moveable is not { } body || Path is not { } path) return;

        m_PathPoint = path.GetClosestPointOnPath(path.Transform.PointToLocal(body.Transform.Position).XY());
        if (!path.ContainsPoint(m_PathPoint)) Log.Warning($"{this} is too far from its path, and will not move.", this);
        if (Wheel is { Moveable: { } hub } wheel) wheel.DistanceFromWheelBase = hub.Position.X - body.Position.X;
        body.OnDidMove += BounceOffEnds;
    }

    protected override void OnDisabled() => m_Moveable?.OnDidMove -= BounceOffEnds;

    private void BounceOffEnds(Moveable body, Vector2 delta)
    {
        if (Path is not { } path) return;

        var x = body.LocalPosition.X;
        if (x <= path.Start.X + EndSlack || x >= path.End.X - EndSlack) ApplyForce(-body.Velocity * m_BounceForce);
    }
}
