/*
 * Hooks each arriving piece's detach event, then follows its body's moves from departure until it
 * is in the water or about to enter a socket other than the pass-through one.
 */
using VantoPlayset.Core;
using VantoPlayset.Pieces;
using VantoPlayset.Sockets;

namespace VantoPlayset.Spots.Water;

/// <summary>Watches each piece that leaves its socket, and puts it into the pond if it comes down in the water.</summary>
public sealed class AttachToPond : SocketWatcher
{
    [Authored] internal Socket? m_PassThroughSocket;
    [Authored] internal PondDriver? m_PondDriver;

    protected override void OnPieceCame(Socket socket, ISocketable piece)
    {
        // Removing first keeps a single subscription if the piece comes again without having left.
        piece.Socketable?.OnWillDetach -= OnWillDetach;
        piece.Socketable?.OnWillDetach += OnWillDetach;
    }

    private void OnWillDetach(Socket socket, Socketable piece)
    {
        piece.OnWillDetach -= OnWillDetach;
        if (MoveableUtil.GetMoveable(piece.GetInParents<IPiece>()) is not { } body) return;
        // Clears what an earlier departure may have left hooked, so one move is not handled twice.
        EndWatch(piece);
        body.OnDidMove += OnDidMove;
        piece.OnWillAttach += OnWillAttach;
    }

    private void OnWillAttach(Socket socket, Socketable piece)
    {
        if (socket != m_PassThroughSocket) EndWatch(piece);
    }

    private void EndWatch(Socketable piece)
    {
        piece.OnWillAttach -= OnWillAttach;
        MoveableUtil.GetMoveable(piece.GetInParents<IPiece>())?.OnDidMove -= OnDidMove;
    }

    private void OnDidMove(Moveable body, Vector2 step)
    {
        if (!m_PondDriver.IsAlive() || !m_PondDriver.IsInWater(body)) return;
        // Unhooked before socketing, so that further moves in the water do not ask for another
        // socket.
        body.OnDidMove -= OnDidMove;
        if (body.GetInParents<IPiece>() is { } piece) m_PondDriver.SocketDriver?.TemporarilySocketPiece(piece);
    }
}
