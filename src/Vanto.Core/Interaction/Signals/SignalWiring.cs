namespace VantoSignalFlow;

/// <summary>Connects handlers to providers that may be missing.</summary>
public static class SignalWiring
{
    /// <summary>Subscribes a handler, once however often this is called.</summary>
    public static void Subscribe(this ISignalProvider? provider, Action handler)
    {
        if (provider is null) return;
        provider.Signal -= handler;
        provider.Signal += handler;
    }

    /// <summary>Unsubscribes a handler.</summary>
    public static void Unsubscribe(this ISignalProvider? provider, Action handler)
    {
        if (provider is not null) provider.Signal -= handler;
    }

    /// <summary>Replaces each entry that does not play a role by the first component on its object that does, or by none.</summary>
    public static void Validate<TRole>(List<Component?> entries) where TRole : class
    {
        for (var i = 0; i < entries.Count; i++)
        {
            if (entries[i] is { } entry and not TRole) entries[i] = entry.Get<TRole>() as Component;
        }
    }
}
