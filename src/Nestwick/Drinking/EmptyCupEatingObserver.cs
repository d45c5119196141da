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
        if (edible is not IPiece { Moveable.Position: var place } full || m_CupMap?.GetMapping(full.SKU) is not { } mapping) return;

        // The full cup goes home only after the meal, and until then it may take up the last of a shared supply.
        if (!Drop(mapping.OutputSKU, place)) SocketManager.Instance?.DelayCall += () => Drop(mapping.OutputSKU, place);
    }

    private bool Drop(string? kind, Vector2 place)
    {
        if (!m_AirSocket.IsAlive() || PieceManager.Instance?.GetPiece(kind) is not { } empty) return false;
        empty.Moveable?.Position = place;
        m_AirSocket.Attach(empty);
        return true;
    }
}
