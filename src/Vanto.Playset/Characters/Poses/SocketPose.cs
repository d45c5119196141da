using VantoPlayset.Core;
using VantoPlayset.Sockets;

namespace VantoPlayset.Pieces;

/// <summary>A pose that a character takes in sockets that hold it by a certain anchor.</summary>
public abstract class SocketPose : Component
{
    private ISocketable? m_Piece;

    /// <summary>The nearest piece at or above the object.</summary>
    public ISocketable? Piece => this.CachedInParents(ref m_Piece);

    /// <summary>The piece's side of being held.</summary>
    public Socketable? Socketable => SocketableUtil.GetSocketable(Piece);

    /// <summary>The anchor by which a socket has to hold the piece.</summary>
    private protected virtual Type AnchorType => typeof(ButtAnchor);

    /// <summary>A piece's own pose of a class, never that of somebody it carries.</summary>
    private protected static T? Find<T>(ISocketable? piece) where T : SocketPose =>
        SocketableUtil.GetSocketable(piece)?.Object.GetAllInChildren<T>().Find(pose => pose.Piece == piece);

    /// <summary>Takes the pose.</summary>
    private protected abstract void Enter();

    /// <summary>Gives the pose up; called on leaving any socket.</summary>
    private protected abstract void Leave();

    protected override void OnEnabled()
    {
        Socketable?.OnDidAttach += OnAttached;
        Socketable?.OnDidDetach += OnDetached;
    }

    protected override void OnDisabled()
    {
        Socketable?.OnDidAttach -= OnAttached;
        Socketable?.OnDidDetach -= OnDetached;
    }

    private void OnAttached(Socket socket, Socketable piece)
    {
        if (SocketSnapper.FindInstance(socket)?.AnchorType == AnchorType) Enter();
    }

    private void OnDetached(Socket socket, Socketable piece) => Leave();
}
