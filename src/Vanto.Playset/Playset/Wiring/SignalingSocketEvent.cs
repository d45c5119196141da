using VantoSignalFlow;

namespace VantoPlayset.Sockets;

/// <summary>Signals when a piece comes or goes in a provided socket, and offers that piece to the next link.</summary>
public sealed class SignalingSocketEvent : SignalSource, ISocket, ISocketableObjectProvider
{
    [Authored] internal Modes m_Mode;
    [Authored] internal Component? m_SocketProvider;

    /// <summary>The events that can be listened to.</summary>
    public enum Modes
    {
        /// <summary>A piece has come into the socket itself.</summary>
        OnAttach,

        /// <summary>A piece has left the socket itself.</summary>
        OnDetach,

        /// <summary>A piece has come anywhere in the stack.</summary>
        OnAttachInChildren,

        /// <summary>A piece has left anywhere in the stack.</summary>
        OnDetachInChildren,
    }

    /// <summary>The piece of the last event.</summary>
    public ISocketable? SocketableObject { get => field.OrNull(); set; }

    /// <summary>What is listened to; setting it subscribes at once.</summary>
    public Modes Mode
    {
        get => m_Mode;
        set
        {
            m_Mode = value;
            Subscribe(Socket);
        }
    }

    /// <summary>Who names the socket; setting it subscribes at once.</summary>
    public ISocketProvider? SocketProvider
    {
        get => m_SocketProvider.As<ISocketProvider>();
        set
        {
            OnDisabled();
            m_SocketProvider = value as Component;
            OnEnabled();
        }
    }

    public Socket? Socket => SocketProvider?.Socket;

    ISocketable? ISocketableObjectProvider.Value => SocketableObject;

    /// <summary>Follows the provider from one socket to the next.</summary>
    public void OnSocketWillChange(Socket? current, Socket? next)
    {
        Unsubscribe(current);
        Subscribe(next);
    }

    /// <summary>Remembers the piece, and signals.</summary>
    public void OnSocketEvent(Socket socket, ISocketable content)
    {
        SocketableObject = content;
        RaiseSignal();
    }

    protected override void OnEnabled()
    {
        SocketProvider?.WillChangeSocket -= OnSocketWillChange;
        SocketProvider?.WillChangeSocket += OnSocketWillChange;
        Subscribe(Socket);
    }

    protected override void OnDisabled()
    {
        SocketProvider?.WillChangeSocket -= OnSocketWillChange;
        Unsubscribe(Socket);
    }

    private void Subscribe(Socket? socket)
    {
        Unsubscribe(socket);
        if (m_Mode == Modes.OnAttach) socket?.OnDidAttach += OnSocketEvent;
        else if (m_Mode == Modes.OnDetach) socket?.OnDidDetach += OnSocketEvent;
        else if (m_Mode == Modes.OnAttachInChildren) socket?.OnDidAttachInChildren += OnSocketEvent;
        else if (m_Mode == Modes.OnDetachInChildren) socket?.OnDidDetachInChildren += OnSocketEvent;
    }

    private void Unsubscribe(Socket? socket)
    {
        socket?.OnDidAttach -= OnSocketEvent;
        socket?.OnDidDetach -= OnSocketEvent;
        socket?.OnDidAttachInChildren -= OnSocketEvent;
        socket?.OnDidDetachInChildren -= OnSocketEvent;
    }
}
