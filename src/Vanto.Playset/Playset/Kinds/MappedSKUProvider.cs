using VantoSignalFlow;

namespace VantoPlayset.Pieces;

/// <summary>Offers the kind that another provider's kind turns into, and whether there is one. Either read draws.</summary>
public sealed class MappedSKUProvider : Component, ISKUProvider, IBoolProvider
{
    [Authored] internal Component? m_SKUProvider;
    [Authored] internal Component? m_SKUMapProvider;
    [Authored] internal bool m_IsInventorySupplyRequired;

    /// <summary>Offers the kind that goes in.</summary>
    public ISKUProvider? SKUProvider { get => m_SKUProvider.As<ISKUProvider>(); set => m_SKUProvider = value as Component; }

    /// <summary>Offers the map.</summary>
    public ISKUMapProvider? SKUMapProvider { get => m_SKUMapProvider.As<ISKUMapProvider>(); set => m_SKUMapProvider = value as Component; }

    /// <summary>Whether a kind that is out of stock counts as none.</summary>
    public bool IsInvetorySupplyRequired { get => m_IsInventorySupplyRequired; set => m_IsInventorySupplyRequired = value; }

    public string? Value
    {
        get
        {
            if (SKUProvider is not { } input || SKUMapProvider?.Value.OrNull()?.GetMapping(input.Value) is not { } mapping) return null;
            var sku = mapping.HasMultipleOutput
                ? ListSKUProvider.GetSKU(mapping.OutputList, m_IsInventorySupplyRequired)
                : mapping.OutputSKU;
            return m_IsInventorySupplyRequired && !PieceUtil.IsInStock(sku) ? null : sku;
        }
    }

    bool IBoolProvider.Value => !string.IsNullOrEmpty(Value);

    protected override void OnAuthored() => m_IsInventorySupplyRequired = true;
}
