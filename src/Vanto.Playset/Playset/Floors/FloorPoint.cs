namespace VantoPlayset.Flooring;

/// <summary>The answer to a question about a floor; the default value is a miss.</summary>
/// <param name="Floor">The floor that was hit.</param>
/// <param name="Position">The point on it.</param>
/// <param name="Normal">Its unit normal there.</param>
public readonly record struct FloorPoint(IFloor? Floor, Vector2 Position, Vector2 Normal);
