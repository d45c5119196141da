using VantoUtils;

namespace VantoPlayset.Pieces;

/// <summary>Says what a kind turns into, by the mappings on this object and below it.</summary>
public sealed class PieceSKUMap : Component
{
    private Dictionary<string, PieceSKUMapping>? m_Mappings;

    /// <summary>The first mapping that takes a kind, or null.</summary>
    public PieceSKUMapping? GetMapping(string? sku) => string.IsNullOrEmpty(sku) ? null : (m_Mappings ??= Gather()).GetValueOrDefault(sku);

    private Dictionary<string, PieceSKUMapping> Gather()
    {
        var mappings = new Dictionary<string, PieceSKUMapping>();
        foreach (var mapping in Object.GetAllInChildren<PieceSKUMapping>())
        {
            foreach (var sku in mapping.GetInput())
            {
                if (!mappings.TryAdd(sku, mapping)) Log.Warning($"{TypeUtil.GetType(sku)} is already mapped", mapping);
            }
        }

        return mappings;
    }
}
