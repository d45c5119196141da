namespace VantoPlayset.Sockets;

/// <summary>Has sockets that carry one kind of component require, or refuse, pieces that carry another.</summary>
public sealed class SnappingPieceTypeValidator : Component
{
    [Authored] internal SnappingPieceAcceptor? m_Acceptor;

    /// <summary>Any component of the class that marks the sockets.</summary>
    [Authored] internal Component? m_SocketType;

    /// <summary>Any component of the class that marks the pieces.</summary>
    [Authored] internal Component? m_PieceType;

    [Authored] internal Modes m_Mode;

    /// <summary>What a marked socket thinks of marked pieces.</summary>
    public enum Modes
    {
        /// <summary>It takes all but those.</summary>
        SocketTypeExcludesPieceType,

        /// <summary>It takes only those.</summary>
        SocketTypeRequiresPieceType,
    }

    /// <summary>The acceptor that follows the rule.</summary>
    public SnappingPieceAcceptor? Acceptor => m_Acceptor.OrNull();

    /// <summary>The class that marks the sockets.</summary>
    public Type? SocketType => m_SocketType?.GetType();

    /// <summary>The class that marks the pieces.</summary>
    public Type? PieceType => m_PieceType?.GetType();

    /// <inheritdoc cref="Modes"/>
    public Modes Mode => m_Mode;

    /// <summary>Whether the rule lets a piece into a socket; an unmarked socket takes any.</summary>
    public bool IsValidSocket(Socket socket, ISocketable piece)
    {
        if (SocketType is not { } socketType || PieceType is not { } pieceType || socket.Object.Get(socketType) is null) return true;
        var isMarked = piece.Socketable?.Object.Get(pieceType) is not null;
        return isMarked == (Mode == Modes.SocketTypeRequiresPieceType);
    }

    protected override void OnEnabled() => Acceptor?.Validation += IsValidSocket;

    protected override void OnDisabled() => m_Acceptor?.Validation -= IsValidSocket;
}
