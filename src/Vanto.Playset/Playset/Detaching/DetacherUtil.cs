namespace VantoPlayset.Sockets;

/// <summary>The one way in which a piece leaves a socket to find its next place.</summary>
public static class DetacherUtil
{
    /// <summary>The sockets that pieces have left in the calls that are still running.</summary>
    private static readonly PerRun<List<(Socket, ISocketable)>> s_Chain = new(() => []);

    /// <summary>Takes a piece out of a socket and gives it to the first acceptor that wants it; if none does, it stays free.</summary>
    public static void Detach(Socket socket, ISocketable piece)
    {
        socket.Detach(piece);
        if (SocketManager.Instance?.FindAcceptingSocket(piece) is not { } next) return;

        var chain = s_Chain.Value;
        if (chain.Contains((next, piece)))
        {
            Log.Warning($"{piece} is handed back to the socket {next.Transform}, which will not keep it. It stays free.", next);
            return;
        }

        chain.Add((socket, piece));
        try
        {
            next.Attach(piece);
        }
        finally
        {
            chain.RemoveAt(chain.Count - 1);
        }
    }
}
