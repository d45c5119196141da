namespace Engine;

/// <summary>The names of the render layers, and masks with one bit for each layer.</summary>
public static class RenderLayers
{
    /// <summary>How many layers there are.</summary>
    public const int Count = 32;

    private static readonly PerRun<string?[]> s_Names = new(() => ["Default", .. new string?[Count - 1]]);

    /// <summary>Names a layer; at first only layer 0 has a name, "Default".</summary>
    public static void SetName(int layer, string? name) => s_Names.Value[layer] = name;

    /// <summary>The name of a layer; empty if it has none or does not exist.</summary>
    public static string NameOf(int layer) => layer is >= 0 and < Count ? s_Names.Value[layer] ?? "" : "";

    /// <summary>The first layer of a name, or -1.</summary>
    public static int IndexOf(string? name) => string.IsNullOrEmpty(name) ? -1 : Array.IndexOf(s_Names.Value, name);

    /// <summary>The mask of some layers; a name that no layer has adds nothing.</summary>
    public static int MaskOf(params ReadOnlySpan<string?> names)
    {
        var mask = 0;
        foreach (var name in names)
        {
            if (IndexOf(name) is >= 0 and var layer) mask |= 1 << layer;
        }

        return mask;
    }
}
