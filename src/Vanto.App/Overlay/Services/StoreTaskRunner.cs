using VantoCore;

namespace VantoStore;

/// <summary>Owns the overlay's routines and delayed calls, so that they outlive views and scenes.</summary>
public sealed class StoreTaskRunner : DelayRunner<StoreTaskRunner>
{
    /// <summary>Starts a task; a routine that yields the result waits for its end.</summary>
    internal static Routine? Start(IEnumerator task) => Instance?.StartRoutine(task);
}
