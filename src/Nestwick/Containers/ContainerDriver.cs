using VantoPlayset.Pieces;
using VantoPlayset.Sockets;
using VantoPlayset.Spots;

namespace Nestwick;

/// <summary>Swallows a stack down to its top piece and keeps what it swallowed; whenever it stands empty, the last one pops up.</summary>
public abstract class ContainerDriver : SwallowingDriver
{
    private SocketScaleSpring? m_Spring;

    /// <summary>The scale spring beside the driver, by which a piece pops up.</summary>
    public SocketScaleSpring? Spring => this.Cached(ref m_Spring);

    /// <summary>Where the swallowed pieces are kept.</summary>
    protected abstract ContainerInventory? Store { get; }

    private bool HasRoom => Store is { IsFull: false };

    public override void UpdateDriver()
    {
        UpdateSpring();
        base.UpdateDriver();
        CheckEmptySocket();
    }

    /// <summary>Lets the newest piece grow by one frame.</summary>
    public void UpdateSpring() => Spring?.UpdateSpring();

    /// <summary>Brings the last piece back if the opening is empty.</summary>
    public void CheckEmptySocket()
    {
        if (Socket is not { IsEmpty: true } opening || Store?.PopInventoryTop() is not { } piece) return;
        opening.Attach(piece);
        if (Spring is { } spring) (spring.Scale, spring.Velocity) = (0f, 0f);
    }

    /// <summary>Whether a piece at the bottom may be swallowed.</summary>
    protected abstract bool Takes(ISocketable? piece);

    /// <summary>Begins to swallow a piece, if there is room and something stands on it; otherwise ends any swallow.</summary>
    protected void Begin(IPiece? piece)
    {
        if (HasRoom && Socket?.NestedChildCount >= 2) (Morsel, Elapsed) = (piece, 0f);
        else Morsel = null;
    }

    protected override void PutAway(IPiece piece) => Store?.AddToInventory(piece);

    protected override bool FollowsAtOnce(ISocketable piece) => HasRoom && SocketUtil.GetNestedChildCount(piece) > 0;

    protected override void OnAttach(Socket socket, ISocketable piece)
    {
        if (Takes(piece)) Begin(piece as IPiece);
    }

    protected override void OnEnabled()
    {
        base.OnEnabled();
        Socket?.OnDidAttachInChildren += OnAttachInChildren;
    }

    protected override void OnDisabled()
    {
        base.OnDisabled();
        Socket?.OnDidAttachInChildren -= OnAttachInChildren;
    }

    private void OnAttachInChildren(Socket socket, ISocketable piece)
    {
        if (Socket?.GetFirstContent() is { } bottom) OnAttach(socket, bottom);
    }
}
