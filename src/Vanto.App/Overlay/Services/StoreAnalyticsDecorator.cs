using System.Globalization;
using VantoCore.Resources;

namespace VantoStore;

/// <summary>Makes the properties of an event fit for a back end that takes only texts.</summary>
public static class StoreAnalyticsDecorator
{
    /// <summary>A new dictionary with the same keys and each value as a text; a reference that leads nowhere is null.</summary>
    public static Dictionary<string, object?> DecorateEventInfo(Dictionary<string, object?>? eventInfo) =>
        eventInfo?.ToDictionary(entry => entry.Key, object? (entry) => TextOf(entry.Value)) ?? [];

    private static string? TextOf(object? value) => value switch
    {
        IResourceReference { Guid: [_, ..] guid, AssetPath: [_, ..] path } when value.IsAlive() =>
            $"{guid} ({System.IO.Path.GetFileNameWithoutExtension(path)})",
        IResourceReference => null,
        IEnumerable<string> texts => string.Join(',', texts),
        _ => Convert.ToString(value, CultureInfo.InvariantCulture),
    };
}
