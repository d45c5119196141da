namespace VantoPlayset.Proximity;

/// <summary>Something that a proximity map can find.</summary>
public interface IProximityPoint
{
    /// <summary>The position in the scene.</summary>
    Vector2 Position { get; }
}
