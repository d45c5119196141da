using VantoSignalFlow;

namespace VantoPlayset.Sockets;

/// <summary>Takes the bottom piece of a packed stack into a store, lets the rest drop onto the base, and signals.</summary>
public sealed class StorePackedItem : SignalSource
{
    [Authored] internal PackableStack? m_Stack;
    [Authored] internal Component? m_Storage;

    /// <summary>The store.</summary>
    public IStackedPieceStorage? Storage => m_Storage.As<IStackedPieceStorage>();

    /// <summary>Stores the bottom piece of a stack.</summary>
    public void OnDidPack(PackableStack stack)
    {
        if (stack is not { Socket: { } socket, BottomElement: { } bottom } || Storage is not { } storage) return;
        var top = SocketUtil.GetSocket(bottom);
        var rest = top?.GetFirstContent();
        top?.Detach(rest);
        socket.Detach(bottom);
        socket.Attach(rest);
        storage.Push(bottom);
        RaiseSignal();
    }

    protected override void OnEnabled() => m_Stack?.DidPack += OnDidPack;

    protected override void OnDisabled() => m_Stack?.DidPack -= OnDidPack;
}
