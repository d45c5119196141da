using VantoPlayset.Sockets;
using VantoPlayset.Trashing;

namespace Nestwick.Spots;

/// <summary>Passes what may be thrown away from the toilet's seat to its drain, and takes no more until that is free.</summary>
public sealed class ToiletController : Component
{
    [Authored] internal Socket? m_Socket;
    [Authored] internal Socket? m_TrashSocket;
    private SocketProximityPoint? m_ProximityPoint;

    /// <summary>The piece that is being passed from one socket to the other, if any.</summary>
    public ISocketable? Piece { get; set; }

    /// <summary>The seat; unless authored, the nearest socket at or above the object.</summary>
    public Socket? Socket => this.CachedInParents(ref m_Socket);

    /// <summary>The drain, found likewise.</summary>
    public Socket? TrashSocket => this.CachedInParents(ref m_TrashSocket);

    /// <summary>How pieces find the seat.</summary>
    public SocketProximityPoint? ProximityPoint => Socket?.CachedInChildren(ref m_ProximityPoint);

    protected override void OnEnabled()
    {
        Socket?.OnDidAttach += OnSeated;
        TrashSocket?.OnDidAttach += OnDrainEntered;
        TrashSocket?.OnDidDetach += OnDrainLeft;
    }

    protected override void OnDisabled()
    {
        m_Socket?.OnDidAttach -= OnSeated;
        m_TrashSocket?.OnDidAttach -= OnDrainEntered;
        m_TrashSocket?.OnDidDetach -= OnDrainLeft;
    }

    private void OnSeated(Socket socket, ISocketable piece)
    {
        Piece = TrashableUtil.IsTrashable(piece) ? piece : null;
        TrashSocket?.Attach(Piece);
    }

    private void OnDrainEntered(Socket drain, ISocketable piece)
    {
        // An earlier listener may have emptied the drain already, and then nothing would open the seat again.
        ProximityPoint?.Enabled = drain.IsEmpty;
        Piece = TrashableUtil.IsTrashable(piece) ? null : piece;
        Socket?.Attach(Piece);
    }

    private void OnDrainLeft(Socket drain, ISocketable piece)
    {
        if (drain.IsEmpty) ProximityPoint?.Enabled = true;
    }
}
