using System.Drawing;

namespace VantoVectorGraphics;

/// <summary>The 148 colours that CSS knows by name.</summary>
internal static class NamedWebColorDictionary
{
    private static readonly Dictionary<string, Rgba32> s_Colors = Collect();

    /// <summary>The colour of a name, in any case.</summary>
    public static Rgba Find(string name) =>
        s_Colors.TryGetValue(name, out var color) ? color : throw new KeyNotFoundException($"Unknown color name ({name})");

    // .NET has the same list, but for the spelling "grey".
    private static Dictionary<string, Rgba32> Collect()
    {
        var colors = new Dictionary<string, Rgba32>(StringComparer.OrdinalIgnoreCase);
        foreach (var color in Enum.GetValues<KnownColor>().Select(Color.FromKnownColor))
        {
            if (color.IsSystemColor || color.A == 0) continue;
            colors[color.Name] = colors[color.Name.Replace("Gray", "Grey")] = new Rgba32(color.R, color.G, color.B);
        }

        return colors;
    }
}
