namespace VantoKinlo.Utils.Routines;

/// <summary>Hosts routines that belong to no object and outlive all scenes.</summary>
public sealed class RoutineRunner : Component
{
    private static RoutineRunner? s_Instance;

    /// <summary>The one runner, made anew whenever it is missing.</summary>
    public static RoutineRunner Instance => s_Instance.OrNull() ?? (s_Instance = Make());

    /// <summary>The runner's groups of routines.</summary>
    public RoutineGroupHelper GroupHelper => field ??= new(this);

    /// <summary>Does something after some seconds of game time.</summary>
    public static void Delay(float seconds, Action? action) => Instance.StartRoutine(DelayImpl(seconds, action));

    /// <summary>Adds a routine to a group and returns a waiter on it.</summary>
    public Routine? StartGroupedRoutine(string groupId, IEnumerator routine) => GroupHelper.Run(groupId, routine);

    /// <summary>Stops every routine of a group.</summary>
    public void StopGroupedRoutine(string groupId) => GroupHelper.StopRoutine(groupId);

    /// <summary>Stops every group.</summary>
    public void StopAllGroupedRoutines() => GroupHelper.StopAllRoutines();

    private static RoutineRunner Make()
    {
        var item = new SceneObject(typeof(RoutineRunner).ToString());
        item.KeepAcrossScenes();
        return item.Add<RoutineRunner>();
    }

    internal static IEnumerator DelayImpl(float seconds, Action? action)
    {
        yield return Wait.Seconds(seconds);
        action?.Invoke();
    }
}
