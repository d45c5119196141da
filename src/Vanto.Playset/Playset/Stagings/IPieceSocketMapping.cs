using VantoPlayset.Sockets;

namespace VantoPlayset.Stagings;

/// <summary>Says where a piece of some kind is to be put.</summary>
public interface IPieceSocketMapping
{
    /// <summary>The key of the kind.</summary>
    string? SKU { get; set; }

    /// <summary>The socket, or null to leave the choice to the acceptors.</summary>
    Socket? Socket { get; }

    /// <summary>The point in the scene from which the piece enters the socket.</summary>
    Vector2 Position { get; }
}
