namespace VantoVectorGraphics;

/// <summary>Those who named an element before it was read, by that element's id.</summary>
internal sealed class WaitingList<T>
{
    private readonly Dictionary<string, List<T>> m_ById = [];

    /// <summary>Lets one more wait for an id.</summary>
    public void Add(string id, T waiter)
    {
        if (!m_ById.TryGetValue(id, out var waiters)) m_ById[id] = waiters = [];
        waiters.Add(waiter);
    }

    /// <summary>Ends the waiting for an id, and returns those who waited in the order they came.</summary>
    public List<T> Take(string? id) => id is not null && m_ById.Remove(id, out var waiters) ? waiters : [];
}
