namespace Engine;

/// <summary>All running routines. The list only grows during a walk, and is swept between walks.</summary>
internal static class RoutineScheduler
{
    private static readonly List<Routine> s_Routines = [];
    private static readonly List<Routine> s_AtEndOfFrame = [];

    public static Routine? Start(Component owner, IEnumerator steps)
    {
        ArgumentNullException.ThrowIfNull(steps);
        if (!owner.Object.ActiveInHierarchy || owner.Life >= Life.Dying) return null;

        var routine = new Routine(owner, steps);
        owner.RoutineCount++;
        s_Routines.Add(routine);
        routine.Step();
        return routine;
    }

    /// <summary>Stops the owner's routine with this iterator, or all of them for none.</summary>
    public static void Stop(Component owner, IEnumerator? steps)
    {
        for (int i = 0, count = s_Routines.Count; i < count && owner.RoutineCount > 0; i++)
        {
            var routine = s_Routines[i];
            if (routine.Owner == owner && (steps is null || routine.Steps == steps)) routine.Stop();
        }
    }

    public static void RunDue()
    {
        for (int i = 0, count = s_Routines.Count; i < count; i++) s_Routines[i].Poll();
    }

    public static void RunEndOfFrame()
    {
        // Picked beforehand, so that one that asks for the end of the frame during this walk gets the next frame's.
        foreach (var routine in s_Routines)
        {
            if (routine.AwaitsEndOfFrame) s_AtEndOfFrame.Add(routine);
        }

        foreach (var routine in s_AtEndOfFrame)
        {
            if (!routine.IsDone) routine.Step();
        }

        s_AtEndOfFrame.Clear();
    }

    public static void Sweep() => s_Routines.RemoveAll(static routine => routine.IsDone);
}
