namespace VantoPlayset.Sockets;

/// <summary>Cuts a stack that has just come where it reaches into a forbidden place. What is cut off goes on from where it was.</summary>
public abstract class PlacePruner : StackPruner
{
    /// <summary>Where the last piece was just before it came.</summary>
    public Vector2 PreviousPiecePosition { get; set; }

    /// <summary>How fast it was then.</summary>
    public Vector2 PreviousPieceVelocity { get; set; }

    protected override void OnEnabled()
    {
        base.OnEnabled();
        StackBase?.OnWillAttachInChildren += OnWillAttach;
    }

    protected override void OnDisabled()
    {
        base.OnDisabled();
        m_StackBase?.OnWillAttachInChildren -= OnWillAttach;
    }

    /// <summary>Whether a socket may carry nothing where it is.</summary>
    protected abstract bool IsForbidden(Socket socket);

    protected override void OnDidAttach(Socket socket, ISocketable piece)
    {
        // From the newcomer, and not from the socket's first piece: a floor holds many stacks.
        if (!socket.Contains(piece) || piece.Moveable is not { } body) return;
        for (var top = SocketUtil.GetSocket(piece); top is { IsEmpty: false }; top = SocketUtil.GetSocket(top.GetFirstContent()))
        {
            if (!IsForbidden(top) || !PruneUtil.CanDetachContents(top, StackBase)) continue;
            ThrowOffContents(top, body.Position - PreviousPiecePosition, PreviousPieceVelocity);
            return;
        }
    }

    private void OnWillAttach(Socket socket, ISocketable piece) =>
        (PreviousPiecePosition, PreviousPieceVelocity) = (piece.Moveable?.Position ?? default, piece.Moveable?.Velocity ?? default);

    private void ThrowOffContents(Socket socket, Vector2 jump, Vector2 velocity)
    {
        foreach (var piece in socket.WalkContents())
        {
            if (piece.Moveable is { } body) (body.Position, body.Velocity) = (body.Position - jump, velocity);
            if (Destination is { } destination) destination.Attach(piece);
            else DetacherUtil.Detach(socket, piece);
        }
    }
}

/// <summary>Cuts a stack where it reaches behind a blocker.</summary>
public sealed class PruneBlockedStack : PlacePruner
{
    [Authored] internal SocketBlockerMap? m_BlockerMap;

    /// <summary>The authored map, or the nearest at or above the pruner.</summary>
    public SocketBlockerMap? BlockerMap => this.CachedInParents(ref m_BlockerMap);

    protected override bool IsForbidden(Socket socket) => BlockerMap?.IsBlocked(socket) == true;
}

/// <summary>Cuts a stack where it rises above the view. Give it a destination, or a snapping acceptor hands the piece back.</summary>
public sealed class PruneOffscreenStack : PlacePruner
{
    [Authored] internal Camera? m_Camera;

    /// <summary>The authored camera, or the main one.</summary>
    public Camera? Camera => m_Camera.OrNull() ?? (m_Camera = Camera.Main);

    /// <summary>The authored socket, or the nearest at or above the pruner.</summary>
    public override Socket? StackBase => this.CachedInParents(ref m_StackBase);

    protected override bool IsForbidden(Socket socket) => socket.Position.Y > Camera?.ViewportToScene(Vector2.One).Y;
}
