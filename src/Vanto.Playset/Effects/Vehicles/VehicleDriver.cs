namespace VantoPlayset.Spots.Vehicles;

/// <summary>Runs a vehicle that rolls left and right: the finger's pull, the roll, the springs.</summary>
[Requires(typeof(VehicleDragger))]
public sealed class VehicleDriver : VehicleDriverBase
{
    [Authored] internal VehicleDragger? m_Dragger;
    [Authored] internal VehicleMover? m_Mover;

    /// <summary>What pulls it; unless authored, the one on the object.</summary>
    public VehicleDragger? Dragger => this.Cached(ref m_Dragger);

    /// <summary>What rolls it; unless authored, the one on the object.</summary>
    public VehicleMover? Mover => this.Cached(ref m_Mover);

    public override void UpdateDriver()
    {
        Dragger?.UpdateDragger();
        Mover?.UpdateMover();
        UpdateSuspension();
    }

    private protected override void Push(Vector2 force) => Mover?.ApplyForce(force);
}
