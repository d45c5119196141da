namespace VantoPlayset.Core;

/// <summary>Something that stands for a turning part.</summary>
public interface IRotatable
{
    /// <summary>The turning part.</summary>
    Rotatable? Rotatable { get; }
}

/// <summary>Asks anything for its turning part.</summary>
public static class RotatableUtil
{
    /// <summary>The item's rotatable, or null if it has none.</summary>
    public static Rotatable? GetRotatable(object? item) => (item as IRotatable)?.Rotatable.OrNull();
}
