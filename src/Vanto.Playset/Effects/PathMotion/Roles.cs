using VantoPaths;

namespace VantoPlayset.PathMotion;

/// <summary>Hands out a body on a path.</summary>
public interface IPathBodyProvider
{
    /// <summary>The body.</summary>
    PathBody? Value { get; }
}

/// <summary>Hands out bodies on a path.</summary>
public interface IPathBodiesProvider
{
    /// <summary>The bodies.</summary>
    IReadOnlyList<PathBody>? Value { get; }
}

/// <summary>Hands out the cars of a train.</summary>
public interface IPathTrainCarsProvider
{
    /// <summary>The cars, from left to right.</summary>
    IReadOnlyList<PathTrainCar>? Value { get; }
}
