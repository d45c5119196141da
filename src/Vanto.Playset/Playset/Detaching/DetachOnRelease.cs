using VantoPlayset.Core;
using VantoTouch;

namespace VantoPlayset.Sockets;

/// <summary>Has its socket hold a piece only for as long as a finger does.</summary>
public sealed class DetachOnRelease : Detacher
{
    protected override void OnPieceCame(Socket socket, ISocketable piece)
    {
        if (GrabbableUtil.IsGrabbed(piece)) base.OnPieceCame(socket, piece);
        else Detach(socket, piece);
    }

    protected override void OnReleased(Socket socket, ISocketable piece, Grabbable grabbable, Touch touch)
    {
        // A scene that is switched off releases what is held when its acceptors are gone: set free, the piece would outlive it.
        if (IsActiveAndEnabled) Detach(socket, piece);
    }

    protected override void OnEnabled()
    {
        base.OnEnabled();
        if (Socket is { IsEmpty: false }) SocketManager.Instance?.DelayCall += DetachReleased;
    }

    private void DetachReleased()
    {
        if (!IsActiveAndEnabled || Socket is not { } socket) return;
        foreach (var piece in socket.WalkContents())
        {
            if (!GrabbableUtil.IsGrabbed(piece)) Detach(socket, piece);
        }
    }
}
