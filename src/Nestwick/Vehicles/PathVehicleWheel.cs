using Nestwick.Paths;
using VantoPlayset.Core;

namespace Nestwick.Spots.Vehicles;

/// <summary>A wheel that stays on the path a fixed way from its vehicle.</summary>
public sealed class PathVehicleWheel : Component
{
    private const float LeastRadius = 0.01f;

    [Authored] internal Moveable? m_Moveable;
    [Authored] internal Rotatable? m_Rotatable;
    private Point m_PathPoint;

    /// <summary>How far along the path the wheel is ahead of the vehicle.</summary>
    public float DistanceFromWheelBase { get; set; }

    /// <summary>The hub; unless authored, the first body at or below the object.</summary>
    public Moveable? Moveable => this.CachedInChildren(ref m_Moveable);

    /// <summary>What turns, found likewise.</summary>
    public Rotatable? Rotatable => this.CachedInChildren(ref m_Rotatable);

    /// <summary>The wheel's place; writing it moves the hub there.</summary>
    public Point PathPoint
    {
        get => m_PathPoint;
        set
        {
            m_PathPoint = value;
            value.Place(Moveable);
        }
    }

    /// <summary>Turns a part like a wheel that rolls a distance to the right, however short its arm.</summary>
    internal static void Roll(Rotatable? part, float distance)
    {
        part?.AngularVelocity = -distance / MathF.Max(part.Length, LeastRadius);
        part?.ApplyVelocity();
    }
}
