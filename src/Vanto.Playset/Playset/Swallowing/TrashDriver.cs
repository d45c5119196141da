using VantoPlayset.Pieces;
using VantoPlayset.Sockets;
using VantoPlayset.Trashing;

namespace VantoPlayset.Spots.Trash;

/// <summary>A bin that swallows trash and sends it home, one piece of a stack after the other. Anything else just sits in it.</summary>
public sealed class TrashDriver : SwallowingDriver
{
    /// <summary>The piece that is being swallowed; setting it starts the timeline afresh.</summary>
    public IPiece? Trashable { get => Morsel; set => (Morsel, Elapsed) = (value, 0f); }

    /// <summary>The seconds on the timeline.</summary>
    public float TimeSinceTrashed { get => Elapsed; set => Elapsed = value; }

    /// <summary>Removes the piece once its time is up.</summary>
    public void UpdateTrashable() => UpdateMorsel();

    protected override void PutAway(IPiece piece) => PieceUtil.StashOrDestroy(piece);

    protected override bool FollowsAtOnce(ISocketable piece) => true;

    protected override void OnAttach(Socket socket, ISocketable piece)
    {
        if (TrashableUtil.IsTrashable(piece) && socket.Contains(piece)) Trashable = piece as IPiece;
    }

    protected override void OnDetach(Socket socket, ISocketable piece)
    {
        base.OnDetach(socket, piece);
        Trashable = null;
    }
}
