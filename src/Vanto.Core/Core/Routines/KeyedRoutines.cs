namespace VantoUtils;

/// <summary>Groups of routines on one host, each of which can be waited for and stopped by its key.</summary>
/// <typeparam name="TEntry">What a group remembers of each of its routines.</typeparam>
public abstract class KeyedRoutines<TEntry>
{
    private protected readonly Component m_Behaviour;
    private protected readonly Dictionary<string, List<TEntry>> m_Dictionary = [];

    private protected KeyedRoutines(Component behaviour) => m_Behaviour = behaviour;

    /// <summary>Whether a group runs under the key.</summary>
    public bool IsRunningRoutine(string key) => m_Dictionary.ContainsKey(key);

    /// <summary>A routine that lasts until the key is gone, or null if it is not running.</summary>
    public Routine? WaitForRoutine(string key) => IsRunningRoutine(key) ? m_Behaviour.StartRoutine(WaitAsync(key)) : null;

    /// <summary>Stops everything under the key and forgets it.</summary>
    public void StopRoutine(string key)
    {
        // Forgotten first: stopping runs finally blocks, which may use the key again.
        if (!m_Dictionary.Remove(key, out var group)) return;
        foreach (var entry in group) Stop(entry);
    }

    /// <summary>Stops every group.</summary>
    public void StopAllRoutines() => StopAllRoutinesExcept(null);

    /// <summary>Stops every group but one.</summary>
    public void StopAllRoutinesExcept(string? key)
    {
        foreach (var other in m_Dictionary.Keys.ToArray())
        {
            if (other != key) StopRoutine(other);
        }
    }

    private protected abstract void Stop(TEntry entry);

    private protected List<TEntry> GetOrAddGroup(string key) => m_Dictionary.GetValueOrDefault(key) ?? (m_Dictionary[key] = []);

    private IEnumerator WaitAsync(string key)
    {
        while (IsRunningRoutine(key)) yield return null;
    }
}
