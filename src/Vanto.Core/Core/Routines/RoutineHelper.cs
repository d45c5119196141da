namespace VantoUtils;

/// <summary>Runs at most one job for each key. A key is also released when its job fails or the host goes inactive.</summary>
/// <param name="behaviour">The component that the routines run on.</param>
public sealed class RoutineHelper(Component behaviour) : KeyedRoutines<Routine>(behaviour)
{
    /// <summary>Starts a routine unless the key is running, and returns a waiter on whichever runs under it then.</summary>
    public Routine? StartRoutine(string key, IEnumerator routine)
    {
        if (!IsRunningRoutine(key) && m_Behaviour.Object.ActiveInHierarchy) Run(key, WaitAndRemoveKeyAsync(key, routine));
        return WaitForRoutine(key);
    }

    /// <summary>Starts routines side by side as one job unless the key is running, and returns a waiter on the key.</summary>
    public Routine? StartRoutine(string key, IEnumerator[] routines) => StartRoutine(key, Multiplex(key, routines));

    private protected override void Stop(Routine entry) => entry.Stop();

    private Routine? Run(string key, IEnumerator routine)
    {
        GetOrAddGroup(key);
        var handle = m_Behaviour.StartRoutine(routine);

        // The first step has run by now, and may have stopped its own key.
        if (!m_Dictionary.TryGetValue(key, out var group)) return null;
        if (handle is not null) group.Add(handle);
        else if (group.Count == 0) m_Dictionary.Remove(key);
        return handle;
    }

    private IEnumerator WaitAndRemoveKeyAsync(string key, IEnumerator routine)
    {
        var handle = Run(key, routine);
        var group = m_Dictionary.GetValueOrDefault(key);
        try
        {
            yield return handle;
        }
        finally
        {
            // A later job may have taken the key since this one was stopped.
            if (m_Dictionary.GetValueOrDefault(key) == group) m_Dictionary.Remove(key);
        }
    }

    private IEnumerator Multiplex(string key, IEnumerator[] routines)
    {
        var running = routines.Length;
        Action countDown = () => running--;
        foreach (var routine in routines) Run(key, WaitAndDoActionAsync(key, routine, countDown));
        while (running > 0) yield return null;
    }

    private IEnumerator WaitAndDoActionAsync(string key, IEnumerator routine, Action action)
    {
        yield return Run(key, routine);
        action();
    }
}
