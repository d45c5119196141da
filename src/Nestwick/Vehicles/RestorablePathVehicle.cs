using VantoPlayset.Scene.Restoring;

namespace Nestwick.Spots.Vehicles;

/// <summary>Restores how far along its path a vehicle was, which its body alone would not keep.</summary>
public sealed class RestorablePathVehicle : RestorableObject
{
    [Authored] internal PathVehicleMover? m_Mover;

    private PathVehicleMover? Mover => m_Mover.OrNull();

    public override object SaveState() => new RestoreData(Mover?.Distance ?? 0f);

    public override void RestoreState(object? savedData)
    {
        if (savedData is RestoreData data) Mover?.Distance = data.Distance;
    }

    /// <summary>A vehicle's record.</summary>
    public sealed record RestoreData(float Distance);
}
