using VantoCore;

namespace VantoStore;

/// <summary>Owns the overlay's routines, so that they outlive views and scenes.</summary>
public sealed class StoreTaskRunner : AppSingleton<StoreTaskRunner>
{
    /// <summary>Runs an action a tenth of a second from now.</summary>
    public static void Delay(Action? action) => DelayForSeconds(0.1f, action);

    /// <summary>Runs an action after some seconds of game time.</summary>
    public static void DelayForSeconds(float seconds, Action? action) => Start(RunAfter(seconds, action));

    /// <summary>Starts a task; a routine that yields the result waits for its end.</summary>
    internal static Routine? Start(IEnumerator task) => Instance?.StartRoutine(task);

    private static IEnumerator RunAfter(float seconds, Action? action)
    {
        yield return Wait.Seconds(seconds);
        action?.Invoke();
    }
}
