namespace VantoPlayset.Flooring;

/// <summary>Asks anything whether it stands on a floor.</summary>
public static class FloorableUtil
{
    /// <summary>The item's side of standing, or null if it has none.</summary>
    public static Floorable? GetFloorable(object? item) => (item as IFloorable)?.Floorable.OrNull();

    /// <summary>The segment that the item stands on, or null.</summary>
    public static FloorSegment? GetFloorSegment(object? item) => GetFloorable(item)?.CurrentFloor as FloorSegment;

    /// <summary>Whether the item stands on a floor.</summary>
    public static bool IsFloored(object? item) => GetFloorable(item)?.CurrentFloor is not null;
}
