using VantoPlayset.Flooring;

namespace VantoPlayset.Sockets;

/// <summary>Sends a piece that stands on a floor to that floor's socket.</summary>
public sealed class FlooredPieceAcceptor : PieceAcceptor
{
    public override Socket? GetAcceptingSocket(ISocketable piece) => FloorableUtil.GetFloorSegment(piece)?.Socket;
}
