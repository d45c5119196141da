using VantoPlayset.Sockets;

namespace Nestwick.Holding;

/// <summary>Keeps the snapping acceptor on its object from putting into a hand what may not be held.</summary>
public sealed class HoldingValidation : SnappingRule
{
    protected override Func<Socket, ISocketable, bool> Rule => IsValidSocket;

    /// <summary>False only for a piece that is not holdable and a socket that is part of a held stack.</summary>
    public static bool IsValidSocket(Socket socket, ISocketable piece) =>
        socket.Get<HoldingSocket>() is not { Enabled: true } || piece.Socketable?.Get<Holdable>() is not null;
}
