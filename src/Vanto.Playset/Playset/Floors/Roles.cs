using VantoPlayset.Core;

namespace VantoPlayset.Flooring;

/// <summary>Something to stand on.</summary>
public interface IFloor
{
    /// <summary>The point of the floor at a scene x.</summary>
    FloorPoint GetFloorAt(float x);

    /// <summary>The point at which a step from one place to another crosses the floor.</summary>
    FloorPoint GetFloorBetween(Vector2 a, Vector2 b);
}

/// <summary>Something that can stand on a floor.</summary>
public interface IFloorable : IAlignable
{
    /// <summary>Its side of standing.</summary>
    Floorable? Floorable { get; }
}
