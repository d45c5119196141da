using Nestwick.Rigs.Behaviours;
using VantoPlayset.Core;
using VantoPlayset.Pieces;
using VantoPlayset.Sockets;

namespace Nestwick.Consumption;

/// <summary>Exchanges the cup for the kind that a map names. Only the consumers after it see the new one.</summary>
public sealed class SwapCupBeforeConsuming : CupWorker, IPieceConsumer
{
    [Authored] internal PieceSKUMap? m_CupMap;

    public void BeginConsume()
    {
        if (Cup is not { } old || m_CupSocket is not { } socket || PieceManager.Instance is not { } manager) return;
        if (m_CupMap?.GetMapping(old.SKU) is not { } mapping) return;

        // A finger cannot be handed on to the new cup, so it takes the old one along.
        if (GrabbableUtil.IsGrabbed(old))
        {
            DetacherUtil.Detach(socket, old);
            return;
        }

        // The old one goes home first: both kinds may share a supply that is used up.
        socket.Detach(old);
        PieceUtil.StashOrDestroy(old);
        if (manager.GetPiece(mapping.OutputSKU) is not { } fresh) return;
        fresh.Moveable?.Position = socket.Position;
        socket.Attach(fresh);
        InCup<FillingCup>()?.Progress = 0f;
    }

    public void EndConsume() { }
}
