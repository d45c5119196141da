using VantoCore.Depth;
using VantoPlayset.Core;

namespace VantoPlayset.Sockets;

/// <summary>A piece's side of being in a socket. Listeners of its will-events see the old state, those of its did-events the new.</summary>
public sealed class Socketable : Component
{
    private Layer? m_Layer;
    private Moveable? m_Moveable;

    /// <summary>Raised before the piece joins a socket.</summary>
    public event Action<Socket, Socketable>? OnWillAttach;

    /// <summary>Raised after the piece has joined a socket.</summary>
    public event Action<Socket, Socketable>? OnDidAttach;

    /// <summary>Raised before the piece leaves a socket.</summary>
    public event Action<Socket, Socketable>? OnWillDetach;

    /// <summary>Raised after the piece has left a socket.</summary>
    public event Action<Socket, Socketable>? OnDidDetach;

    /// <summary>The socket that holds the piece, or null while it is free.</summary>
    public Socket? Socket { get => field.OrNull(); set; }

    /// <summary>The piece's depth layer.</summary>
    public Layer? Layer => this.Cached(ref m_Layer);

    /// <summary>The piece's body.</summary>
    public Moveable? Moveable => this.Cached(ref m_Moveable);

    /// <summary>The bottom piece of the stack that holds this one, or this one itself.</summary>
    public Socketable Root => Socket?.Socketable?.Root ?? this;

    internal void NotifyWillAttach(Socket socket)
    {
        OnWillAttach?.Invoke(socket, this);
        Socket = socket;
    }

    internal void NotifyDidAttach(Socket socket)
    {
        Socket = socket;
        OnDidAttach?.Invoke(socket, this);
    }

    internal void NotifyWillDetach(Socket socket)
    {
        OnWillDetach?.Invoke(socket, this);
        Forget(socket);
    }

    internal void NotifyDidDetach(Socket socket)
    {
        Forget(socket);
        OnDidDetach?.Invoke(socket, this);
    }

    /// <summary>A listener may have found the piece a new socket already, and that one stays.</summary>
    private void Forget(Socket socket)
    {
        if (Socket == socket) Socket = null;
    }
}
