namespace VantoPlayset.Sockets;

/// <summary>Watches a stack, and throws off a piece that breaks a rule, with all above it.</summary>
public abstract class StackPruner : Component
{
    [Authored] internal Socket? m_StackBase;
    [Authored] internal Socket? m_Destination;

    /// <summary>The socket at the bottom of the stack.</summary>
    public virtual Socket? StackBase => m_StackBase.OrNull();

    /// <summary>Where pieces are thrown; without one, to whoever accepts them.</summary>
    public Socket? Destination => m_Destination.OrNull();

    protected override void OnEnabled() => StackBase?.OnDidAttachInChildren += OnDidAttach;

    protected override void OnDisabled() => m_StackBase?.OnDidAttachInChildren -= OnDidAttach;

    /// <summary>Applies the rule after a piece has come into a socket of the stack.</summary>
    protected abstract void OnDidAttach(Socket socket, ISocketable piece);

    /// <summary>The piece that stands on another.</summary>
    protected static ISocketable? Above(ISocketable piece) => SocketUtil.GetSocket(piece)?.GetFirstContent();

    /// <summary>Throws a piece off as it is, and tells whether that was allowed.</summary>
    protected bool TryThrowOff(ISocketable piece)
    {
        if (!PruneUtil.CanDetachContents(piece.Socketable?.Socket, StackBase)) return false;
        (Destination ?? SocketManager.Instance?.FindAcceptingSocket(piece))?.Attach(piece);
        return true;
    }
}
