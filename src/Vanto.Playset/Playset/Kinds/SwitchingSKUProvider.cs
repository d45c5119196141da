using VantoSignalFlow;

namespace VantoPlayset.Pieces;

/// <summary>Draws kinds from one of several providers, and switches to the next on each signal.</summary>
public sealed class SwitchingSKUProvider : SignalReceiver, ISKUProvider, IIntProvider
{
    [Authored] internal Component?[]? m_SKUProviders;
    [Authored] internal int m_ActiveIndex;
    [Authored] internal bool m_IsInventorySupplyRequired;

    private List<ISKUProvider>? m_ValidatedSKUProviders;

    /// <summary>The entries that do offer kinds, gathered once.</summary>
    public IReadOnlyList<ISKUProvider> SKUProviders => m_ValidatedSKUProviders ??= [.. (m_SKUProviders ?? []).OfType<ISKUProvider>()];

    /// <summary>The place of the provider that is drawn from; any number is wrapped into the list.</summary>
    public int ActiveIndex { get => m_ActiveIndex; set => m_ActiveIndex = Wrapped(value); }

    /// <summary>The provider that is drawn from, if there is any.</summary>
    public ISKUProvider? ActiveSKUProvider => SKUProviders.Count == 0 ? null : SKUProviders[Wrapped(m_ActiveIndex)];

    /// <summary>Whether a kind that is out of stock makes it switch.</summary>
    public bool IsInventorySupplyRequired { get => m_IsInventorySupplyRequired; set => m_IsInventorySupplyRequired = value; }

    public string? Value => GetSKU(m_IsInventorySupplyRequired);

    int IIntProvider.Value => ActiveIndex;

    /// <summary>Draws a kind. If supply is required, it switches on until one is in stock, at most once round.</summary>
    public string? GetSKU(bool requireSupply)
    {
        var sku = ActiveSKUProvider?.Value;
        for (var i = 0; requireSupply && i < SKUProviders.Count && !string.IsNullOrEmpty(sku) && !PieceUtil.IsInStock(sku); i++)
        {
            ActiveIndex++;
            sku = ActiveSKUProvider?.Value;
        }

        return sku;
    }

    protected override void OnAuthored() => m_IsInventorySupplyRequired = true;

    protected override void OnSignal() => ActiveIndex++;

    private int Wrapped(int index) => PieceSKUList.WrappedIndex(index, SKUProviders.Count);
}
