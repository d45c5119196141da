using VantoPlayset.Sockets;

namespace VantoPlayset.Pieces;

/// <summary>Offers the kind of the first piece in a socket.</summary>
public sealed class SocketContentSKUProvider : Component, ISKUProvider
{
    [Authored] internal Component? m_SocketProvider;

    /// <summary>Offers the socket.</summary>
    public ISocket? SocketProvider => m_SocketProvider.As<ISocket>();

    public string? Value => PieceUtil.GetChild(SocketProvider)?.SKU;
}
