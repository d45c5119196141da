using VantoPlayset.Core;

namespace VantoPlayset.Spots.Vehicles;

/// <summary>Lets a finger pull a vehicle left and right, and press its body down.</summary>
[Requires(typeof(Grabbable), typeof(VehicleMover))]
public sealed class VehicleDragger : VehicleDraggerBase
{
    private VehicleMover? m_Mover;

    /// <summary>What rolls the vehicle.</summary>
    public VehicleMover? Mover => this.Cached(ref m_Mover);

    protected override Vector2 VehiclePosition => Transform.XY;

    /// <summary>Does one frame of the pull.</summary>
    public void UpdateDragger() => Drag();

    protected override void SetVelocity(Vector2 velocity) => Mover?.Velocity = velocity;

    protected override void OnEnabled()
    {
        foreach (var shape in Object.GetAllInChildren<Collider2D>()) shape.Enabled = false;
        base.OnEnabled();
    }
}
