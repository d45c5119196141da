namespace VantoPlayset.Core;

/// <summary>Asks anything for its body.</summary>
public static class MoveableUtil
{
    /// <summary>The item's body, or null if it has none.</summary>
    public static Moveable? GetMoveable(object? item) => (item as IMoveable)?.Moveable.OrNull();

    /// <summary>The transform of the item's body, or null if it has none.</summary>
    public static Transform? GetTransform(object? item) => GetMoveable(item)?.Transform;
}
