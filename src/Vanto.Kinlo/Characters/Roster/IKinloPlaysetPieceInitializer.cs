using VantoPlayset.Pieces;

namespace VantoKinlo.Playset;

/// <summary>Gives an assembled piece the links to its scene that a template cannot have.</summary>
public interface IKinloPlaysetPieceInitializer
{
    /// <summary>Runs once, before the piece wakes.</summary>
    void OnPlaysetPieceInitialize(Piece piece);
}
