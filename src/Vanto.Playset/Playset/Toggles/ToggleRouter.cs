namespace VantoPlayset.Toggles;

/// <summary>Groups toggles under keys, so that one call advances all of a key.</summary>
public sealed class ToggleRouter : Component
{
    private Dictionary<string, HashSet<Toggle>>? m_Toggles;

    /// <summary>The toggles by key, gathered on first use from the routings on the router's own object.</summary>
    public IDictionary<string, HashSet<Toggle>> Toggles
    {
        get
        {
            if (m_Toggles is not null) return m_Toggles;
            m_Toggles = [];
            foreach (var routing in Object.GetAll<ToggleRouting>()) Add(routing);
            return m_Toggles;
        }
    }

    /// <summary>Advances every toggle of a key.</summary>
    public void ToggleNext(string? key)
    {
        foreach (var toggle in GetToggles(key)?.ToArray() ?? []) toggle.OrNull()?.ToggleNext();
    }

    /// <summary>Whether toggles stand under a key.</summary>
    public bool ContainsKey(string? key) => GetToggles(key) is not null;

    /// <summary>The toggles of a key, or null.</summary>
    public HashSet<Toggle>? GetToggles(string? key) => key is not null && Toggles.TryGetValue(key, out var toggles) ? toggles : null;

    /// <summary>Puts a routing's toggle under its key.</summary>
    public void Add(ToggleRouting? routing)
    {
        if (routing.IsAlive()) Add(routing.Key, routing.Toggle);
    }

    /// <summary>Puts a toggle under a key, once.</summary>
    public void Add(string? key, Toggle? toggle)
    {
        if (key is not null && toggle.IsAlive()) (GetToggles(key) ?? (Toggles[key] = [])).Add(toggle);
    }

    /// <summary>Takes a key away until the router is cleared.</summary>
    public void Remove(string? key)
    {
        if (key is not null) Toggles.Remove(key);
    }

    /// <summary>Forgets every change: the next use gathers the routings anew.</summary>
    public void Clear() => m_Toggles = null;
}
