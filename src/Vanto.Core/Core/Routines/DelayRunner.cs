using VantoKinlo.Utils.Routines;

namespace VantoCore;

/// <summary>A service that runs delayed calls, whatever becomes of the scene meanwhile.</summary>
/// <typeparam name="T">The service's own class; each has an object of its own.</typeparam>
public abstract class DelayRunner<T> : AppSingleton<T> where T : DelayRunner<T>
{
    /// <summary>Calls something after a tenth of a second.</summary>
    public static void Delay(Action? action) => DelayForSeconds(0.1f, action);

    /// <summary>Calls something after some seconds of game time.</summary>
    public static void DelayForSeconds(float seconds, Action? action) => Instance?.StartRoutine(RoutineRunner.DelayImpl(seconds, action));
}
