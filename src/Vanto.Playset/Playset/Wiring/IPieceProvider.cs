namespace VantoPlayset.Pieces;

/// <summary>Hands a piece to the next link of a chain of signals.</summary>
public interface IPieceProvider
{
    /// <summary>The piece, if there is one.</summary>
    IPiece? Value { get; }
}
