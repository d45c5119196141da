using VantoPlayset.Pieces;
using VantoSignalFlow;

namespace VantoPlayset.Sockets;

/// <summary>Exchanges a socket's first piece for a provided one on a signal, and offers the old one to the next link.</summary>
public sealed class SocketContentSwapper : SignalRelay, ISocketableObjectProvider
{
    [Authored] internal Component? m_SocketProvider;
    [Authored] internal Component? m_ContentProvider;

    /// <summary>Offers the socket.</summary>
    public ISocket? SocketProvider { get => m_SocketProvider.As<ISocket>(); set => m_SocketProvider = value as Component; }

    /// <summary>Offers the new piece.</summary>
    public ISocketableObjectProvider? ContentProvider
    {
        get => m_ContentProvider.As<ISocketableObjectProvider>();
        set => m_ContentProvider = value as Component;
    }

    /// <summary>The piece that was swapped out last, which is in no socket until somebody takes it.</summary>
    public ISocketable? SocketableObject { get => field.OrNull(); set; }

    /// <summary>The provided socket.</summary>
    public Socket? Socket => SocketUtil.GetSocket(SocketProvider);

    /// <summary>The piece that would go.</summary>
    public ISocketable? ExistingContent => Socket?.GetFirstContent();

    /// <summary>The piece that would come.</summary>
    public ISocketable? ReplacingContent => ContentProvider?.Value.OrNull();

    ISocketable? ISocketableObjectProvider.Value => SocketableObject;

    protected override void OnSignal()
    {
        if (Socket is not { } socket || ExistingContent is not { } existing || ReplacingContent is not { } replacing) return;

        if (existing.Moveable is { } body) replacing.Moveable?.Position = body.Position;
        socket.Detach(existing);
        var carried = PieceUtil.DetachChild(existing as ISocket);
        socket.Attach(replacing);
        (SocketUtil.GetSocket(replacing) ?? SocketUtil.GetSocket(existing))?.Attach(carried);

        SocketableObject = existing;
        RaiseSignal();
    }
}
