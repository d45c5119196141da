namespace VantoPlayset.Spots;

/// <summary>What a spot tells a piece.</summary>
/// <param name="sender">The spot.</param>
public abstract class SpotMessage(Spot? sender)
{
    /// <summary>The spot.</summary>
    public Spot? Sender { get; set; } = sender;
}

/// <summary>The piece has come into one of the spot's sockets, or onto a stack in one.</summary>
public sealed class AttachedMessage(Spot? sender) : SpotMessage(sender);

/// <summary>The piece has left one of the spot's sockets, or a stack in one.</summary>
public sealed class DetachedMessage(Spot? sender) : SpotMessage(sender);
