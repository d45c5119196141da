namespace VantoStore;

/// <summary>The services that the overlay's flows share, each under its interface.</summary>
public static class StoreServices
{
    private static readonly PerRun<Dictionary<Type, object?>> s_Services = new(() => []);

    /// <summary>Registers a service; the first one of a type stays for good.</summary>
    public static void Register<T>(T? service) where T : class
    {
        if (!s_Services.Value.TryAdd(typeof(T), service))
            Log.Warning($"StoreService : a service was already registed for this type. ({typeof(T).Name})", StoreContext.Store);
    }

    /// <summary>The service of a type; null, with a warning, if none was registered.</summary>
    public static T? Get<T>() where T : class
    {
        try
        {
            return (T?)s_Services.Value[typeof(T)];
        }
        catch (KeyNotFoundException exception)
        {
            Log.Warning($"StoreService {typeof(T).Name} not available. (ex = {exception.Message})", StoreContext.Store);
            return null;
        }
    }
}
