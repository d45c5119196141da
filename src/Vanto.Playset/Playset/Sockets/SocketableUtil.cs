namespace VantoPlayset.Sockets;

/// <summary>Asks anything whether a socket can hold it.</summary>
public static class SocketableUtil
{
    /// <summary>The item's side of being held, or null if it has none.</summary>
    public static Socketable? GetSocketable(object? item) => (item as ISocketable)?.Socketable.OrNull();
}
