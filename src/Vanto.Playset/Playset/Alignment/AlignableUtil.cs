namespace VantoPlayset.Core;

/// <summary>Asks anything for its contact points.</summary>
public static class AlignableUtil
{
    /// <summary>The keeper of the item's points, or null if it has none.</summary>
    public static Alignable? GetAlignable(object? item) => (item as IAlignable)?.Alignable.OrNull();

    /// <summary>The item's anchor of a class, or null.</summary>
    public static AlignableAnchor? GetAnchor(object? item, Type? anchorType) => GetAlignable(item)?.GetAnchor(anchorType);

    /// <summary>Moves the item so that its anchor of a class lies on a point, if it has one.</summary>
    public static void Align(object? item, Type? anchorType, Vector2 point) =>
        GetAlignable(item)?.AlignAnchorWithPoint(GetAnchor(item, anchorType), point);
}
