using VantoPlayset.Pieces;
using VantoPlayset.Sockets;

namespace VantoPlayset.Spots.Water;

/// <summary>Lets a piece float at once that comes into its socket within the water, without having been let go there by a finger.</summary>
public sealed class FloatOnArrival : SocketWatcher
{
    [Authored] internal PondDriver? m_PondDriver;

    protected override void OnPieceCame(Socket socket, ISocketable piece)
    {
        if (m_PondDriver.OrNull() is not { } pond || piece is not IPiece { Moveable: { } body } swimmer) return;
        if (pond.IsInWater(body)) pond.SocketDriver?.TemporarilySocketPiece(swimmer);
    }
}
