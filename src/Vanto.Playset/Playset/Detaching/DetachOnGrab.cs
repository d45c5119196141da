using VantoPlayset.Core;
using VantoTouch;

namespace VantoPlayset.Sockets;

/// <summary>Lets a piece go when a finger takes it: at once, or when the touch has turned out to be more than a tap.</summary>
public sealed class DetachOnGrab : Detacher
{
    private const float TapReach = 0.1f;

    [Authored] internal DetachMode m_Mode;

    /// <summary>When a grabbed piece leaves.</summary>
    public enum DetachMode
    {
        /// <summary>Inside the grab.</summary>
        Immediate,

        /// <summary>Once the finger has moved or stayed too long for a tap.</summary>
        TapDeferred,
    }

    protected override void OnAuthored() => m_Mode = DetachMode.TapDeferred;

    protected override void OnGrabbed(Socket socket, ISocketable piece, Grabbable grabbable, Touch touch)
    {
        var isDeferred = m_Mode == DetachMode.TapDeferred && Object.ActiveInHierarchy;
        if (isDeferred) StartRoutine(DetachAfterTapExpires(socket, piece, grabbable, touch));
        else Detach(socket, piece);
    }

    private IEnumerator DetachAfterTapExpires(Socket socket, ISocketable piece, Grabbable grabbable, Touch touch)
    {
        while (grabbable.Touch == touch && touch.IsTap && grabbable.Pull.Length() < TapReach) yield return null;
        if (grabbable.IsGrabbed && socket.Contains(piece)) Detach(socket, piece);
    }
}
