using VantoPlayset.Sockets;

namespace Nestwick.Holding;

/// <summary>Keeps the snapping acceptor on its object from putting into a hand what may not be held.</summary>
public sealed class HoldingValidation : Component
{
    private SnappingPieceAcceptor? m_SnappingPieceAcceptor;

    /// <summary>False only for a piece that is not holdable and a socket that is part of a held stack.</summary>
    public static bool IsValidSocket(Socket socket, ISocketable piece) =>
        socket.Get<HoldingSocket>() is not { Enabled: true } || piece.Socketable?.Get<Holdable>() is not null;

    protected override void OnEnabled()
    {
        OnDisabled();
        this.Cached(ref m_SnappingPieceAcceptor)?.Validation += IsValidSocket;
    }

    protected override void OnDisabled() => m_SnappingPieceAcceptor?.Validation -= IsValidSocket;
}
