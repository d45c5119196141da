namespace VantoPlayset.Sockets;

/// <summary>Asks anything for its socket.</summary>
public static class SocketUtil
{
    /// <summary>The item's socket, or null if it has none.</summary>
    public static Socket? GetSocket(object? item) => (item as ISocket)?.Socket.OrNull();

    /// <summary>The number of pieces that the item carries, however deep.</summary>
    public static int GetNestedChildCount(object? item) => GetSocket(item)?.NestedChildCount ?? 0;

    /// <summary>The mass that the item carries, however deep.</summary>
    public static float GetNestedChildMass(object? item) => GetSocket(item)?.NestedChildMass ?? 0f;
}
