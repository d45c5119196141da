namespace VantoPlayset.Proximity;

/// <summary>Says what a point that was found stands for.</summary>
public interface IProximityPointProcessor
{
    /// <summary>The thing to report in place of the point, or null to drop it.</summary>
    object? ProcessPoint(IProximityPoint point);
}
