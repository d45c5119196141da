using VantoPlayset.Core;

namespace VantoPlayset.Sockets;

/// <summary>Lowers a packing stack, until the top of its bottom piece is where the socket was.</summary>
public sealed class PackableStackMover : PackableStackFollower
{
    [Authored] internal float m_MotionResponse;
    [Authored] internal Moveable? m_Moveable;

    private Type? m_AnchorType;

    /// <summary>The body that is moved: the authored one, or the one on the socket's object.</summary>
    public Moveable? Moveable => m_Moveable.OrNull() ?? (m_Moveable = Socket?.Get<Moveable>());

    /// <summary>The class of the anchor by which the socket places pieces.</summary>
    public Type? AnchorType => m_AnchorType ??= SocketSnapper.FindInstance(Socket)?.AnchorType;

    /// <summary>Where the body was when the last piece came.</summary>
    public Vector2 InitialLocalSocketPosition { get; private set; }

    /// <summary>Where the top of that piece was then.</summary>
    public Vector2 InitialLocalAnchorPosition { get; private set; }

    /// <summary>Takes the present positions as those of the unpacked stack.</summary>
    public void InitializeMotion()
    {
        if (PackableStack is null || Moveable is not { } body) return;
        (InitialLocalSocketPosition, InitialLocalAnchorPosition) = (body.LocalPosition, GetLocalAnchorPosition());
    }

    /// <summary>Puts the body back at once.</summary>
    public void ResetMotion() => Moveable?.LocalPosition = InitialLocalSocketPosition;

    /// <summary>The point at which the next piece sits on the bottom one, in the space of the socket's parent.</summary>
    public Vector2 GetLocalAnchorPosition()
    {
        var top = SocketUtil.GetSocket(StackBase);
        var anchor = AnchorType is { } type ? AlignableUtil.GetAnchor(top?.GetFirstContent(), type) : null;
        var point = anchor?.Position ?? top?.Position ?? default;
        return Socket?.Transform.Parent?.PointToLocal(point.WithZ(0f)).XY() ?? point;
    }

    protected override void OnAuthored() => m_MotionResponse = 1f;

    protected override void OnActivated()
    {
        InitializeMotion();
        Socket?.OnDidAttach += OnAttach;
        Socket?.OnDidDetach += OnDetach;
        base.OnActivated();
    }

    protected override void OnDeactivated()
    {
        ResetMotion();
        Socket?.OnDidAttach -= OnAttach;
        Socket?.OnDidDetach -= OnDetach;
        base.OnDeactivated();
    }

    protected override void OnSignal()
    {
        if (Moveable is not { } body || PackableStack is not { BottomElement: not null, Progress: var progress }) return;
        var share = MotionCurve?.Evaluate(progress) ?? progress;
        var (from, to) = (InitialLocalAnchorPosition.Y, InitialLocalSocketPosition.Y);
        var error = IsUnpacked ? to - body.LocalPosition.Y : from + (to - from) * share - GetLocalAnchorPosition().Y;
        var step = new Vector2(0f, error * m_MotionResponse);

        // A piece that has just been slid in packed is put in place without anybody feeling it.
        if (IsPacked) body.LocalPosition += step;
        body.LocalVelocity = IsPacked ? default : step;
        body.ApplyVelocity();
        RaiseSignal();
    }

    private void OnAttach(Socket socket, ISocketable piece) => InitializeMotion();

    private void OnDetach(Socket socket, ISocketable piece) => ResetMotion();
}
