using VantoPlayset.Core;

namespace VantoPlayset.Spots.Vehicles;

/// <summary>A round wheel: a rotatable whose arm is its radius.</summary>
public sealed class PathVehicleWheel : Component, IPathVehicleWheel
{
    [Authored] internal Rotatable? m_Rotatable;

    /// <summary>What turns.</summary>
    public Rotatable? Rotatable => m_Rotatable.OrNull();

    public float Radius { get => Rotatable?.Length ?? 0f; set => Rotatable?.Length = value; }

    public void UpdateWheel(float pathVelocity) => Rolling.Roll(Rotatable, pathVelocity);
}
