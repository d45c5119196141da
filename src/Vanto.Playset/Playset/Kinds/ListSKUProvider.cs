using VantoSignalFlow;

namespace VantoPlayset.Pieces;

/// <summary>Offers the kinds of a list in turn, and signals after each draw.</summary>
public sealed class ListSKUProvider : SignalSource, ISKUProvider
{
    [Authored] internal PieceSKUList? m_List;
    [Authored] internal bool m_IsInventorySupplyRequired;

    /// <summary>What is drawn from.</summary>
    public PieceSKUList? List { get => m_List.OrNull(); set => m_List = value; }

    /// <summary>Whether kinds that are out of stock are passed over.</summary>
    public bool IsInventorySupplyRequired { get => m_IsInventorySupplyRequired; set => m_IsInventorySupplyRequired = value; }

    public string? Value
    {
        get
        {
            var sku = GetSKU(List, m_IsInventorySupplyRequired);
            RaiseSignal();
            return sku;
        }
    }

    /// <summary>Draws the next kind of a list. If supply is required and nothing is in stock, the answer is out of stock too.</summary>
    public static string? GetSKU(PieceSKUList? list, bool requireSupply)
    {
        if (!list.IsAlive()) return null;
        var sku = list.GetNext();
        for (var i = 0; requireSupply && i < list.Count && !PieceUtil.IsInStock(sku); i++) sku = list.GetNext();
        return sku;
    }

    protected override void OnAuthored() => m_IsInventorySupplyRequired = true;
}
