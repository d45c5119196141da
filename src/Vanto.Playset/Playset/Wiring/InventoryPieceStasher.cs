using VantoSignalFlow;

namespace VantoPlayset.Pieces;

/// <summary>Gives a provided piece and its stack back to the inventory on a signal, and always passes the signal on.</summary>
public sealed class InventoryPieceStasher : SignalRelay
{
    [Authored] internal Component? m_PieceProvider;

    /// <summary>Offers the piece.</summary>
    public IPieceProvider? PieceProvider { get => m_PieceProvider.As<IPieceProvider>(); set => m_PieceProvider = value as Component; }

    /// <summary>The provided piece.</summary>
    public IPiece? Piece => PieceProvider?.Value.OrNull();

    protected override void OnSignal()
    {
        PieceUtil.Stash(Piece);
        RaiseSignal();
    }
}
