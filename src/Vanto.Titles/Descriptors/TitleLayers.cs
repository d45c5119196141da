using System.Reflection;
using VantoApp.Content;

namespace VantoTitles;

/// <summary>Looks layers up in the table that a title was made with, which may differ from that of the running app.</summary>
/// <typeparam name="TSelf">The title's look-up, which says by <see cref="DescriptorAtAttribute"/> where its descriptor lies.</typeparam>
/// <typeparam name="TDescriptor">What that descriptor has to be.</typeparam>
public abstract class TitleLayers<TSelf, TDescriptor> where TDescriptor : ContentInfo
{
    private static readonly string s_Path = typeof(TSelf).GetCustomAttribute<DescriptorAtAttribute>()?.ResourcePath ?? "";

    /// <summary>The names of the title's layers.</summary>
    /// <exception cref="InvalidOperationException">The app does not hold the title's descriptor, or that has no table.</exception>
    public static string?[] Map => Packaged.Load<TDescriptor>(s_Path)?.TagManager?.Layers
        ?? throw new InvalidOperationException($"There is no {typeof(TDescriptor).FullName} with a table of layers at \"{s_Path}\".");

    /// <inheritdoc cref="LayerMask.GetMask"/>
    public static int GetMask(params string[] layerNames) => LayerMask.GetMask(Map, layerNames);

    /// <inheritdoc cref="LayerMask.LayerToName"/>
    public static string? LayerToName(int layer) => LayerMask.LayerToName(Map, layer);

    /// <inheritdoc cref="LayerMask.NameToLayer"/>
    public static int NameToLayer(string layerName) => LayerMask.NameToLayer(Map, layerName);
}
