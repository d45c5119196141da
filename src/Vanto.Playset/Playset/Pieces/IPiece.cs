using VantoPlayset.Core;
using VantoPlayset.Eating;
using VantoPlayset.Flooring;
using VantoPlayset.Sockets;
using VantoPlayset.Spots;
using VantoPlayset.Trashing;

namespace VantoPlayset.Pieces;

/// <summary>Anything that a child can pick up: a kind, and the roles that it plays.</summary>
public interface IPiece : IDraggable, IEdible, IFloorable, ISocket, ISpotMessageRouter, ITrashable
{
    /// <summary>The key of the piece's kind; empty for none.</summary>
    string SKU { get; }
}
