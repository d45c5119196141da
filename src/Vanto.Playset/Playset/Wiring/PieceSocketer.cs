using VantoPlayset.Sockets;
using VantoSignalFlow;

namespace VantoPlayset.Pieces;

/// <summary>Puts a provided piece into a provided socket on a signal, and passes the signal on if both exist.</summary>
public sealed class PieceSocketer : SignalRelay
{
    [Authored] internal Component? m_PieceProvider;
    [Authored] internal Component? m_SocketProvider;
    [Authored] internal Component? m_PositionProvider;

    /// <summary>Offers the piece.</summary>
    public IPieceProvider? PieceProvider { get => m_PieceProvider.As<IPieceProvider>(); set => m_PieceProvider = value as Component; }

    /// <summary>Offers the socket.</summary>
    public ISocket? SocketProvider { get => m_SocketProvider.As<ISocket>(); set => m_SocketProvider = value as Component; }

    /// <summary>Offers the point from which the piece enters the socket; without one it comes from where it is.</summary>
    public IVectorProvider? PositionProvider
    {
        get => m_PositionProvider.As<IVectorProvider>();
        set => m_PositionProvider = value as Component;
    }

    /// <summary>The provided piece.</summary>
    public IPiece? Piece => PieceProvider?.Value.OrNull();

    /// <summary>The provided socket.</summary>
    public Socket? Socket => SocketUtil.GetSocket(SocketProvider);

    protected override void OnSignal()
    {
        if (Socket is not { } socket || Piece is not { } piece) return;
        if (PositionProvider is { } start) piece.Moveable?.Position = start.Value.XY();
        socket.Attach(piece);
        RaiseSignal();
    }
}
