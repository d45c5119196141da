using VantoPlayset.Core;
using VantoPlayset.Proximity;

namespace VantoPlayset.Sockets;

/// <summary>Keeps a socket in the nearest socket map above it, so that pieces can snap into it.</summary>
public sealed class SocketProximityPoint : Component, IProximityPoint
{
    [Authored] internal Moveable? m_Moveable;

    private Socket? m_Socket;

    public Vector2 Position => Socket?.Position ?? Transform.XY;

    /// <summary>The socket that the point stands for.</summary>
    public Socket? Socket => this.CachedInParents(ref m_Socket);

    /// <summary>The body whose moves are followed: the authored one, or the one on the socket's own object.</summary>
    public Moveable? Moveable => m_Moveable.OrNull() ?? (m_Moveable = Socket?.Get<Moveable>());

    /// <summary>The map that the point is in.</summary>
    public SocketProximityMap? ProximityMap { get; private set; }

    /// <summary>The point of a socket, or null if the first one at or below it belongs to another.</summary>
    public static SocketProximityPoint? FindInstance(Socket? socket) =>
        SocketUtil.FindCompanion<SocketProximityPoint>(socket, static point => point.Socket);

    protected override void OnEnabled()
    {
        Moveable?.OnDidMove += OnDidMove;
        Moveable?.OnDidMoveInHierarchy += OnDidMoveInHierarchy;
        MoveToMap(this.GetInParents<SocketProximityMap>());
    }

    protected override void OnDisabled()
    {
        m_Moveable?.OnDidMove -= OnDidMove;
        m_Moveable?.OnDidMoveInHierarchy -= OnDidMoveInHierarchy;
        MoveToMap(null);
    }

    private void OnDidMove(Moveable moveable, Vector2 delta) => ProximityMap?.UpdatePoint(this);

    private void OnDidMoveInHierarchy(Moveable moveable, Moveable moveRoot) => MoveToMap(this.GetInParents<SocketProximityMap>());

    private void MoveToMap(SocketProximityMap? map)
    {
        // Also within one map: a socket straightens and rescales the piece it takes, which moves the point without an event.
        ProximityMap?.RemovePoint(this);
        ProximityMap = map;
        if (Socket is not null) map?.AddPoint(this);
    }
}
