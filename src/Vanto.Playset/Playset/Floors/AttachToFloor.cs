using VantoPlayset.Flooring;

namespace VantoPlayset.Sockets;

/// <summary>Hands each piece of its socket to the floor's own socket as soon as it stands on one.</summary>
public sealed class AttachToFloor : SocketWatcher
{
    protected override void OnPieceCame(Socket socket, ISocketable piece)
    {
        if (FloorableUtil.GetFloorable(piece) is not { } floorable || Attach(floorable.CurrentFloor, piece)) return;
        floorable.OnDidApplyFloor += OnApplyFloor;
    }

    protected override void OnPieceLeft(ISocketable piece) => FloorableUtil.GetFloorable(piece)?.OnDidApplyFloor -= OnApplyFloor;

    private static void OnApplyFloor(Floorable floorable, FloorPoint point) => Attach(point.Floor, floorable.GetInParents<ISocketable>());

    private static bool Attach(IFloor? floor, ISocketable? piece)
    {
        if (SocketUtil.GetSocket(floor) is not { } socket) return false;
        socket.Attach(piece);
        return true;
    }
}
