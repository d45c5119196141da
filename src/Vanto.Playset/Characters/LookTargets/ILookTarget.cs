using VantoPlayset.Proximity;

namespace VantoPlayset.Looking;

/// <summary>A point that characters may look at.</summary>
public interface ILookTarget : IProximityPoint
{
    /// <summary>Whether it counts as present.</summary>
    bool IsActive { get; }
}
