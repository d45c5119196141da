using VantoPlayset.Sockets;

namespace Nestwick.Holding;

/// <summary>Keeps the snapping acceptor on its object from towers that end above the view: what it put there would be out of sight.</summary>
public sealed class OutOfSightValidation : Component
{
    private SnappingPieceAcceptor? m_SnappingPieceAcceptor;
    private Camera? m_Camera;

    private Camera? Camera => m_Camera.OrNull() ?? (m_Camera = Camera.Main);

    /// <summary>False only for the top of a thing above the view. A tall rider's head takes its hat there too: it comes down again.</summary>
    public bool IsValidSocket(Socket socket, ISocketable piece) =>
        socket.Socketable?.Get<Holdable>() is null || !(socket.Position.Y > Camera?.ViewportToScene(Vector2.One).Y);

    protected override void OnEnabled()
    {
        OnDisabled();
        this.Cached(ref m_SnappingPieceAcceptor)?.Validation += IsValidSocket;
    }

    protected override void OnDisabled() => m_SnappingPieceAcceptor?.Validation -= IsValidSocket;
}
