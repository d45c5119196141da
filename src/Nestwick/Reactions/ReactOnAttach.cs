using VantoPlayset.Pieces;
using VantoPlayset.Sockets;

namespace Nestwick.Sockets;

/// <summary>Has the first piece in its socket pull a face whenever something arrives there.</summary>
public sealed class ReactOnAttach : SocketWatcher
{
    protected override void OnPieceCame(Socket socket, ISocketable piece) =>
        (SocketUtil.GetSocket(socket.GetFirstContent())?.Owner as Component)?.GetInChildren<TriggerRigReaction>()?.TriggerFaceReaction();
}
