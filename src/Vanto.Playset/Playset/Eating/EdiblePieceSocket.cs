using VantoPlayset.Eating;
using VantoPlayset.Pieces;

namespace VantoPlayset.Sockets;

/// <summary>Where a meal takes place: the chosen mouth eats the next piece that comes, which then goes back to the inventory.</summary>
public sealed class EdiblePieceSocket : Component
{
    [Authored] internal Socket? m_DetachedPieceSocket;

    private Socket? m_Socket;

    /// <summary>The mouth that eats next; setting one has the socket wait for one meal.</summary>
    public IEater? Eater
    {
        get => field.OrNull();
        set
        {
            field = value;
            if (Socket is not { } socket) return;
            socket.OnDidAttach -= OnAttach;
            socket.OnDidAttach += OnAttach;
        }
    }

    /// <summary>The socket on the object, but only while there is a mouth.</summary>
    public Socket? Socket => Eater is null ? null : this.Cached(ref m_Socket);

    /// <summary>Where that goes which stood on the food.</summary>
    public Socket? DetachedPieceSocket => m_DetachedPieceSocket.OrNull();

    /// <summary>Chooses a mouth; null changes nothing.</summary>
    public void SetEater(IEater? eater)
    {
        if (eater.IsAlive()) Eater = eater;
    }

    private void OnAttach(Socket socket, ISocketable piece)
    {
        socket.OnDidAttach -= OnAttach;
        if (Eater is not { } eater || piece is not IEdible food) return;

        eater.Eat(food);
        DropLoad(piece);
        PieceUtil.StashOrDestroy(piece);
    }

    private void DropLoad(ISocketable food)
    {
        if (DetachedPieceSocket is not { } destination || SocketUtil.GetSocket(food)?.GetFirstContent() is not { } load) return;
        load.Moveable?.Velocity = food.Moveable?.Velocity ?? default;
        destination.Attach(load);
    }
}
