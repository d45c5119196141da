using VantoKinlo.Colors;
using VantoKinlo.Identifiers;

namespace VantoKinlo.Creator;

/// <summary>Look-ups made from authored lists, in which entries without an id do not count.</summary>
internal static class IdLookups
{
    /// <summary>The entries by id; a later one replaces an earlier one.</summary>
    public static Dictionary<string, T> MapById<T>(this IEnumerable<T> entries, Func<T, string?> idOf)
    {
        var map = new Dictionary<string, T>();
        foreach (var entry in entries)
        {
            if (idOf(entry) is { Length: > 0 } id) map[id] = entry;
        }
        return map;
    }

    public static HashSet<string> IdSet(this IEnumerable<IIdentifiable?> assets) =>
        [.. assets.Select(static asset => asset?.Identifier).OfType<string>().Where(static id => id.Length > 0)];

    /// <summary>Where the swatch of an id stands in a palette; -1 if it is not there.</summary>
    public static int IndexOfSwatch(this IColorPalette palette, string? swatchId) =>
        palette.Swatches?.FindIndex(swatch => swatch is not null && swatch.Identifier == swatchId) ?? -1;
}
