using VantoUtils;

namespace VantoKinlo.Utils.Routines;

/// <summary>Runs any number of routines under each key; a group lasts until its last routine has ended.</summary>
/// <param name="behaviour">The component that the routines run on.</param>
public sealed class RoutineGroupHelper(Component behaviour) : KeyedRoutines<RoutineGroupHelper.RoutineWaitPair>(behaviour)
{
    /// <summary>Adds a routine to a group, runs its first step, and returns a waiter on that routine alone.</summary>
    public Routine? Run(string key, IEnumerator routine)
    {
        var waiter = WaitAndRemoveKeyAsync(key, routine);
        GetOrAddGroup(key).Add(new(routine, waiter));
        var handle = m_Behaviour.StartRoutine(waiter);
        if (handle is null) Remove(key, routine);
        return handle;
    }

    /// <inheritdoc cref="Run"/>
    public Routine? StartRoutine(string key, IEnumerator routine) => Run(key, routine);

    private protected override void Stop(RoutineWaitPair entry)
    {
        m_Behaviour.StopRoutine(entry.Routine);
        m_Behaviour.StopRoutine(entry.Waiter);
    }

    private IEnumerator WaitAndRemoveKeyAsync(string key, IEnumerator routine)
    {
        try
        {
            yield return m_Behaviour.StartRoutine(routine);
        }
        finally
        {
            Remove(key, routine);
        }
    }

    private void Remove(string key, IEnumerator routine)
    {
        if (m_Dictionary.TryGetValue(key, out var group) && group.RemoveAll(pair => pair.Routine == routine) > 0 && group.Count == 0)
            m_Dictionary.Remove(key);
    }

    /// <summary>A caller's routine, and the one that takes it out of its group when it ends.</summary>
    public readonly record struct RoutineWaitPair(IEnumerator Routine, IEnumerator Waiter);
}
