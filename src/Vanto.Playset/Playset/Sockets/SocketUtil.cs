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

    /// <summary>The first companion of a class at or below a socket, or null if that one serves another socket.</summary>
    internal static T? FindCompanion<T>(Socket? socket, Func<T, Socket?> socketOf) where T : Component =>
        socket.OrNull()?.GetInChildren<T>() is { } companion && socketOf(companion) == socket ? companion : null;
}
