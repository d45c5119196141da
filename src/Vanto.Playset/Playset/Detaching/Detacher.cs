using VantoPlayset.Core;
using VantoTouch;

namespace VantoPlayset.Sockets;

/// <summary>Hears the fingers on the pieces in its socket, to decide when one leaves. A socket without any keeps its pieces.</summary>
public abstract class Detacher : SocketWatcher
{
    private Action<Grabbable, Touch> GrabHandler => field ??= (grabbable, touch) =>
    {
        if (Socket is { } socket && grabbable.GetInParents<ISocketable>() is { } piece) OnGrabbed(socket, piece, grabbable, touch);
    };

    private Action<Grabbable, Touch> ReleaseHandler => field ??= (grabbable, touch) =>
    {
        if (Socket is { } socket && grabbable.GetInParents<ISocketable>() is { } piece) OnReleased(socket, piece, grabbable, touch);
    };

    /// <summary>Sends a piece on to its next place.</summary>
    public virtual void Detach(Socket socket, ISocketable piece) => DetacherUtil.Detach(socket, piece);

    /// <summary>Runs when a finger has taken hold of a piece in the socket.</summary>
    protected virtual void OnGrabbed(Socket socket, ISocketable piece, Grabbable grabbable, Touch touch) { }

    /// <summary>Runs when a finger has let go of a piece in the socket.</summary>
    protected virtual void OnReleased(Socket socket, ISocketable piece, Grabbable grabbable, Touch touch) { }

    protected override void OnPieceCame(Socket socket, ISocketable piece) => Watch(piece);

    protected sealed override void OnPieceLeft(ISocketable piece)
    {
        GrabbableUtil.RemoveGrabAction(piece, GrabHandler);
        GrabbableUtil.RemoveReleaseAction(piece, ReleaseHandler);
    }

    protected override void OnEnabled()
    {
        base.OnEnabled();
        if (Socket is not { } socket) return;
        foreach (var piece in socket.WalkContents()) Watch(piece);
    }

    private void Watch(ISocketable piece)
    {
        OnPieceLeft(piece);
        GrabbableUtil.AddGrabAction(piece, GrabHandler);
        GrabbableUtil.AddReleaseAction(piece, ReleaseHandler);
    }
}
