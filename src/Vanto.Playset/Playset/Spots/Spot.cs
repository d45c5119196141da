using VantoPlayset.Sockets;

namespace VantoPlayset.Spots;

/// <summary>A fixture that tells the pieces in its sockets when they come and go. They know it by its exact class.</summary>
public class Spot : Component
{
    [Authored] internal bool m_NotifyAttachedDetached;

    private Socket[]? m_Sockets;

    /// <summary>The sockets at and below the spot, as they were when first asked for.</summary>
    public IReadOnlyList<Socket> Sockets => m_Sockets ??= [.. Object.GetAllInChildren<Socket>()];

    /// <summary>Watches some sockets.</summary>
    public void SubscribeToSockets(IEnumerable<Socket?> sockets)
    {
        foreach (var socket in sockets) SubscribeToSocket(socket);
    }

    /// <summary>Stops watching some sockets.</summary>
    public void UnsubscribeFromSockets(IEnumerable<Socket?> sockets)
    {
        foreach (var socket in sockets) UnsubscribeFromSocket(socket);
    }

    /// <summary>Watches a socket and the stacks in it.</summary>
    public void SubscribeToSocket(Socket? socket)
    {
        if (!socket.IsAlive()) return;
        UnsubscribeFromSocket(socket);
        socket.OnDidAttachInChildren += OnAttachInChildren;
        socket.OnDidDetachInChildren += OnDetachInChildren;
    }

    /// <summary>Stops watching a socket.</summary>
    public void UnsubscribeFromSocket(Socket? socket)
    {
        socket?.OnDidAttachInChildren -= OnAttachInChildren;
        socket?.OnDidDetachInChildren -= OnDetachInChildren;
    }

    /// <summary>Tells a piece and all that it carries that they have come.</summary>
    public void NotifyAttachedToSpot(ISocketable piece) => Send(new AttachedMessage(this), piece);

    /// <summary>Tells a piece and all that it carries that they have left.</summary>
    public void NotifyDetachedFromSpot(ISocketable piece) => Send(new DetachedMessage(this), piece);

    protected sealed override void OnEnabled() => OnActivated();

    protected sealed override void OnDisabled() => OnDeactivated();

    /// <summary>Runs when the spot is enabled.</summary>
    protected virtual void OnActivated()
    {
        if (m_NotifyAttachedDetached) SubscribeToSockets(Sockets);
    }

    /// <summary>Runs when the spot is disabled.</summary>
    protected virtual void OnDeactivated() => UnsubscribeFromSockets(Sockets);

    /// <summary>Runs when a piece has come into a watched socket or onto a stack in one.</summary>
    protected virtual void OnAttachInChildren(Socket socket, ISocketable piece) => NotifyAttachedToSpot(piece);

    /// <summary>Runs when a piece has left a watched socket or a stack in one.</summary>
    protected virtual void OnDetachInChildren(Socket socket, ISocketable piece) => NotifyDetachedFromSpot(piece);

    private static void Send(SpotMessage message, ISocketable piece)
    {
        foreach (var router in SpotMessageRouterUtil.GetNestedRouters(piece)) router.RouteMessage(message);
    }
}
