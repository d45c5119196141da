using VantoPlayset.Pieces;
using VantoPlayset.Sockets;

namespace Nestwick.Consumption;

/// <summary>A part of a station that has to do with the cup in it.</summary>
public abstract class CupWorker : Component
{
    [Authored] internal Socket? m_CupSocket;

    private protected IPiece? Cup => m_CupSocket.OrNull()?.GetFirstContent() as IPiece;

    private protected T? InCup<T>() where T : class => Cup?.Moveable?.GetInChildren<T>();
}
