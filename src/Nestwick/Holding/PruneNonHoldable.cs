using VantoPlayset.Pieces;
using VantoPlayset.Sockets;
using VantoPlayset.Spots.Air;

namespace Nestwick.Holding;

/// <summary>Throws out of the stack in a hand whatever may not be held, and marks the sockets of what stays.</summary>
public sealed class PruneNonHoldable : Component
{
    [Authored] internal Socket? m_StackBase;
    [Authored] internal Socket? m_Destination;

    /// <summary>The hand; unless authored, the nearest socket at or above the object.</summary>
    public Socket? StackBase => this.CachedInParents(ref m_StackBase);

    /// <summary>Where pruned pieces go; unless authored, the air of the scene.</summary>
    public Socket? Destination => m_Destination.OrNull() ?? (m_Destination = FindAirSocket());

    /// <summary>The lowest socket of a stack that has something in it which may not be held.</summary>
    internal static Socket? FindNonHoldable(Socket? stack)
    {
        for (var socket = stack; socket?.GetFirstContent() is IPiece first; socket = first.Socket)
        {
            if (first.Moveable?.Get<Holdable>() is null) return socket;
        }

        return null;
    }

    protected override void OnEnabled()
    {
        StackBase?.OnDidAttach += PruneAndMark;
        StackBase?.OnDidAttachInChildren += PruneAndMark;
        StackBase?.OnWillDetachInChildren += Unmark;
    }

    protected override void OnDisabled()
    {
        m_StackBase?.OnDidAttach -= PruneAndMark;
        m_StackBase?.OnDidAttachInChildren -= PruneAndMark;
        m_StackBase?.OnWillDetachInChildren -= Unmark;
    }

    private static Socket? Above(Socket socket) => (socket.GetFirstContent() as IPiece)?.Socket;

    private static void Unmark(Socket where, ISocketable piece)
    {
        for (var socket = SocketUtil.GetSocket(piece); socket is not null; socket = Above(socket))
            socket.Get<HoldingSocket>()?.Enabled = false;
    }

    private void PruneAndMark(Socket where, ISocketable piece)
    {
        Prune();
        for (var socket = StackBase; socket is not null; socket = Above(socket)) socket.Object.GetOrAdd<HoldingSocket>().Enabled = true;
    }

    private void Prune()
    {
        if (FindNonHoldable(StackBase) is { } socket) DetachContents(socket);
    }

    private void DetachContents(Socket socket)
    {
        foreach (var content in socket.WalkContents())
        {
            if (Destination is { } destination) destination.Attach(content);
            else Log.Error("PruneNonHoldable: Missing destination socket", Object);
        }
    }

    private Socket? FindAirSocket()
    {
        var spots = Transform.Root.Object.GetAllInChildren<AirSpot>();
        var spot = spots.FindLast(static spot => spot.Object.Name.Equals("air", StringComparison.OrdinalIgnoreCase));
        return (spot ?? spots.FirstOrDefault())?.Sockets.FirstOrDefault();
    }
}
