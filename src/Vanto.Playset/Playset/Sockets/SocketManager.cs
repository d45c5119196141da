using VantoCore;
using VantoPlayset.Utils.Collections;

namespace VantoPlayset.Sockets;

/// <summary>The scene's switchboard for pieces: acceptors say where one goes next, drivers say how it moves there.</summary>
public sealed class SocketManager : SceneSingleton<SocketManager>
{
    /// <summary>Each subscriber is called once, at the end of the next socket step.</summary>
    public event Action? DelayCall;

    /// <summary>Who is asked for a socket.</summary>
    public PieceAcceptorRegistry AcceptorRegistry { get; } = new();

    /// <summary>Who is run each frame.</summary>
    public SocketDriverRegistry DriverRegistry { get; } = new();

    /// <summary>Has an acceptor asked from now on.</summary>
    public void AddAcceptor(IPieceAcceptor acceptor) => AcceptorRegistry.Add(acceptor);

    /// <summary>Has an acceptor asked no more.</summary>
    public void RemoveAcceptor(IPieceAcceptor acceptor) => AcceptorRegistry.Remove(acceptor);

    /// <summary>Has a driver run from now on.</summary>
    public void AddDriver(ISocketDriver driver) => DriverRegistry.Add(driver);

    /// <summary>Has a driver run no more.</summary>
    public void RemoveDriver(ISocketDriver driver) => DriverRegistry.Remove(driver);

    /// <summary>The first socket that an acceptor offers for a piece, or null.</summary>
    public Socket? FindAcceptingSocket(ISocketable piece) => AcceptorRegistry.FindAcceptingSocket(piece);

    /// <summary>The socket step of the loop: every driver, then the delayed calls. One that those ask for waits a step.</summary>
    public void UpdateDrivers()
    {
        DriverRegistry.Update();

        var delayed = DelayCall;
        DelayCall = null;
        Guarded.Run(delayed);
    }

    /// <summary>The acceptors by priority.</summary>
    public sealed class PieceAcceptorRegistry() : PriorityRegistry<IPieceAcceptor>(static acceptor => acceptor.AcceptorPriority)
    {
        /// <summary>The acceptors in the order in which they are asked.</summary>
        public Utils.Collections.SortedSet<IPieceAcceptor> Acceptors => Sorted;

        /// <summary>The first living socket that an acceptor offers for a piece, or null.</summary>
        public Socket? FindAcceptingSocket(ISocketable piece)
        {
            foreach (var acceptor in new Snapshot<IPieceAcceptor>(Sorted.Contents))
            {
                if (acceptor.GetAcceptingSocket(piece).OrNull() is { } socket) return socket;
            }

            return null;
        }
    }

    /// <summary>The socket drivers by priority.</summary>
    public sealed class SocketDriverRegistry()
        : DriverRegistry<ISocketDriver>(static driver => driver.DriverPriority, static driver => driver.UpdateDriver());
}
