using VantoPlayset.Pieces;

namespace VantoPlayset.Sockets;

/// <summary>Lets the inventory be a store: pieces go home, and a provider says which kind comes out.</summary>
public sealed class PieceInventoryStorage : Component, IStackedPieceStorage
{
    [Authored] internal Component? m_SKUProvider;

    /// <summary>Offers the kind.</summary>
    public ISKUProvider? SKUProvider { get => m_SKUProvider.As<ISKUProvider>(); set => m_SKUProvider = value as Component; }

    public void Push(ISocketable? piece) => PieceUtil.Stash(piece as IPiece);

    public ISocketable? Pop() => SKUProvider?.Value is { } kind ? PieceManager.Instance?.GetPiece(kind) : null;
}
