using VantoPlayset.Eating;
using VantoPlayset.Pieces;
using VantoPlayset.Sockets;

namespace Nestwick.Consumption;

/// <summary>Lets the empty cup fall where a full one was drunk by an eater at or below it.</summary>
public sealed class EmptyCupEatingObserver : Component, IEatObserver
{
    [Authored] internal Socket? m_AirSocket;
    [Authored] internal PieceSKUMap? m_CupMap;

    public void OnDidEat(IEater eater, IEdible edible)
    {
        if (edible is not IPiece { Moveable: { } drunk } full || !m_AirSocket.IsAlive()) return;
        if (m_CupMap?.GetMapping(full.SKU) is not { } mapping) return;
        if (PieceManager.Instance?.GetPiece(mapping.OutputSKU) is not { } empty) return;
        empty.Moveable?.Position = drunk.Position;
        m_AirSocket.Attach(empty);
    }
}
