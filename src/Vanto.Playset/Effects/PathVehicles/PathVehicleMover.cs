using VantoPaths;
using VantoPlayset.Core;
using VantoPlayset.Rigs;

namespace VantoPlayset.Spots.Vehicles;

/// <summary>Moves an axle along its path, downhill and after the finger, and stands a vehicle on it.</summary>
public sealed class PathVehicleMover : Component, IForceable
{
    [Authored] internal PathBodyTangent? m_Frame;
    [Authored] internal Rotatable? m_Rotatable;
    [Authored] internal Moveable? m_Moveable;
    [Authored] internal float m_Mass;
    [Authored] internal float m_Friction;
    [Authored] internal float m_Gravity;
    [Authored] internal float m_SpeedLimit;
    [Authored] internal Transform? m_FrontWheel, m_BackWheel;
    [Authored] internal float m_YOffset;
    private PathVehicleDragger? m_Dragger;

    /// <summary>The axle.</summary>
    public PathBodyTangent? Frame => m_Frame.OrNull();

    /// <summary>One end of the wheelbase.</summary>
    public Transform? FrontWheel => m_FrontWheel.OrNull();

    /// <summary>The other end of the wheelbase.</summary>
    public Transform? BackWheel => m_BackWheel.OrNull();

    /// <summary>The longest way that it goes in a frame.</summary>
    public float SpeedLimit { get => m_SpeedLimit; set => m_SpeedLimit = value; }

    /// <summary>Where the vehicle's body is in the scene.</summary>
    public Vector2 Position => Moveable?.Position ?? Transform.XY;

    private Moveable? Moveable => this.CachedInChildren(ref m_Moveable);

    public void ApplyForce(Vector2 force) => Frame?.ApplyForce(SpringMaths.Response(Frame.InverseTransformVector(force).X, m_Mass));

    /// <summary>Gives the axle as much of a velocity as lies along it.</summary>
    public void SetVelocity(Vector2 velocity) => Frame?.SetVelocity(Frame.InverseTransformVector(velocity).X);

    /// <summary>Does one frame.</summary>
    public void UpdateMover()
    {
        if (Frame is not { } axle) return;

        ApplyForce(new(0f, -m_Mass * m_Gravity));
        Rolling.Slow(axle, m_Friction);
        this.Cached(ref m_Dragger)?.ApplyDragger();
        axle.ClampVelocity(m_SpeedLimit);
        axle.ApplyBounds();
        axle.ApplyVelocity();

        MoveableAnchor.Pull(Moveable, axle.Midpoint + axle.Normal * m_YOffset, 1f);
        if (m_Rotatable.IsAlive()) Rolling.TurnTo(m_Rotatable, axle.Degrees);
    }
}
