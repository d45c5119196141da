using VantoPlayset.Core;
using VantoSignalFlow;

namespace VantoPlayset.Sockets;

/// <summary>On a signal slides a stored piece in under a stack, fully packed, and passes the signal on if there was one.</summary>
public sealed class AttachStoredItem : SignalRelay
{
    [Authored] internal Component? m_AttachingCondition;
    [Authored] internal PackableStack? m_Stack;
    [Authored] internal Component? m_Storage;

    /// <summary>What has to be true, if anything.</summary>
    public IBoolProvider? AttachingCondition => m_AttachingCondition.As<IBoolProvider>();

    /// <summary>The store.</summary>
    public IStackedPieceStorage? Storage => m_Storage.As<IStackedPieceStorage>();

    /// <summary>Whether a signal would be followed now.</summary>
    public bool IsAttachingAllowed => m_Stack.OrNull()?.Socket is not null && AttachingCondition is not { Value: false };

    /// <summary>Moves an item to where a socket would place it, so that attaching it pushes nothing.</summary>
    public static void Align(Socket? socket, ISocketable? item)
    {
        if (socket is null || item is null) return;
        item.Moveable?.Position = socket.Position;
        AlignableUtil.Align(item, SocketSnapper.FindInstance(socket)?.AnchorType, socket.Position);
    }

    /// <summary>Puts an item under the stack in a socket. If it can carry nothing, the stack goes to whoever accepts it.</summary>
    public static void AttachItem(Socket? socket, ISocketable? item)
    {
        if (socket is null || item is null) return;
        var (pile, top) = (socket.GetFirstContent(), SocketUtil.GetSocket(item));
        socket.Detach(pile);
        socket.Attach(item);
        if (pile is null) return;

        Align(top, pile);
        (top ?? SocketManager.Instance?.FindAcceptingSocket(pile))?.Attach(pile);
    }

    protected override void OnSignal()
    {
        if (!IsAttachingAllowed || m_Stack is not { } stack || Storage?.Pop() is not { } item) return;
        Align(stack.Socket, item);
        AttachItem(stack.Socket, item);
        stack.SetProgress(1f, notifyDidPack: false);
        RaiseSignal();
    }
}
