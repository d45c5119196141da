using VantoPlayset.Pieces;

namespace VantoPlayset.Stagings;

/// <summary>Sets up a piece for each mapping on this object and below it.</summary>
public sealed class PieceAttacher : Component
{
    /// <summary>Raised before a mapping's piece enters its socket.</summary>
    public event Action<PieceSocketMapping, IPiece>? OnWillAttach;

    /// <summary>Raised after a mapping's piece has entered its socket.</summary>
    public event Action<PieceSocketMapping, IPiece>? OnDidAttach;

    /// <summary>The active mappings as they are now, in their order.</summary>
    public IReadOnlyList<PieceSocketMapping> Mappings => Object.GetAllInChildren<PieceSocketMapping>();

    /// <summary>Sets up all pieces; of two for the same snapping socket, the later is stacked on the earlier.</summary>
    public void AttachMappedPieces()
    {
        foreach (var mapping in Mappings) Attach(mapping);
    }

    /// <summary>Sets up one piece.</summary>
    public void Attach(PieceSocketMapping mapping) =>
        PieceAttacherUtil.Attach(mapping, piece => NotifyWillAttach(mapping, piece), piece => NotifyDidAttach(mapping, piece));

    /// <summary>Raises <see cref="OnWillAttach"/>.</summary>
    public void NotifyWillAttach(PieceSocketMapping mapping, IPiece piece) => OnWillAttach?.Invoke(mapping, piece);

    /// <summary>Raises <see cref="OnDidAttach"/>.</summary>
    public void NotifyDidAttach(PieceSocketMapping mapping, IPiece piece) => OnDidAttach?.Invoke(mapping, piece);
}
