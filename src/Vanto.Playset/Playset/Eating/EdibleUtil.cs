namespace VantoPlayset.Eating;

/// <summary>Asks anything whether it is food.</summary>
public static class EdibleUtil
{
    /// <summary>Whether characters may eat the item.</summary>
    public static bool IsEdible(object? item) => item is IEdible { IsEdible: true };
}
