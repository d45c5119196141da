using VantoPlayset.Sockets;
using VantoSignalFlow;

namespace VantoPlayset.Pieces;

/// <summary>Takes a piece of a provided kind from the inventory on a signal, and passes the signal on if it got one.</summary>
public sealed class InventoryPieceRetriever : SignalRelay, IPieceProvider, ISocketableObjectProvider
{
    [Authored] internal Component? m_SKUProvider;

    /// <summary>Offers the kind.</summary>
    public ISKUProvider? SKUProvider { get => m_SKUProvider.As<ISKUProvider>(); set => m_SKUProvider = value as Component; }

    /// <summary>What the last request brought.</summary>
    public IPiece? Piece { get => field.OrNull(); private set; }

    IPiece? IPieceProvider.Value => Piece;

    ISocketable? ISocketableObjectProvider.Value => Piece;

    protected override void OnSignal()
    {
        if (SKUProvider?.Value is not { Length: > 0 } sku || PieceManager.Instance is not { } manager) return;
        Piece = manager.GetPiece(sku);
        if (Piece is not null) RaiseSignal();
    }
}
