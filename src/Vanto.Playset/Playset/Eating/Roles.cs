using VantoCore.Depth;
using VantoPlayset.Proximity;
using VantoPlayset.Sockets;

namespace VantoPlayset.Eating;

/// <summary>Something that may be food.</summary>
public interface IEdible : ISocketable
{
    /// <summary>Whether characters may eat it.</summary>
    bool IsEdible { get; }

    /// <summary>The colours of its crumbs.</summary>
    Rgba[] EdibleColors { get; }
}

/// <summary>A mouth, or anything else that takes food.</summary>
public interface IEater : IProximityPoint
{
    /// <summary>The depth layer of the mouth, which says what is in front of it.</summary>
    Layer? MouthLayer { get; }

    /// <summary>The depth layer in which the crumbs fly.</summary>
    Layer? SplatLayer { get; }

    /// <summary>Has a meal; taking the food out of the scene is up to the caller.</summary>
    void Eat(IEdible edible);
}

/// <summary>Reacts to the meals of an eater at or below it.</summary>
public interface IEatObserver
{
    /// <summary>Runs after the eater has eaten.</summary>
    void OnDidEat(IEater eater, IEdible edible);
}
