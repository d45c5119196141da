using VantoPlayset.Core;
using VantoTouch;

namespace VantoPlayset.Sockets;

/// <summary>Makes the pieces that come into a socket handles of another object: the finger that holds one holds that too.</summary>
public sealed class SocketContentsGrabForwarder : Component
{
    [Authored] internal Socket? m_Socket;
    [Authored] internal Grabbable? m_Grabbable;

    /// <summary>The socket; setting it subscribes at once, enabled or not.</summary>
    public Socket? Socket
    {
        get => m_Socket.OrNull();
        set
        {
            Unsubscribe();
            m_Socket = value;
            Subscribe();
        }
    }

    /// <summary>What is held through the pieces.</summary>
    public Grabbable? Grabbable { get => m_Grabbable.OrNull(); set => m_Grabbable = value; }

    protected override void OnEnabled() => Subscribe();

    protected override void OnDisabled() => Unsubscribe();

    private void Subscribe()
    {
        Unsubscribe();
        m_Socket?.OnDidAttach += OnAttach;
        m_Socket?.OnDidDetach += OnDetach;
    }

    private void Unsubscribe()
    {
        m_Socket?.OnDidAttach -= OnAttach;
        m_Socket?.OnDidDetach -= OnDetach;
    }

    private void OnAttach(Socket socket, ISocketable content)
    {
        Forget(content);
        GrabbableUtil.AddGrabAction(content, OnGrab);
        GrabbableUtil.AddReleaseAction(content, OnRelease);
    }

    private void OnDetach(Socket socket, ISocketable content)
    {
        Forget(content);
        Grabbable?.Release(GrabbableUtil.GetGrabbable(content)?.Touch);
    }

    private void Forget(ISocketable content)
    {
        GrabbableUtil.RemoveGrabAction(content, OnGrab);
        GrabbableUtil.RemoveReleaseAction(content, OnRelease);
    }

    private void OnGrab(Grabbable handle, Touch touch)
    {
        // An earlier listener of the same grab may have pulled the piece out, and then no release would follow.
        if (Socket is not { } socket || !handle.Transform.IsAtOrBelow(socket.Transform)) return;
        if (IsActiveAndEnabled && Grabbable is { IsGrabbed: false } target) target.Grab(handle.Camera, touch);
    }

    private void OnRelease(Grabbable handle, Touch touch) => Grabbable?.Release(touch);
}
