using VantoPlayset.Core;

namespace VantoPlayset.Sockets;

/// <summary>Something that a socket can hold.</summary>
public interface ISocketable : IMoveable, IMass
{
    /// <summary>Its side of being held.</summary>
    Socketable? Socketable { get; }
}

/// <summary>Something that has a socket.</summary>
public interface ISocket
{
    /// <summary>The socket.</summary>
    Socket? Socket { get; }
}

/// <summary>Offers a socket to pieces that need a new place.</summary>
public interface IPieceAcceptor
{
    /// <summary>Acceptors with a higher priority are asked first.</summary>
    int AcceptorPriority { get; }

    /// <summary>The socket that would take the piece now, or null.</summary>
    Socket? GetAcceptingSocket(ISocketable piece);
}

/// <summary>Moves the contents of a socket, frame by frame.</summary>
public interface ISocketDriver
{
    /// <summary>Drivers with a higher priority run first.</summary>
    int DriverPriority { get; }

    /// <summary>Does one frame's work.</summary>
    void UpdateDriver();
}
