using VantoPlayset.Sockets;

namespace VantoPlayset.Pieces;

/// <summary>Offers as a piece what another provider offers as a socket's content.</summary>
public sealed class SocketablePieceProvider : Component, IPieceProvider
{
    [Authored] internal Component? m_SocketableObjectProvider;

    /// <summary>The other provider.</summary>
    public ISocketableObjectProvider? SocketableObjectProvider
    {
        get => m_SocketableObjectProvider.As<ISocketableObjectProvider>();
        set => m_SocketableObjectProvider = value as Component;
    }

    public IPiece? Value => SocketableObjectProvider?.Value as IPiece;
}
