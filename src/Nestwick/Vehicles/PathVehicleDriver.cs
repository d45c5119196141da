using VantoPlayset.Spots;
using VantoPlayset.Spots.Vehicles;

namespace Nestwick.Spots.Vehicles;

/// <summary>Runs a vehicle that hangs on a path by one wheel: the move, then the springs.</summary>
public sealed class PathVehicleDriver : SpotDriver
{
    [Authored] internal PathVehicleMover? m_Mover;
    [Authored] internal VehicleSuspension? m_Suspension;

    public override void UpdateDriver()
    {
        this.CachedInChildren(ref m_Mover)?.UpdateMover();
        this.CachedInChildren(ref m_Suspension)?.UpdateSuspension();
    }
}
