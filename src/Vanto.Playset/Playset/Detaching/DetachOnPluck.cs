using VantoPlayset.Core;
using VantoTouch;

namespace VantoPlayset.Sockets;

/// <summary>Keeps a piece until the finger has pulled far enough, in any direction or along one line.</summary>
public sealed class DetachOnPluck : Detacher
{
    [Authored] internal Transform? m_CoordinateSpace;
    [Authored] internal bool m_IsDirectional;
    [Authored] internal float m_Direction;
    [Authored] internal float m_Distance;

    /// <summary>Raised when a piece in the socket was grabbed.</summary>
    public event Action<Grabbable, Touch>? OnGrab;

    /// <summary>Raised when a piece was let go while it was still in the socket.</summary>
    public event Action<Grabbable, Touch>? OnRelease;

    /// <summary>Raised when a piece was plucked and has found its next place.</summary>
    public event Action<Socket, ISocketable>? OnDetach;

    /// <summary>Whose right-hand direction the line is measured from; without one, the scene's.</summary>
    public Transform? CoordinateSpace { get => m_CoordinateSpace.OrNull(); set => m_CoordinateSpace = value; }

    /// <summary>Whether only the pull along the line counts, in either sense.</summary>
    public bool IsDirectional { get => m_IsDirectional; set => m_IsDirectional = value; }

    /// <summary>The angle of the line in degrees, counter-clockwise.</summary>
    public float Direction { get => m_Direction; set => m_Direction = value; }

    /// <summary>How far the finger has to pull.</summary>
    public float Distance { get => m_Distance; set => m_Distance = value; }

    public override void Detach(Socket socket, ISocketable piece)
    {
        base.Detach(socket, piece);
        OnDetach?.Invoke(socket, piece);
    }

    protected override void OnGrabbed(Socket socket, ISocketable piece, Grabbable grabbable, Touch touch)
    {
        StartRoutine(DetectPluckAsync(socket, piece, grabbable, touch));
        OnGrab?.Invoke(grabbable, touch);
    }

    protected override void OnReleased(Socket socket, ISocketable piece, Grabbable grabbable, Touch touch) =>
        OnRelease?.Invoke(grabbable, touch);

    private IEnumerator DetectPluckAsync(Socket socket, ISocketable piece, Grabbable grabbable, Touch touch)
    {
        do
        {
            yield return null;
            if (!socket.Contains(piece) || grabbable.Touch != touch) yield break;
        }
        while (!Enabled || Counted(grabbable.Pull).LengthSquared() <= Distance * Distance);

        Detach(socket, piece);
    }

    private Vector2 Counted(Vector2 pull)
    {
        if (!IsDirectional) return pull;
        var axis = (CoordinateSpace?.Right.XY() ?? Vector2.UnitX).Rotated(Direction);
        return axis * Vector2.Dot(pull, axis);
    }
}
