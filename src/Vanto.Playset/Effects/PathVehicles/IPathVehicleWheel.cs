namespace VantoPlayset.Spots.Vehicles;

/// <summary>A wheel of a vehicle on a path.</summary>
public interface IPathVehicleWheel
{
    /// <summary>The radius in the scene.</summary>
    float Radius { get; set; }

    /// <summary>Turns for a frame in which the vehicle has come this far along the path.</summary>
    void UpdateWheel(float pathVelocity);
}
