namespace VantoPlayset.Spots.Vehicles;

/// <summary>Lets a finger pull a vehicle along its path.</summary>
public sealed class PathVehicleDragger : VehicleDraggerBase
{
    private PathVehicleMover? m_Mover;

    /// <summary>What moves the vehicle.</summary>
    public PathVehicleMover? Mover => this.Cached(ref m_Mover);

    protected override Vector2 VehiclePosition => Mover?.Position ?? Transform.XY;

    /// <summary>Does one frame of the pull.</summary>
    public void ApplyDragger() => Drag();

    protected override void SetVelocity(Vector2 velocity) => Mover?.SetVelocity(velocity);
}
