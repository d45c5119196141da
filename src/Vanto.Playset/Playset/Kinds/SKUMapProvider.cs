using VantoCore.Assignables;

namespace VantoPlayset.Pieces;

/// <summary>Offers a map of kinds that can be exchanged for another.</summary>
public sealed class SKUMapProvider : Component, ISKUMapProvider, IAssignable<PieceSKUMap?>
{
    [Authored] internal PieceSKUMap? m_SKUMap;

    public PieceSKUMap? Value => m_SKUMap.OrNull();

    public void Assign(PieceSKUMap? value) => m_SKUMap = value;
}
