namespace VantoApp.Content;

/// <summary>Looks layers up in a content's own table of names, normally its <see cref="TagManager.Layers"/>.</summary>
public static class LayerMask
{
    /// <summary>The first layer of exactly this name, or -1.</summary>
    public static int NameToLayer(string?[] map, string? name) => Array.IndexOf(map, name);

    /// <summary>The name of a layer: empty beyond the table, null for an unnamed one.</summary>
    public static string? LayerToName(string?[] map, int layer)
    {
        if (layer is < 0 or >= RenderLayers.Count) Log.Error($"Layer index is out of bounds: {layer}");
        return layer < 0 || layer >= map.Length ? "" : map[layer];
    }

    /// <summary>The platform's mask of some layers; one that the table or the platform does not name adds nothing.</summary>
    public static int GetMask(string?[] map, params string[] names) =>
        RenderLayers.MaskOf([.. names.Select(name => RenderLayers.NameOf(NameToLayer(map, name)))]);
}
