using VantoPlayset.Core;
using VantoPlayset.Sockets;
using VantoPlayset.Utils.PropertyAttributes;
using VantoUtils;

namespace Nestwick.Sockets;

/// <summary>Places the pieces that have a certain anchor by that one, after the socket has placed them its own way.</summary>
public sealed class SocketSnapOverride : SocketWatcher
{
    [Authored, Subclass(typeof(AlignableAnchor))] internal string? m_AnchorType;

    /// <summary>The class of that anchor; null if the authored name names none.</summary>
    public Type? AnchorType => TypeUtil.GetType(m_AnchorType);

    protected override void OnPieceCame(Socket socket, ISocketable piece) => AlignableUtil.Align(piece, AnchorType, socket.Position);
}
