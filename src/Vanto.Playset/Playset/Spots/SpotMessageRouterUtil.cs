using VantoPlayset.Sockets;

namespace VantoPlayset.Spots;

/// <summary>Asks anything for the routers that hear spots.</summary>
public static class SpotMessageRouterUtil
{
    /// <summary>The item's router, or null if it has none.</summary>
    public static SpotMessageRouter? GetRouter(object? item) => (item as ISpotMessageRouter)?.SpotMessageRouter.OrNull();

    /// <summary>The routers of an item and of all that it carries, carriers first.</summary>
    public static List<SpotMessageRouter> GetNestedRouters(object? root)
    {
        var routers = new List<SpotMessageRouter>();
        Gather(root, routers);
        return routers;
    }

    private static void Gather(object? item, List<SpotMessageRouter> routers)
    {
        if (GetRouter(item) is { } router) routers.Add(router);
        if (SocketUtil.GetSocket(item) is not { } socket) return;
        foreach (var piece in socket.WalkContents()) Gather(piece, routers);
    }
}
