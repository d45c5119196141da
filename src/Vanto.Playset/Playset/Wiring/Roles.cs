namespace VantoPlayset.Sockets;

/// <summary>Names a socket, which may be exchanged for another.</summary>
public interface ISocketProvider : ISocket
{
    /// <summary>Raised with the old socket and the new one before the exchange.</summary>
    event Action<Socket?, Socket?>? WillChangeSocket;
}

/// <summary>Hands something that a socket can hold to the next link of a chain of signals.</summary>
public interface ISocketableObjectProvider
{
    /// <summary>The thing, if there is one.</summary>
    ISocketable? Value { get; }
}

/// <summary>Picks from a piece what a <see cref="SocketContentsProvider"/> should keep for it.</summary>
public interface ISocketContentsProcessor
{
    /// <summary>What stands for the piece, or null to leave it out.</summary>
    object? ProcessContent(ISocketable content);
}
