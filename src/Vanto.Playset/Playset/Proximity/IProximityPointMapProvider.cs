namespace VantoPlayset.Proximity;

/// <summary>Knows which map a point belongs in.</summary>
public interface IProximityPointMapProvider
{
    /// <summary>Raised with the previous and the present map.</summary>
    event Action<ProximityPointMap<IProximityPoint>?, ProximityPointMap<IProximityPoint>?>? MapDidChange;

    /// <summary>The present map.</summary>
    ProximityPointMap<IProximityPoint>? ProximityPointMap { get; }
}
