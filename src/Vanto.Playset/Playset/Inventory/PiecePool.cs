using VantoPlayset.Core;

namespace VantoPlayset.Pieces;

/// <summary>The waiting pieces of one kind. Its object is inactive, so they sleep until a socket takes them.</summary>
public sealed class PiecePool : Component
{
    private readonly HashSet<IPiece> m_HandedOut = [];

    /// <summary>What copies are made from.</summary>
    public SceneObject? SourcePieceObject { get; private set; }

    /// <summary>The parent of the waiting pieces, the oldest first.</summary>
    public Transform? PoolContainer { get; private set; }

    /// <summary>Takes in the source piece: a single one is itself handed out, any other only copied.</summary>
    public void Initialize(IPiece piece, bool single)
    {
        piece.Moveable?.SetParent(Transform);
        SourcePieceObject = piece.Moveable?.Object;
        CreatePoolContainer();
        if (single) Pool(piece);
    }

    /// <summary>The piece that has waited longest, or a new copy. It stays where it is until the caller moves it.</summary>
    public IPiece? Depool()
    {
        var container = CreatePoolContainer();
        if (container.ChildCount == 0) InflatePool();
        var piece = container.Object.GetInChildren<IPiece>(includeInactive: true);
        if (piece is not null) m_HandedOut.Add(piece);
        return piece;
    }

    /// <summary>Puts a piece at the end of the queue.</summary>
    public void Pool(IPiece piece)
    {
        m_HandedOut.Remove(piece);
        piece.Moveable?.SetParent(CreatePoolContainer());

        // Asleep, it does not notice being moved, and would come back standing on the floor in mid-air.
        piece.Floorable?.ClearFloor();
    }

    /// <summary>Whether a piece waits here. One that was handed out does not, even before it has been moved.</summary>
    public bool Holds(IPiece piece) =>
        MoveableUtil.GetTransform(piece)?.Parent is { } parent && parent == PoolContainer && !m_HandedOut.Contains(piece);

    /// <summary>The container, made now if there is none yet.</summary>
    public Transform CreatePoolContainer() => PoolContainer ??= new SceneObject("Pool Container", Transform).Transform;

    /// <summary>Adds a copy of the source piece to the queue.</summary>
    public void InflatePool()
    {
        if (SourcePieceObject.OrNull() is not { } source) return;
        var copy = source.Clone(Transform);
        copy.Name = source.Name;
        if (copy.Get<IPiece>() is { } piece) Pool(piece);
    }
}
