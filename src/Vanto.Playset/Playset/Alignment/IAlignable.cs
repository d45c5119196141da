namespace VantoPlayset.Core;

/// <summary>Something that can be placed by its contact points.</summary>
public interface IAlignable : IMoveable
{
    /// <summary>The keeper of those points.</summary>
    Alignable? Alignable { get; }
}
